/*
 * Maps the purchase routes to screens that are imported when needed. `PurchaseDetails` and
 * `Receit` open the same one.
 */
import { screensFor } from '@/core/bundles';

export const purchaseScreens = screensFor(['in Brazil'], {
  PurchaseDetails: () => import('./PurchaseDetails'),
  Receit: () => import('./PurchaseDetails'),
  ParcelAnticipation: () => import('./instalments/ParcelAnticipation'),
  ConfirmParcelAnticipation: () => import('./instalments/ConfirmParcelAnticipation'),
  TransactionInstallmentCancellationConfirmation: () => import('./instalments/CancellationConfirmation'),
});
