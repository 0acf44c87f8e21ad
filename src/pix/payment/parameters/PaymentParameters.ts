import type { RepetitionFrequency } from '@/journeys/series/series';
import type { OperationType, PaymentOrigin, QrCodeType, RequestType } from '../../shared/tables';
import type { ChargeOrigin } from '../confirm/charge';
import type { Source } from '../draft';

/** In reais, such as "R$ 1.234,56", "1234.56" or 1234.56. */
export type Amount = string | number;

interface PayeeParameters {
  name?: string;
  bank?: string;
  /** ISPB. */
  bankCode?: string | number;
  /** Formatted for display. */
  cpfCnpj?: string;
  /** Only digits. */
  cpfCnpjDestination?: string | number;
  personType?: number;
  /** The recipient's key. It has priority over the account. */
  bacenIdentifier?: string;
  branch?: string | number;
  account?: string | number;
  accountType?: string | number;
  /** Number of the recipient's savings account. The name is misleading. */
  payerAccountVariation?: string | number;
  isManualBankInfo?: boolean;
  /** Token of the request that found the recipient. */
  tokenPgr?: string;
}

/** Data of a scanned or pasted code. Dates are "DD/MM/YYYY". */
interface CodeParameters extends Omit<ChargeOrigin, 'date'> {
  qrcode?: string;
  qrCodeType?: QrCodeType;
  requestType?: RequestType;
  /** Due date and last day of payment. */
  expirationDate?: string;
  terminationDate?: string | null;
  /** When an immediate charge expires. */
  expirationTime?: string;
  originalValue?: Amount;
  fineValue?: Amount;
  taxValue?: Amount;
  discountValue?: Amount;
  dejectionValue?: Amount;
  /** Discounts with the last day of each. */
  discounts?: { date: string; value: Amount }[];
  informacoesAdicionais?: { codigoInformacaoAdicional: string; textoInformacaoAdicional?: string }[];
}

/** Parameters of the screen "PixPaymentValue". */
export interface PaymentParameters extends PayeeParameters, CodeParameters {
  /** A key or code that still has to be looked up. */
  paymentIdentifier?: string;
  /** An end-to-end identifier that has already been reserved. */
  idPIX?: string;
  value?: Amount;
  /** The formatted amount. Only used if `value` is missing. */
  valor?: Amount;
  /** By default the amount can be changed, unless it comes from a code. */
  canChangeTransactionValue?: boolean;
  /** The part of the amount that the customer gets in cash. */
  withdrawalValue?: Amount;
  /** The suggested date, "DD/MM/YYYY". If it is in the past, it is the date of a charge. */
  date?: string;
  /** A date that the customer can't change. */
  dataPagamento?: string;
  comment?: string;
  description?: string;
  paymentOrigin?: PaymentOrigin;
  type?: OperationType;
  /** One of `COME_FROM`. */
  comeFrom?: string;
  safeMode?: boolean;
  refundOriginalID?: string;
  /** For journeys that offer Pix as one of several ways to pay. Called if the customer gives up, with the last error. */
  onFailPayment?(failure?: Error): void;
}

/** Parameters of "PixPaymentSummary", for callers that ask for the amount themselves. */
export interface SummaryParameters extends PaymentParameters {
  /** "DD/MM/YYYY", by default today. */
  paymentDate?: string;
  refundMotivation?: string;
  /** By default the account in use. */
  selectedAccount?: Partial<Source>;
  /** Comes with `idPIX` and `tokenPgr`, if the caller has already asked the bank to check the payment. */
  valorUsadoChequeEspecial?: Amount;
  /** `amount` is the number of payments. */
  pixRecurrent?: { frequency: RepetitionFrequency; amount?: number; finalDate?: string };
  /** Called if the customer returns to the caller's screen after an error. */
  onPaymentFail?(): void;
}
