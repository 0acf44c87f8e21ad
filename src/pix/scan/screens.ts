import { screensFor } from '@/core/bundles';

/** Part of the base bundle, because customers can scan codes before the login. */
export const scanScreens = screensFor(['account in reais'], {
  QRCode: () => import('./QRCode'),
});
