/*
 * Registers the custody list and the picture screen for companies.
 */
import { screensFor } from '@/core/bundles';

export const chequeScreens = screensFor(['company'], {
  CustodyCheques: () => import('./CustodyCheques'),
  ChequeImages: () => import('./ChequeImages'),
});
