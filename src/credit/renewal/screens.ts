import { screensFor } from '@/core/bundles';

const choice = () => import('./Contracts');

export const renewalScreens = screensFor(['in Brazil', 'adult'], {
  Contracts: choice,
  CentralCreditAccountHolderRenovationContracts: choice,
  RenewalAmount: () => import('./RenewalAmount'),
});
