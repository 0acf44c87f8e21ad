// For use by other areas. Importing this must not load any screens, because those are opened by name.

export { BrandList } from './checkout/open-finance/BrandList';
export type { Brand } from './checkout/open-finance/operations';
export { RedirectNotice, RedirectPage } from './checkout/open-finance/RedirectNotice';
export { type CheckoutParameters, cdcPaymentStart, openCheckout, type PaymentSuccess } from './checkout/payer/entry';
export { receiptOfCheckout } from './checkout/payer/result/receipt';
export { hasFailed, isPaid, PAID_ELSEWHERE_PERIOD, type PaymentDetails } from './checkout/shared/payment-state';
export type { TransferFlowParameters } from './transfers/draft';
export { getProcessTransferParameters, type TransferRequest } from './transfers/entries/getProcessTransferParameters';
