/*
 * Registers one account screen under two route names, for adults in Brazil.
 */
import { screensFor } from '@/core/bundles';

const account = () => import('./CreditDestinationAccountScreen');

export const destinationScreens = screensFor(['in Brazil', 'adult'], {
  CreditDestinationAccount: account,
  AccessibilityModalitiesBankData: account,
});
