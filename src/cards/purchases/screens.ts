import { screens } from '@/core/bundles';

export const purchaseScreens = screens({
  PurchaseDetails: () => import('./PurchaseDetails'),
  Receit: () => import('./PurchaseDetails'),
  ParcelAnticipation: () => import('./instalments/ParcelAnticipation'),
  ConfirmParcelAnticipation: () => import('./instalments/ConfirmParcelAnticipation'),
  TransactionInstallmentCancellationConfirmation: () => import('./instalments/CancellationConfirmation'),
});
