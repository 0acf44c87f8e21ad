import { screensFor } from '@/core/bundles';

export const invoiceScreens = screensFor(['in Brazil', 'adult'], {
  Invoice: () => import('./detail/Invoice'),
  InvoiceDetail: () => import('./detail/InvoiceDetail'),
  BillsDetail: () => import('./detail/InvoiceDetail'),
  InvoiceHistory: () => import('./history/InvoiceHistory'),
  NextMonths: () => import('./history/NextMonths'),
  ChargesInformation: () => import('./charges/ChargesInformation'),
  SpendingSummary: () => import('./charges/SpendingSummary'),
  BillSetUp: () => import('./setup/BillSetUp'),
  InvoiceDelivery: () => import('./setup/InvoiceDelivery'),
  BillPayment: () => import('./payment/BillPayment'),
  BillPaymentConfirmation: () => import('./payment/BillPaymentConfirmation'),
  BillPaymentSuccess: () => import('./payment/BillPaymentSuccess'),
  AccountDebit: () => import('./payment/BillPayment'),
  AccountDebitConfirmation: () => import('./payment/BillPaymentConfirmation'),
  DebitFeedback: () => import('./payment/BillPaymentSuccess'),
  Billet: () => import('./payment/Billet'),
  InvoiceInstallment: () => import('./payment/InvoiceInstallment'),
});
