import { screens } from '@/core/bundles';

export const openingScreens = screens({
  // Entry, offers, analysis and ending.
  Onboarding: () => import('./entry/CpfEntry'),
  OpenFinanceStep: () => import('./steps/open-finance/OpenFinanceStep'),
  AccountOpenedScreen: () => import('./ending/AccountOpenedScreen'),

  // Contacts and the phone's release.

  // The person and the address.

  // Documents, selfie and card.

  // Agreements and passwords.
});
