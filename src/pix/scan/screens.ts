import { screens } from '@/core/bundles';

/** For the base bundle: customers read codes before they log in. */
export const scanScreens = screens({ QRCode: () => import('./QRCode') });
