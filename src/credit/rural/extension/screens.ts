/*
 * Registers the extension's screens with their shared entry conditions and imports each when it is
 * needed, under the names that the flow uses.
 */
import { screensFor } from '@/core/bundles';

export const extensionScreens = screensFor(['person', 'account in reais', 'adult'], {
  StretchableOperationsScene: () => import('./StretchableOperationsScene'),
  StorageUnitsScene: () => import('./StorageUnitsScene'),
  StoredProductsScene: () => import('./StoredProductsScene'),
  StretchableOperationScene: () => import('./StretchableOperationScene'),
  ContractCompleted: () => import('./ContractCompleted'),
});
