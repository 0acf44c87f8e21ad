import { screens } from '@/core/bundles';

export const holderScreens = screens({ CardEntry: () => import('./CardEntry') });
