import { screens } from '@/core/bundles';

export const custodyScreens = screens({
  CustodyBuyers: () => import('./CustodyBuyers'),
  CustodyBuyerScreen: () => import('./CustodyBuyerScreen'),
  CustodyConfirmationScreen: () => import('./CustodyConfirmationScreen'),
  CustodyProposalScreen: () => import('./CustodyProposalScreen'),
  CustodySuccessScreen: () => import('./CustodySuccessScreen'),
});
