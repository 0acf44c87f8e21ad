import { screens } from '@/core/bundles';

export const creditSigningScreens = screens({ CreditDocumentSigning: () => import('./CreditDocumentSigning') });
