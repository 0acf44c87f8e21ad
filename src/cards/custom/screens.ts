/*
 * Registers both pages of the flow, each behind its own import.
 */
import { screensFor } from '@/core/bundles';

export const customCardScreens = screensFor(['in Brazil'], {
  CustomCard: () => import('./CustomCard'),
  CustomCardConfirmation: () => import('./CustomCardConfirmation'),
});
