import type { RepetitionFrequency } from '@/journeys/series/series';
import type { OperationType, PaymentOrigin, QrCodeType, RequestType } from '../../shared/tables';
import type { ChargeOrigin } from '../confirm/charge';
import type { Source } from '../draft';

/** In reais: "R$ 1.234,56", "1234.56" or 1234.56. */
export type Amount = string | number;

interface PayeeParameters {
  name?: string;
  bank?: string;
  /** ISPB. */
  bankCode?: string | number;
  /** As it is shown. */
  cpfCnpj?: string;
  /** Its digits. */
  cpfCnpjDestination?: string | number;
  personType?: number;
  /** The payee's key. It goes before the account. */
  bacenIdentifier?: string;
  branch?: string | number;
  account?: string | number;
  accountType?: string | number;
  /** Of the payee's savings account, whatever its name says. */
  payerAccountVariation?: string | number;
  isManualBankInfo?: boolean;
  /** Of the look-up that found the payee. */
  tokenPgr?: string;
}

/** Of a scanned or copied code. Days are "DD/MM/YYYY". */
interface CodeParameters extends Omit<ChargeOrigin, 'date'> {
  qrcode?: string;
  qrCodeType?: QrCodeType;
  requestType?: RequestType;
  /** The due date, and the last day of payment. */
  expirationDate?: string;
  terminationDate?: string | null;
  /** Until when an immediate charge can be paid. */
  expirationTime?: string;
  originalValue?: Amount;
  fineValue?: Amount;
  taxValue?: Amount;
  discountValue?: Amount;
  dejectionValue?: Amount;
  /** What it takes off up to which day. */
  discounts?: { date: string; value: Amount }[];
  informacoesAdicionais?: { codigoInformacaoAdicional: string; textoInformacaoAdicional?: string }[];
}

/** What "PixPaymentValue" is opened with. */
export interface PaymentParameters extends PayeeParameters, CodeParameters {
  /** A key or a code, in place of all that it stands for. */
  paymentIdentifier?: string;
  /** An end-to-end identifier that is reserved already. */
  idPIX?: string;
  value?: Amount;
  /** The amount as it was shown, where there is no `value`. */
  valor?: Amount;
  /** Absent: only a code with an amount fixes it. */
  canChangeTransactionValue?: boolean;
  /** The part of the amount that the customer gets in cash. */
  withdrawalValue?: Amount;
  /** "DD/MM/YYYY": the day that is proposed. A day in the past is that on which a charge was made. */
  date?: string;
  /** The day that the customer can't change. */
  dataPagamento?: string;
  comment?: string;
  description?: string;
  paymentOrigin?: PaymentOrigin;
  type?: OperationType;
  /** One of `COME_FROM`. */
  comeFrom?: string;
  safeMode?: boolean;
  refundOriginalID?: string;
  /** Of a flow that has Pix as one of its ways to pay. Runs when the customer gives up, with the last failure. */
  onFailPayment?(failure?: Error): void;
}

/** What "PixPaymentSummary" is opened with by who has asked for the amount on a screen of their own. */
export interface SummaryParameters extends PaymentParameters {
  /** "DD/MM/YYYY". Absent: today. */
  paymentDate?: string;
  refundMotivation?: string;
  /** Absent: the account in use. */
  selectedAccount?: Partial<Source>;
  /** With `idPIX` and `tokenPgr`, of a payment that the caller has consulted. */
  valorUsadoChequeEspecial?: Amount;
  pixRecurrent?: { frequency: RepetitionFrequency; amount?: number; finalDate?: string };
  /** Runs when the customer goes back to the caller's screen after a failure. */
  onPaymentFail?(): void;
}
