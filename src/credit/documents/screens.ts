import { screens } from '@/core/bundles';

const sent = () => import('./DocumentsSent');

export const documentScreens = screens({
  SendDocumentsNEW: () => import('./SendDocuments'),
  CentralCreditDocumentsSent: sent,
  AccessibilityModalitiesResult: sent,
});
