import { screens } from '@/core/bundles';

export const pixScreens = screens({
  PixInitial: () => import('./hub/PixInitial'),
  PixNfc: () => import('./nfc/PixNfc'),
  PixPaymentCentral: () => import('./central/PixPaymentCentral'),
  PixRecentPayments: () => import('./payee/known/PixRecentPayments'),
  PixPhoneSelection: () => import('./payee/contacts/PixPhoneSelection'),
  PixFixContactInfo: () => import('./payee/contacts/PixFixContactInfo'),
  PixReadQRCode: () => import('./scan/PixReadQRCode'),
  PixPaymentValue: () => import('./payment/value/PixPaymentValue'),
  PixPaymentSummary: () => import('./payment/confirm/PixPaymentSummary'),
  CdcPixParcels: () => import('./credit/CdcPixParcels'),
  CdcPixAllParcels: () => import('./credit/CdcPixParcels'),
  CdcDebitAuthorization: () => import('./credit/CdcDebitAuthorization'),
  CdcGeneralClauses: () => import('./credit/CdcGeneralClauses'),
  CdcPixConfirmation: () => import('./credit/CdcPixConfirmation'),
  CdcPixInfo: () => import('./credit/CdcPixInfo'),
  PixRecurrent: () => import('./recurrence/PixRecurrent'),
  PaymentReceipt: () => import('./receipt/PaymentReceipt'),
  CheckoutReceipt: () => import('@/journeys/receipt/CheckoutReceipt'),
  PixPaymentConfirmation: () => import('./payment/result/PixPaymentConfirmation'),
  PixRefundConfirmation: () => import('./payment/result/PixPaymentConfirmation'),
});
