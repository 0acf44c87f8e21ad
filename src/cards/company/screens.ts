import { screens } from '@/core/bundles';

export const companyCardScreens = screens({
  CompanyCardHolders: () => import('./CompanyCardHolders'),
  CompanyCardConfiguration: () => import('./CompanyCardConfiguration'),
  CompanyCardCommonSettings: () => import('./CompanyCardCommonSettings'),
});
