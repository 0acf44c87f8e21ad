import { BALANCE_TYPES } from '@/journeys/source/source';

/** How a Pix was started. */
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

/** The flow that a payment answers, as its `comeFrom`: a charge that the customer received, or a dependant's request. */
export const COME_FROM = { RECEIVED_REQUESTS: 'RECEIVED_REQUESTS', REQUEST_MONEY_DEPENDENT: 'REQUEST_MONEY_DEPENDENT' } as const;

/** What the payment is for: money alone, a purchase with change ("troco"), cash ("saque"), or one of them given back. */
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

/** Seen from the customer's account. */
export const PAYMENT_NATURE = { DEBIT: 'D', CREDIT: 'C' } as const;

/** The kind of account that the money has left. */
export const ACCOUNTS = { CONTA_CORRENTE: 1, POUPANCA: 2 } as const;

/** Where the money comes from: the account, a loan paid back in instalments, or a credit card. */
export const AccountOrigin = {
  AVAILABLE: BALANCE_TYPES.SALDO_DISPONIVEL,
  CDC: BALANCE_TYPES.CDC,
  CREDIT_CARD: BALANCE_TYPES.CARTAO_CREDITO,
} as const;
export type AccountOrigin = (typeof AccountOrigin)[keyof typeof AccountOrigin];

/** How the payee was named, as the instalment services want to know it. */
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

/** What a new end-to-end identifier is asked for. */
export const PAYMENT_TYPE_END_TO_END = { PAGAMENTO: 'PGTO', DEVOLUCAO: 'DEVO' } as const;

export const TYPE_QRCODE = { DYNAMIC: 'DYNAMIC', STATIC: 'ESTATICO' } as const;
export type QrCodeType = (typeof TYPE_QRCODE)[keyof typeof TYPE_QRCODE];

/** A charge that is payable now, or one whose amount depends on the day. */
export const RequestType = { IMMEDIATE: 'IMMEDIATE', WITH_DUE_DATE: 'WITH_DUE_DATE' } as const;
export type RequestType = keyof typeof RequestType;

export const PersonType = { NATURAL_PERSON: 1, LEGAL_ENTITY: 2 } as const;
export type PersonType = (typeof PersonType)[keyof typeof PersonType];

export const REGISTER_PERSON_TEXT_BY_TYPE = { [PersonType.NATURAL_PERSON]: 'CPF', [PersonType.LEGAL_ENTITY]: 'CNPJ' } as const;

/** How dates are written: on the screen, and in the fields of the bank's services. */
export const DATES = {
  DATE: 'DD/MM/YYYY',
  ENGLISH_DATE: 'YYYY/MM/DD',
  DATE_TIME: 'DD/MM/YYYY • HH:mm',
  CLEAN_BASE_DATE: 'YYYYMMDD',
  BASE_DATE: 'YYYY-MM-DD',
  BR_CLEAN_BASE_DATE: 'DDMMYYYY',
  BR_BASE_DATE: 'DD-MM-YYYY',
  MONTH_TEXT: 'MMMM',
  /** Of every moment that the payment system tells. */
  TIMESTAMP: 'YYYY-MM-DD-HH.mm.ss.SSS',
} as const;

/** Parameters of the server. */
export const FEATURE_FLAG = {
  /** The smallest Pix that a credit card pays. */
  MIN_PIX_CREDIT_VALUE: 'MIN_PIX_CREDIT_VALUE',
  /** On while the bank is late with receipts. */
  PIX_COMPROVANTE_CONTINGENCIA: 'PIX_COMPROVANTE_CONTINGENCIA',
  /** Any text keeps payments to a key or an account from being asked for again by their identifier. */
  PIX_EXTERNAL_PAYMENT: 'PIX_EXTERNAL_PAYMENT',
} as const;

/** The routes of the area. */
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
