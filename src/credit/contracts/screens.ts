/*
 * Registers the receipt screen, which is imported only on demand.
 */
import { screensFor } from '@/core/bundles';

export const contractScreens = screensFor(['in Brazil', 'adult'], { ReceiptGeneric: () => import('./ReceiptGeneric') });
