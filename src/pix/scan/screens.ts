import { screens } from '@/core/bundles';

/** For the base bundle: customers read codes before they log in, and pay them with the cards that it shows. */
export const scanScreens = screens({
  QRCode: () => import('./QRCode'),
});
