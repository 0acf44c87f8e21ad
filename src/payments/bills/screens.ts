import { joinScreens, screensFor } from '@/core/bundles';

/** Part of the base bundle, because every bundle can open the payment of a bill. */
export const billScreens = joinScreens(
  screensFor('everybody', { PaymentBeforeLogin: () => import('./capture/PaymentBeforeLogin') }),

  screensFor(['account in reais', 'released phone'], {
    Payment: () => import('./capture/Payment'),
    PaymentDetail: () => import('./person/PaymentDetail'),
    PaymentOptions: () => import('./person/PaymentOptions'),
    PaymentConfirmPP: () => import('./person/PaymentConfirmPP'),
    BankSlipConfirmation: () => import('./person/PaymentConfirmation'),
    AgreementConfirmation: () => import('./person/PaymentConfirmation'),
    BankSlipSuccess: () => import('./person/PaymentSuccess'),
    AgreementSuccess: () => import('./person/PaymentSuccess'),
  }),

  screensFor(['company', 'released phone'], {
    PaymentPJ: () => import('./capture/PaymentPJ'),
    PaymentDetailPJ: () => import('./company/PaymentDetailPJ'),
    BankSlipConfirmationPJ: () => import('./company/ConfirmationPJ'),
    AgreementConfirmationPJ: () => import('./company/ConfirmationPJ'),
    BankSlipSuccessPJ: () => import('./company/SuccessPJ'),
    AgreementSuccessPJ: () => import('./company/SuccessPJ'),
  }),
);
