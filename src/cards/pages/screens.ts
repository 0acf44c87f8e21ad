/*
 * Loads the record screens on demand; the names must match those `showPage` uses.
 */
import { screensFor } from '@/core/bundles';

export const pageScreens = screensFor(['in Brazil'], {
  FeedbackFlow: () => import('./FeedbackFlow'),
  OnboardingCarousel: () => import('./OnboardingCarousel'),
  LumenoPassword: () => import('./SecretEntry'),
  CVV: () => import('./SecretEntry'),
});
