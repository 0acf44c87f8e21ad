import { screens } from '@/core/bundles';

export const plantingScreens = screens({
  SoilScene: () => import('./SoilScene'),
  CalendarScene: () => import('./CalendarScene'),
});
