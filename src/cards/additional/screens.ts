import { screens } from '@/core/bundles';

export const additionalScreens = screens({
  AdditionalCardsCenter: () => import('./AdditionalCardsCenter'),
  DocumentsRequiredToAddCard: () => import('./DocumentsRequiredToAddCard'),
  AdditionalCardLimit: () => import('./AdditionalCardLimit'),
  ShippingAddress: () => import('./ShippingAddress'),
  ConfirmationAdditionalCard: () => import('./ConfirmationAdditionalCard'),
});
