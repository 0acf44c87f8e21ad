import { BALANCE_TYPES } from '@/journeys/source/source';

/** How a payment was started. */
export const PAYMENT_ORIGIN = {
  KEY: 'KEY',
  COPY_PASTE: 'COPY_PASTE',
  READ_QRCODE: 'READ_QRCODE',
  MANUAL: 'MANUAL',
  FAVORITES: 'FAVORITES',
  RECENTS: 'RECENTS',
  REFUND: 'REFUND',
  NFC: 'NFC',
} as const;
export type PaymentOrigin = keyof typeof PAYMENT_ORIGIN;

/** Values of `comeFrom`: a received charge or a dependant's request. */
export const COME_FROM = { RECEIVED_REQUESTS: 'RECEIVED_REQUESTS', REQUEST_MONEY_DEPENDENT: 'REQUEST_MONEY_DEPENDENT' } as const;

/**
 * What the payment is for: a normal transfer, a purchase with change ("troco"), a withdrawal ("saque"), or a refund of one of
 * these.
 */
export const OPERATION_TYPE = {
  PAYMENT: 'PAYMENT',
  REQUEST_QR_CODE: 'REQUEST_QR_CODE',
  REQUEST_CHANGE_QR_CODE: 'REQUEST_CHANGE_QR_CODE',
  REQUEST_WITHDRAWAL_QR_CODE: 'REQUEST_WITHDRAWAL_QR_CODE',
  REFUND_BUY: 'REFUND_BUY',
  REFUND_PIX_CHANGE: 'REFUND_PIX_CHANGE',
  REFUND_WITHDRAWAL: 'REFUND_WITHDRAWAL',
} as const;
export type OperationType = keyof typeof OPERATION_TYPE;

export const TRANSACTION_TYPE = { PAYMENT: 'PAYMENT', CHANGE: 'CHANGE', WITHDRAWAL: 'WITHDRAWAL' } as const;
export type TransactionType = keyof typeof TRANSACTION_TYPE;

/** From the customer's point of view. */
export const PAYMENT_NATURE = { DEBIT: 'D', CREDIT: 'C' } as const;

/** Type of the account that was debited. */
export const ACCOUNTS = { CONTA_CORRENTE: 1, POUPANCA: 2 } as const;

/** The source of the money: the account, a loan in instalments, or a credit card. */
export const AccountOrigin = {
  AVAILABLE: BALANCE_TYPES.SALDO_DISPONIVEL,
  CDC: BALANCE_TYPES.CDC,
  CREDIT_CARD: BALANCE_TYPES.CARTAO_CREDITO,
} as const;
export type AccountOrigin = (typeof AccountOrigin)[keyof typeof AccountOrigin];

/** How the recipient was identified, for the instalment services. */
export const PAYMENT_METHOD = {
  MANUAL: 1,
  QR_DYNAMIC: 2,
  QR_STATIC: 3,
  DICT_PHONE: 4,
  DICT_EMAIL: 5,
  DICT_CPF_CNPJ: 6,
  DICT_RANDOM: 7,
} as const;
export type PaymentMethod = (typeof PAYMENT_METHOD)[keyof typeof PAYMENT_METHOD];

/** The purpose of a reserved identifier. */
export const PAYMENT_TYPE_END_TO_END = { PAGAMENTO: 'PGTO', DEVOLUCAO: 'DEVO' } as const;

export const TYPE_QRCODE = { DYNAMIC: 'DYNAMIC', STATIC: 'ESTATICO' } as const;
export type QrCodeType = (typeof TYPE_QRCODE)[keyof typeof TYPE_QRCODE];

/** Charges for immediate payment, and charges with a due date, whose amount depends on the day. */
export const RequestType = { IMMEDIATE: 'IMMEDIATE', WITH_DUE_DATE: 'WITH_DUE_DATE' } as const;
export type RequestType = keyof typeof RequestType;

export const PersonType = { NATURAL_PERSON: 1, LEGAL_ENTITY: 2 } as const;
export type PersonType = (typeof PersonType)[keyof typeof PersonType];

export const REGISTER_PERSON_TEXT_BY_TYPE = { [PersonType.NATURAL_PERSON]: 'CPF', [PersonType.LEGAL_ENTITY]: 'CNPJ' } as const;

/** Date formats, for the screen and for the bank's services. */
export const DATES = {
  DATE: 'DD/MM/YYYY',
  ENGLISH_DATE: 'YYYY/MM/DD',
  DATE_TIME: 'DD/MM/YYYY • HH:mm',
  CLEAN_BASE_DATE: 'YYYYMMDD',
  BASE_DATE: 'YYYY-MM-DD',
  BR_CLEAN_BASE_DATE: 'DDMMYYYY',
  BR_BASE_DATE: 'DD-MM-YYYY',
  MONTH_TEXT: 'MMMM',
  /** Used for every time in the payment system. */
  TIMESTAMP: 'YYYY-MM-DD-HH.mm.ss.SSS',
} as const;

/** Names of the server's parameters. */
export const FEATURE_FLAG = {
  /** Minimum amount for payments by credit card. */
  MIN_PIX_CREDIT_VALUE: 'MIN_PIX_CREDIT_VALUE',
  /** On if receipts are delayed at the bank. */
  PIX_COMPROVANTE_CONTINGENCIA: 'PIX_COMPROVANTE_CONTINGENCIA',
  /** If this contains any text, payments to a key or account aren't looked up again by their identifier. */
  PIX_EXTERNAL_PAYMENT: 'PIX_EXTERNAL_PAYMENT',
} as const;

/** Names of the area's screens. */
export const SCREEN_NAMES = {
  PIX_HOME: 'PixInitial',
  PIX_PAYMENT_CENTRAL: 'PixPaymentCentral',
  PIX_READ_QRCODE: 'PixReadQRCode',
  PIX_PAYMENT_VALUE: 'PixPaymentValue',
  PIX_RECURRENT: 'PixRecurrent',
  PIX_PAYMENT_SUMMARY: 'PixPaymentSummary',
  PIX_PAYMENT_CONFIRMATION: 'PixPaymentConfirmation',
  PIX_REFUND_CONFIRMATION: 'PixRefundConfirmation',
  PIX_STATEMENT: 'PixStatement',
  PIX_TRANSACTION_PAYMENT_DETAILS: 'PixTransactionPaymentDetails',
  PIX_TRANSACTION_RECEIVEMENT_DETAILS: 'PixTransactionReceivementDetails',
  PIX_TRANSACTION_ANALISYS_DETAILS_FRAUD: 'PixTransactionAnalysisDetails',
  PIX_MED_HISTORY: 'PixMedHistory',
  PIX_REFUND: 'PixRefund',
  CDC_PIX_PARCELS: 'CdcPixParcels',
  CDC_PIX_ALL_PARCELS: 'CdcPixAllParcels',
  CDC_DEBIT_AUTHORIZATION: 'CdcDebitAuthorization',
  CDC_GENERAL_CLAUSES: 'CdcGeneralClauses',
  CDC_PIX_CONFIRMATION: 'CdcPixConfirmation',
  PIX_CARD_SELECTION: 'PixCardSelection',
  VIP_PIX_MORE_DETAILS: 'VipPixMoreDetails',
  CDC_PIX_INFO: 'CdcPixInfo',
  CDC_ROOT_VOLTRA: 'CdcRootVoltra',
  CHECKOUT_RECEIPT: 'CheckoutReceipt',
  FINANCES_CATEGORY: 'CategoryEvent',
} as const;
