import { screens } from '@/core/bundles';

export const pageScreens = screens({
  FeedbackFlow: () => import('./FeedbackFlow'),
  OnboardingCarousel: () => import('./OnboardingCarousel'),
  LumenoPassword: () => import('./SecretEntry'),
  CVV: () => import('./SecretEntry'),
});
