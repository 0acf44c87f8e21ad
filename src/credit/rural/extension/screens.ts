import { screens } from '@/core/bundles';

export const extensionScreens = screens({
  StretchableOperationsScene: () => import('./StretchableOperationsScene'),
  StorageUnitsScene: () => import('./StorageUnitsScene'),
  StoredProductsScene: () => import('./StoredProductsScene'),
  StretchableOperationScene: () => import('./StretchableOperationScene'),
  ContractCompleted: () => import('./ContractCompleted'),
});
