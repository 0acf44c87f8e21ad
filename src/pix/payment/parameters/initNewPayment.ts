import { BUNDLES } from '@/core/bundles';
import { type Navigation, NavigationTypes } from '@/core/navigation';
import { open } from '@/core/open';
import type { Host } from '../../shared/profile';
import { SCREEN_NAMES } from '../../shared/tables';
import type { PaymentParameters } from './PaymentParameters';

const openScreen = (target: string, params: object, navigation: Navigation) =>
  open({ type: NavigationTypes.SCREEN, target, targetBundle: BUNDLES.PIX, params, checkAuthorization: true }, navigation);

/** Asks for the amount of a Pix to a payee who is known, and leads on to its result. */
export const openPixPayment = (params: PaymentParameters & Host, navigation: Navigation) =>
  openScreen(SCREEN_NAMES.PIX_PAYMENT_VALUE, params, navigation);

/**
 * The same of a key or a code that is still to be looked up. What the calling screen was opened with goes before `extra`, but
 * never names another payee.
 */
export function initNewPayment(navigation: Navigation, paymentIdentifier: string, extra?: PaymentParameters & Host) {
  const { routes, index } = navigation.getState();
  // The caller's flow would be taken for a payment that was begun already.
  const { flow: _, ...current } = (routes[index]?.params ?? {}) as { flow?: string };
  const { qrcode, bacenIdentifier, branch, refundOriginalID } = extra ?? {};
  const payee = { paymentIdentifier, qrcode, bacenIdentifier, branch, refundOriginalID };
  return openPixPayment({ ...extra, ...current, ...payee }, navigation);
}

export type ChosenPayee = PaymentParameters & { identificadorBacen?: string };

/** Lets the customer name a payee in any of the area's ways, for a payment that isn't made here. The caller closes the bundle. */
export const choosePixPayee = (onPaymentAlternativeMethod: (payee: ChosenPayee) => void, navigation: Navigation) =>
  openScreen(SCREEN_NAMES.PIX_PAYMENT_CENTRAL, { onPaymentAlternativeMethod }, navigation);
