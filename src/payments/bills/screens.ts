import { screens } from '@/core/bundles';

/** Part of the base bundle, because every bundle can open the payment of a bill. */
export const billScreens = screens({
  Payment: () => import('./capture/Payment'),
  PaymentPJ: () => import('./capture/PaymentPJ'),
  PaymentBeforeLogin: () => import('./capture/PaymentBeforeLogin'),

  PaymentDetail: () => import('./person/PaymentDetail'),
  PaymentOptions: () => import('./person/PaymentOptions'),
  PaymentConfirmPP: () => import('./person/PaymentConfirmPP'),
  BankSlipConfirmation: () => import('./person/PaymentConfirmation'),
  AgreementConfirmation: () => import('./person/PaymentConfirmation'),
  BankSlipSuccess: () => import('./person/PaymentSuccess'),
  AgreementSuccess: () => import('./person/PaymentSuccess'),

  PaymentDetailPJ: () => import('./company/PaymentDetailPJ'),
  BankSlipConfirmationPJ: () => import('./company/ConfirmationPJ'),
  AgreementConfirmationPJ: () => import('./company/ConfirmationPJ'),
  BankSlipSuccessPJ: () => import('./company/SuccessPJ'),
  AgreementSuccessPJ: () => import('./company/SuccessPJ'),
});
