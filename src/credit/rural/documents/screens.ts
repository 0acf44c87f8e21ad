import { screens } from '@/core/bundles';

export const ruralDocumentScreens = screens({
  ProposalDocumentsScene: () => import('./ProposalDocumentsScene'),
  DocumentUploadScene: () => import('./DocumentUploadScene'),
});
