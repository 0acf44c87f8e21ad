/*
 * Ties each document scene's name to a dynamic import, which loads its module on demand.
 */
import { screensFor } from '@/core/bundles';

export const ruralDocumentScreens = screensFor(['person', 'account in reais', 'adult'], {
  ProposalDocumentsScene: () => import('./ProposalDocumentsScene'),
  DocumentUploadScene: () => import('./DocumentUploadScene'),
});
