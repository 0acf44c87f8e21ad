/*
 * Registers the signing screen for its audience and imports it on demand.
 */
import { screensFor } from '@/core/bundles';

export const creditSigningScreens = screensFor(['in Brazil', 'adult'], {
  CreditDocumentSigning: () => import('./CreditDocumentSigning'),
});
