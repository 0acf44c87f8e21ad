/*
 * Names the two bracelet screens; each module is imported when its function is called.
 */
import { screensFor } from '@/core/bundles';

export const braceletScreens = screensFor(['in Brazil'], {
  Bracelets: () => import('./Bracelets'),
  BraceletCreation: () => import('./BraceletCreation'),
});
