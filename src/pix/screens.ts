import { screens } from '@/core/bundles';

export const pixScreens = screens({
  PixInitial: () => import('./hub/PixInitial'),
  PixPaymentCentral: () => import('./central/PixPaymentCentral'),
  PixPaymentValue: () => import('./payment/value/PixPaymentValue'),
  PixPaymentSummary: () => import('./payment/confirm/PixPaymentSummary'),
  PixPaymentConfirmation: () => import('./payment/result/PixPaymentConfirmation'),
});
