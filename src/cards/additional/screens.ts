/*
 * Offers the additional card screens to adults in Brazil, each imported on demand. The last four
 * names must match the steps of `additionalFlow`.
 */
import { screensFor } from '@/core/bundles';

export const additionalScreens = screensFor(['person', 'in Brazil', 'adult'], {
  AdditionalCardsCenter: () => import('./AdditionalCardsCenter'),
  DocumentsRequiredToAddCard: () => import('./DocumentsRequiredToAddCard'),
  AdditionalCardLimit: () => import('./AdditionalCardLimit'),
  ShippingAddress: () => import('./ShippingAddress'),
  ConfirmationAdditionalCard: () => import('./ConfirmationAdditionalCard'),
});
