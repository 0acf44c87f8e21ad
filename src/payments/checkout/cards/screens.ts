/*
 * Registers three card screens under their navigation names, each behind a dynamic import that
 * runs when its loader is called.
 */
import { screensFor } from '@/core/bundles';

/** Opened with `chooseCard`. */
export const paymentCardScreens = screensFor(['in Brazil'], {
  PaymentCardListScreen: () => import('./PaymentCardListScreen'),
  PaymentCardForm: () => import('./PaymentCardForm'),
  PaymentCardValidation: () => import('./PaymentCardValidation'),
});
