/*
 * Registers the screens for advancing purchase orders, for companies only. Each is imported when
 * it is first needed.
 */
import { screensFor } from '@/core/bundles';

export const custodyScreens = screensFor(['company'], {
  CustodyBuyers: () => import('./CustodyBuyers'),
  CustodyBuyerScreen: () => import('./CustodyBuyerScreen'),
  CustodyConfirmationScreen: () => import('./CustodyConfirmationScreen'),
  CustodyProposalScreen: () => import('./CustodyProposalScreen'),
  CustodySuccessScreen: () => import('./CustodySuccessScreen'),
});
