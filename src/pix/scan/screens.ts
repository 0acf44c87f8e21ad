import { screens } from '@/core/bundles';

/** Part of the base bundle, because customers can scan codes before the login. */
export const scanScreens = screens({
  QRCode: () => import('./QRCode'),
});
