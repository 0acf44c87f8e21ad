import { screens } from '@/core/bundles';

const choice = () => import('./Contracts');

export const renewalScreens = screens({
  Contracts: choice,
  CentralCreditAccountHolderRenovationContracts: choice,
  RenewalAmount: () => import('./RenewalAmount'),
});
