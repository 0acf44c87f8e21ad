// For use by other areas. Importing this must not load any screens, because those are opened by name.
export { formatMaskKey } from './keys/kinds';
export { type ActiveKey, listActiveKeys } from './keys/operations';
export { openKeyRegistration } from './keys/ownKeys';
export { type ChosenPayee, choosePixPayee, initNewPayment } from './payment/parameters/initNewPayment';
export type { PaymentParameters, SummaryParameters } from './payment/parameters/PaymentParameters';
export { accountFrom, describeAccount } from './payment/payee/payee';
export { fetchPaymentReceipt } from './receipt/operations';
export { maskCPFCNPJ } from './shared/document';
export {
  cleanAndFormatKey,
  defineTypeKey,
  getKeyLabelByType,
  isValidKeyByBacenPattern,
  KEY_TYPES,
  type KeyType,
} from './shared/key';
export { getPaymentStatusByInt, PIX_ESTADO_PAGAMENTOS } from './shared/states';
export { OPERATION_TYPE, PAYMENT_ORIGIN, PersonType, RequestType, TYPE_QRCODE } from './shared/tables';
