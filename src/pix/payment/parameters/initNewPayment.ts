import { BUNDLES } from '@/core/bundles';
import { type Given, type Navigation, type ScreenName, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import type { Host } from '../../shared/profile';
import { SCREEN_NAMES } from '../../shared/tables';
import type { PaymentParameters } from './PaymentParameters';

const openScreen = <Name extends ScreenName>(navigation: Navigation, target: Name, ...params: Given<Name>) =>
  open({ ...screenRecord(target, ...params), targetBundle: BUNDLES.PIX, checkAuthorization: true }, navigation);

/** Opens the screen for the amount of a payment to a known recipient. */
export const openPixPayment = (params: PaymentParameters & Host, navigation: Navigation) =>
  openScreen(navigation, SCREEN_NAMES.PIX_PAYMENT_VALUE, params);

/**
 * Begins a payment to a key or code that has to be looked up first. Parameters of the calling screen are included and override `extra`,
 * except for the recipient.
 */
export function initNewPayment(navigation: Navigation, paymentIdentifier: string, extra?: PaymentParameters & Host) {
  const { routes, index } = navigation.getState();
  // The caller's own flow id must not be passed on, or the payment would look like one that has already begun.
  const { flow: _, ...current } = (routes[index]?.params ?? {}) as { flow?: string };
  const { qrcode, bacenIdentifier, branch, refundOriginalID } = extra ?? {};
  const payee = { paymentIdentifier, qrcode, bacenIdentifier, branch, refundOriginalID };
  return openPixPayment({ ...extra, ...current, ...payee }, navigation);
}

export type ChosenPayee = PaymentParameters & { identificadorBacen?: string };

/** Lets the customer choose a recipient for a payment that is made elsewhere. The caller has to close the bundle. */
export const choosePixPayee = (onPaymentAlternativeMethod: (payee: ChosenPayee) => void, navigation: Navigation) =>
  openScreen(navigation, SCREEN_NAMES.PIX_PAYMENT_CENTRAL, { onPaymentAlternativeMethod });
