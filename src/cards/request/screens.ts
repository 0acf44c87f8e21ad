/*
 * Registers the screens of the card request by route name, all under the same three conditions.
 * Each is imported only when it is needed, and the menu opens `CardOnboarding` by this name.
 */
import { screensFor } from '@/core/bundles';

export const requestScreens = screensFor(['person', 'in Brazil', 'adult'], {
  CardOnboarding: () => import('./CardOnboarding'),
  CardOnboardingBenefits: () => import('./CardOnboardingBenefits'),
  CardOnboardingInvoice: () => import('./CardOnboardingInvoice'),
  CardOnboardingCardType: () => import('./CardOnboardingCardType'),
  CardOnboardingConfirmation: () => import('./CardOnboardingConfirmation'),
  CardOnboardingErrorHandler: () => import('./CardOnboardingErrorHandler'),
  SocialSavingsCardOffer: () => import('./SocialSavingsCardOffer'),
});
