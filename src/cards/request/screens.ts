import { screens } from '@/core/bundles';

export const requestScreens = screens({
  CardOnboarding: () => import('./CardOnboarding'),
  CardOnboardingBenefits: () => import('./CardOnboardingBenefits'),
  CardOnboardingInvoice: () => import('./CardOnboardingInvoice'),
  CardOnboardingCardType: () => import('./CardOnboardingCardType'),
  CardOnboardingConfirmation: () => import('./CardOnboardingConfirmation'),
  CardOnboardingErrorHandler: () => import('./CardOnboardingErrorHandler'),
  SocialSavingsCardOffer: () => import('./SocialSavingsCardOffer'),
});
