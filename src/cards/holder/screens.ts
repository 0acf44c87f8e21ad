import { screensFor } from '@/core/bundles';

export const holderScreens = screensFor(['in Brazil'], { CardEntry: () => import('./CardEntry') });
