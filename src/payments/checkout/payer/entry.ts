import { DeviceUtils } from '@/core/device/DeviceUtils';
import { type Navigation, screenRecord } from '@/core/navigation';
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
  /** Set it if the charge has already been loaded. */
  solicitationData?: Solicitation;
  /** Only offers this payment method. */
  paymentType?: PaymentType;
  operationCode?: string;
  /** Replaces the checkout's result screen. It receives the `PaymentSuccess`, the payment's number and the operation's code. */
  redirectTo?: string;
  onPaymentSuccess?(success: PaymentSuccess): void;
  /** Called instead of closing the checkout. */
  onCloseModuleButton?(): void;
}

/** Opens the payment of a charge on the caller's stack. */
export const openCheckout = (params: CheckoutParameters, navigation: Navigation) =>
  open({ ...screenRecord('CheckoutPayment', params), checkAuthorization: true }, navigation);

/** Pays a charge with a consumer loan. Use it as the `send` of an order. */
export const cdcPaymentStart = async (financing: Financing) =>
  postCDCPaymentStarter({ ...financing, codigoVersaoCanal: await DeviceUtils.getAppCurrentVersion() });
