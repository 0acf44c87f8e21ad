import { screens } from '@/core/bundles';

export const timelineScreens = screens({ CardActivity: () => import('./CardActivity') });
