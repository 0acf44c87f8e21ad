import { screens } from '@/core/bundles';

export const braceletScreens = screens({
  Bracelets: () => import('./Bracelets'),
  BraceletCreation: () => import('./BraceletCreation'),
});
