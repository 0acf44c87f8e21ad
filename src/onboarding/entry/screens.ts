import { screens } from '@/core/bundles';

/** Where a person's request begins. Only the base bundle has them. */
export const openingEntryScreens = screens({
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
