import { joinScreens, screensFor } from '@/core/bundles';

const debitScreens = screensFor(['account in reais', 'adult'], {
  BillPayment: () => import('./payment/BillPayment'),
  BillPaymentConfirmation: () => import('./payment/BillPaymentConfirmation'),
  BillPaymentSuccess: () => import('./payment/BillPaymentSuccess'),
  AccountDebit: () => import('./payment/BillPayment'),
  AccountDebitConfirmation: () => import('./payment/BillPaymentConfirmation'),
  DebitFeedback: () => import('./payment/BillPaymentSuccess'),
});

export const invoiceScreens = joinScreens(
  debitScreens,
  screensFor(['in Brazil', 'adult'], {
    Invoice: () => import('./detail/Invoice'),
    InvoiceDetail: () => import('./detail/InvoiceDetail'),
    BillsDetail: () => import('./detail/InvoiceDetail'),
    InvoiceHistory: () => import('./history/InvoiceHistory'),
    NextMonths: () => import('./history/NextMonths'),
    ChargesInformation: () => import('./charges/ChargesInformation'),
    SpendingSummary: () => import('./charges/SpendingSummary'),
    BillSetUp: () => import('./setup/BillSetUp'),
    InvoiceDelivery: () => import('./setup/InvoiceDelivery'),
    Billet: () => import('./payment/Billet'),
    InvoiceInstallment: () => import('./payment/InvoiceInstallment'),
  }),
);
