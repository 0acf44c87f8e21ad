import { screens } from '@/core/bundles';

export const sharedScreens = screens({ ServiceRatingScreen: () => import('./rating/ServiceRatingScreen') });
