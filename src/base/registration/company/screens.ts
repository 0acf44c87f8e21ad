import { screens } from '@/core/bundles';

/** A company keeps its registration up to date in order to invest, so these ship with the investments. */
export const companyRegistrationScreens = screens({
  RegistrationHomeScreen: () => import('./RegistrationHomeScreen'),
  IncomeUpdateScreen: () => import('./IncomeUpdateScreen'),
  IncomeOverviewScreen: () => import('./IncomeOverviewScreen'),
  PowerDocumentsScreen: () => import('./PowerDocumentsScreen'),
  PartnersListScreen: () => import('./PartnersListScreen'),
});
