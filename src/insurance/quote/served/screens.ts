/*
 * Maps two route names to functions that import their screens.
 */
import { screensFor } from '@/core/bundles';

export const servedScreens = screensFor(['in Brazil', 'adult'], {
  ContactUs: () => import('./ContactUsScreen'),
  InsuranceServedScreen: () => import('./InsuranceServedScreen'),
});
