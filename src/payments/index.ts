// What other areas use of payments. Nothing here loads a screen: those are opened by their names.

export { type CheckoutParameters, cdcPaymentStart, openCheckout, type PaymentSuccess } from './checkout/payer/entry';
export type { TransferFlowParameters } from './transfers/draft';
export { getProcessTransferParameters, type TransferRequest } from './transfers/entries/getProcessTransferParameters';
