import { screensFor } from '@/core/bundles';

/** These screens are part of the investments bundle, because companies need an up-to-date registration to invest. */
export const companyRegistrationScreens = screensFor(['company'], {
  RegistrationHomeScreen: () => import('./RegistrationHomeScreen'),
  IncomeUpdateScreen: () => import('./IncomeUpdateScreen'),
  IncomeOverviewScreen: () => import('./IncomeOverviewScreen'),
  PowerDocumentsScreen: () => import('./PowerDocumentsScreen'),
  PartnersListScreen: () => import('./PartnersListScreen'),
});
