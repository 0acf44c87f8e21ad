import { screensFor } from '@/core/bundles';

export const paymentCentralScreens = screensFor(['person', 'account in reais', 'released phone'], {
  PaymentCentral: () => import('./PaymentCentral'),
});
