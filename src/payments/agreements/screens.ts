import { screens } from '@/core/bundles';

export const agreementScreens = screens({
  ContractCentral: () => import('./central/ContractCentral'),
  ContractServiceSelection: () => import('./selection/ContractServiceSelection'),
  ContractPaymentProductSetup: () => import('./setup/ContractPaymentProductSetup'),
  ContractBillingSetup: () => import('./setup/ContractBillingSetup'),
  ContractTermsSignature: () => import('./signature/ContractTermsSignature'),
  ContractResult: () => import('./signature/ContractResult'),
});
