/*
 * Registers the sending screen, and one result screen under two route names, for adults in Brazil.
 */
import { screensFor } from '@/core/bundles';

const sent = () => import('./DocumentsSent');

export const documentScreens = screensFor(['in Brazil', 'adult'], {
  SendDocumentsNEW: () => import('./SendDocuments'),
  CentralCreditDocumentsSent: sent,
  AccessibilityModalitiesResult: sent,
});
