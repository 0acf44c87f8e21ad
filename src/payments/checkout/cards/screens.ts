import { screens } from '@/core/bundles';

/** Opened with `chooseCard`. */
export const paymentCardScreens = screens({
  PaymentCardListScreen: () => import('./PaymentCardListScreen'),
  PaymentCardForm: () => import('./PaymentCardForm'),
  PaymentCardValidation: () => import('./PaymentCardValidation'),
});
