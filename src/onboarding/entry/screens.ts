import { screensFor } from '@/core/bundles';

/** First screens for requests by persons. Only the base bundle contains them. */
export const openingEntryScreens = screensFor('everybody', {
  NewAccountChooseType: () => import('./NewAccountChooseType'),
  Onboarding: () => import('./CpfEntry'),
  OnboardingLgpd: () => import('./CpfEntry'),
  CreateClient: () => import('./CreateClient'),
  ProductList: () => import('./ProductList'),
  AlertClient: () => import('./AlertClient'),
  AlertAlreadyClient: () => import('../notices/TaskInformationScreen'),
  CreditCardPresentation: () => import('../offers/Presentation'),
  DigitalAccountPresentation: () => import('../offers/Presentation'),
  GenericCarouselPresentation: () => import('../offers/Presentation'),
  InitialStatementsPresentation: () => import('../offers/Presentation'),
  InitialStatementsOnboarding: () => import('../offers/InitialStatements'),
});
