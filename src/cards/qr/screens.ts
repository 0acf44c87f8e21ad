import { screens } from '@/core/bundles';

export const qrScreens = screens({
  QrCodePaymentCard: () => import('./QrCodePaymentCard'),
  CardQRCodeScanner: () => import('./QrCodePaymentCard'),
  ConfirmPaymentWithQRCode: () => import('./ConfirmPaymentWithQRCode'),
});
