import { screens } from '@/core/bundles';

export const landScreens = screens({
  LocationScene: () => import('./LocationScene'),
  FarmhouseScene: () => import('./FarmhouseScene'),
});
