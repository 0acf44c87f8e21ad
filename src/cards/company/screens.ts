import { screensFor } from '@/core/bundles';

export const companyCardScreens = screensFor(['company'], {
  CompanyCardHolders: () => import('./CompanyCardHolders'),
  CompanyCardConfiguration: () => import('./CompanyCardConfiguration'),
  CompanyCardCommonSettings: () => import('./CompanyCardCommonSettings'),
});
