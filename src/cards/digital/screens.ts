import { screens } from '@/core/bundles';

export const digitalCardScreens = screens({ DigitalCardViewScreen: () => import('./DigitalCardViewScreen') });
