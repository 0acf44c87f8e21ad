import { screens } from '@/core/bundles';

export const pointsScreens = screens({ PointsScreen: () => import('./PointsScreen') });
