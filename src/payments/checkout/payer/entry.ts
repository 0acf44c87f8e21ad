import { DeviceUtils } from '@/core/device/DeviceUtils';
import { type Navigation, NavigationTypes } from '@/core/navigation';
import { open } from '@/core/open';
import type { PaymentType } from '../shared/codes';
import { type Financing, postCDCPaymentStarter, type Solicitation } from './operations';

/** Amounts are in reais. */
export interface PaymentSuccess {
  successPayment: true;
  paymentUniqueNumber: number;
  paymentType: PaymentType;
  creditCard: { cardLastDigits: string; cardMaskedNumber: string; cardFlag: string }[];
  /** `accountType` is one of `BALANCE_TYPES`. */
  account: { accountType: string; variation?: string }[];
  payment: { amountPaid?: number; discountValue?: number; rebateValue?: number; interestValue?: number; ticketValue?: number }[];
}

export interface CheckoutParameters {
  solicitationNumber?: number | string;
  /** Spares loading it. */
  solicitationData?: Solicitation;
  /** The only kind that is offered. */
  paymentType?: PaymentType;
  operationCode?: string;
  /** Takes the place of the checkout's own result. It gets the `PaymentSuccess`, the number and the operation's code. */
  redirectTo?: string;
  onPaymentSuccess?(success: PaymentSuccess): void;
  /** In place of closing the checkout. */
  onCloseModuleButton?(): void;
}

/** Lets the customer pay a charge, on the caller's own stack. */
export const openCheckout = (params: CheckoutParameters, navigation: Navigation) =>
  open({ type: NavigationTypes.SCREEN, target: 'CheckoutPayment', params, checkAuthorization: true }, navigation);

/** Pays a charge by consumer credit. It is the `send` of an order. */
export const cdcPaymentStart = async (financing: Financing) =>
  postCDCPaymentStarter({ ...financing, codigoVersaoCanal: await DeviceUtils.getAppCurrentVersion() });
