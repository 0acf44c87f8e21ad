/*
 * Registers the custody list and the picture screen for companies.
 */
import { screensFor } from '@/core/bundles';

export const checkScreens = screensFor(['company'], {
  CustodyChecks: () => import('./CustodyChecks'),
  CheckImages: () => import('./CheckImages'),
});
