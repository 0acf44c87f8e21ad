import { screens } from '@/core/bundles';

export const contractScreens = screens({ ReceiptGeneric: () => import('./ReceiptGeneric') });
