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
  PaymentReceipt: () => import('./receipt/PaymentReceipt'),
  CheckoutReceipt: () => import('@/journeys/receipt/CheckoutReceipt'),
  PixPaymentConfirmation: () => import('./payment/result/PixPaymentConfirmation'),
});
