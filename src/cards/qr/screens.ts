import { screensFor } from '@/core/bundles';

export const qrScreens = screensFor(['in Brazil'], {
  QrCodePaymentCard: () => import('./QrCodePaymentCard'),
  CardQRCodeScanner: () => import('./QrCodePaymentCard'),
  ConfirmPaymentWithQRCode: () => import('./ConfirmPaymentWithQRCode'),
});
