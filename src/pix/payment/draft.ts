import { DateUtil } from '@/core/date';
import type { Cents } from '@/core/text';
import type { Debits } from '@/credit';
import type { Discount } from '@/journeys/amounts/benefits';
import { type Repetition, repetitionOf } from '@/journeys/series/series';
import type { PaymentSource } from '@/journeys/source';
import { isAhead } from '@/journeys/source/bankDay';
import { methodOfKey } from '../shared/key';
import {
  AccountOrigin,
  COME_FROM,
  DATES,
  OPERATION_TYPE,
  type OperationType,
  PAYMENT_METHOD,
  PAYMENT_ORIGIN,
  type PaymentMethod,
  type PaymentOrigin,
  type QrCodeType,
  RequestType,
  TYPE_QRCODE,
} from '../shared/tables';
import type { ChargeOrigin } from './confirm/charge';
import type { Payee } from './payee/payee';

// The draft of a payment, used from the first screen to the receipt. Amounts are in cents, dates "DD/MM/YYYY".

/** Everything that a scanned or pasted code contains, except the recipient. */
export interface PixCode {
  /** The original text. The bank has to decode it again for each date. */
  text: string;
  /** The bank's token for the last decoding. */
  token?: string;
  type: QrCodeType;
  /** Absent if the code isn't a charge. */
  request?: RequestType;
  /** False if the code contains a fixed amount. */
  canChangeAmount: boolean;
  /** What the bank asks for on the chosen day. */
  price?: Cents;
  /** Without interest, discount and so on. */
  originalAmount?: Cents;
  /** The last day on which it can be paid. */
  lastDay?: string;
  /** If there is no last day, it can be scheduled up to this date. */
  dueDay?: string;
  /** For charges with a due date. These amounts depend on the day of the payment. */
  fine?: Cents;
  interest?: Cents;
  discount?: Cents;
  rebate?: Cents;
  /** Discounts for other days. */
  discounts?: Discount[];
  /** Details of the charge. */
  charge?: ChargeOrigin;
  /** Additional information in the charge, such as "Pedido" with "4711". */
  details?: { label: string; value: string }[];
}

/** In Pix, a savings account is the available balance with a variation. */
export type Source = PaymentSource<AccountOrigin>;

/** The bank pays the recipient immediately, and the customer repays it in instalments. */
export interface Instalments {
  /** The amount that the bank lends. The plan was calculated for it. */
  financed: Cents;
  count: number;
  amount: Cents;
  /** Interest rate per month, such as "2,45". */
  monthlyRate: string;
  /** Date of the first instalment. */
  firstDay: string;
  /** Needed for the contract. */
  creditLine?: number;
}

interface CardFinancing {
  /** The payment for which the card's cost was calculated. */
  financed: Cents;
  cardId: string;
  name: string;
  ending: string;
  monthlyRate: string;
  total: Cents;
}

export interface PixDraft {
  payee: Payee;
  origin: PaymentOrigin;
  operation: OperationType;
  amount: Cents;
  /** The part of the amount that the customer gets in cash. */
  withdrawal?: Cents;
  date: string;
  comment: string;
  code?: PixCode;
  /** Fixed by the screen that started the payment. The customer can't change these. */
  isAmountFixed?: boolean;
  isDateFixed?: boolean;

  source?: Source;
  instalments?: Instalments;
  debits?: Debits;
  /** The customer hasn't yet agreed to the general terms of the loan. */
  needsClauses?: boolean;
  card?: CardFinancing;
  /** The customer wants to repeat the payment, and will be asked how often. */
  repeats?: boolean;
  repetition?: Repetition;

  /** Reserved when the recipient was looked up. */
  endToEndId?: string;
  /** The bank has refused this payment before. */
  wasRefused?: boolean;
  /** The bank's latest check. `prepare` asks for a new one if the payment has changed since. */
  consult?: Consult;
  outcome?: Outcome;

  safeMode?: boolean;
  /** The journey that needs this payment, such as a received charge. */
  comeFrom?: string;
  /** For refunds: the end-to-end identifier of the original payment. */
  refundOf?: string;
  /** For refunds: data of the original payment, for the result. */
  refunded?: { amount: Cents; moment?: string; text?: string };
  /** Set by journeys that offer Pix as one of several ways to pay. They continue by themselves if the payment fails. */
  onFailPayment?(failure?: Error): void;
  /** Set by screens that opened the summary directly. The customer returns to them after an error. */
  onPaymentFail?(): void;
}

export interface Consult {
  /** What the bank has checked, as `termsOf` writes it. Missing if another area has asked for the check. */
  terms?: string;
  /** Has to be sent when the payment is carried out. */
  token?: string;
  /** Identifies the payment at the central bank, which never carries out the same identifier twice. */
  endToEndId: string;
  /** The part of the amount that uses the overdraft. */
  overdraft?: Cents;
}

export interface Outcome {
  endToEndId: string;
  /** A code in `PIX_ESTADO_PAGAMENTOS`. */
  state: number;
  /** The bank's message, with the state or instead of an answer. */
  bankText?: string;
  /** The server's time, if the answer contained it. */
  moment?: string;
  /** Only for payments in instalments. */
  creditReceipt?: { comprovante: string };
}

export const newPayment = (payee: Payee, origin: PaymentOrigin, today: string, more?: Partial<PixDraft>): PixDraft => ({
  payee,
  origin,
  operation: OPERATION_TYPE.PAYMENT,
  amount: 0,
  date: today,
  comment: '',
  ...more,
});

/** A payment that was prepared before midnight and confirmed after it counts as immediate. */
export const isScheduled = ({ date }: PixDraft) => isAhead(date);

/** If one of these members differs, it is a different payment for the bank. */
const decisive = [
  'payee',
  'operation',
  'refundOf',
  'amount',
  'withdrawal',
  'date',
  'comment',
  'source',
  'instalments',
  'card',
  'code',
  'repetition',
] as const;

/** Everything that the bank checks before the customer confirms, and then carries out as it was checked. */
export const termsOf = (draft: PixDraft) => JSON.stringify(decisive.map((name) => draft[name]));

type Choice =
  'amount' | 'withdrawal' | 'date' | 'comment' | 'source' | 'instalments' | 'card' | 'code' | 'repeats' | 'repetition';

/** Changes the draft, and removes what no longer fits. */
export function decide(draft: PixDraft, choices: Partial<Pick<PixDraft, Choice>>): PixDraft {
  const changed = withFittingCredit({ ...draft, ...choices });
  if (!changed.repeats) changed.repetition = undefined;
  // An identifier is only valid for one date.
  if (changed.date !== draft.date) changed.endToEndId = undefined;
  // A series ends later if it begins later.
  const { date, repetition } = changed;
  if (date !== draft.date && repetition?.count) changed.repetition = repetitionOf(date, repetition.frequency, repetition.count);
  return changed;
}

const noCredit = { instalments: undefined, debits: undefined, card: undefined };

/**
 * Loans are offered for one amount and for today. If the amount changes a new offer is needed, and for another date the customer
 * has to pay with their own money.
 */
export function withFittingCredit(draft: PixDraft): PixDraft {
  if (isPaidBy(draft, AccountOrigin.AVAILABLE)) return { ...draft, ...noCredit };
  if (isScheduled(draft)) return { ...draft, ...noCredit, source: undefined };
  const ifFitting = <Offer extends { financed: Cents }>(offer?: Offer) => (offer?.financed === draft.amount ? offer : undefined);
  // Remove the data of the other kind of loan, because the bank must not receive both.
  if (isPaidBy(draft, AccountOrigin.CREDIT_CARD)) return { ...draft, ...noCredit, card: ifFitting(draft.card) };
  return { ...draft, instalments: ifFitting(draft.instalments), card: undefined };
}

export const canChangeAmount = ({ code, isAmountFixed }: PixDraft) => !isAmountFixed && code?.canChangeAmount !== false;

const NO_LAST_DAY = '31/12/2099';

/** The last date for which the payment can be scheduled. */
export const getMaximumPaymentDate = ({ code }: PixDraft) => code?.lastDay ?? code?.dueDay ?? NO_LAST_DAY;

export const isTooLate = ({ code, date }: PixDraft) => Boolean(code?.lastDay && DateUtil.isAfter(date, code.lastDay, DATES.DATE));

/** Not possible for cash, or for charges that have to be paid now. */
export const canBeScheduled = ({ code, operation, isDateFixed }: PixDraft) =>
  !isDateFixed && operation === OPERATION_TYPE.PAYMENT && (code?.request !== RequestType.IMMEDIATE || code.lastDay !== undefined);

/** For the bank, favourites always count as account data, even those that are paid by key. */
export const isManualBankInfo = ({ payee, origin }: Pick<PixDraft, 'payee' | 'origin'>) =>
  payee.account !== undefined || origin === PAYMENT_ORIGIN.FAVORITES;

/** How the recipient was identified, for the instalment services. */
export function getPaymentType(draft: PixDraft): PaymentMethod {
  const { payee, code } = draft;
  if (isManualBankInfo(draft)) return PAYMENT_METHOD.MANUAL;
  if (code) return code.type === TYPE_QRCODE.DYNAMIC ? PAYMENT_METHOD.QR_DYNAMIC : PAYMENT_METHOD.QR_STATIC;
  return methodOfKey(payee.key);
}

/** The text for customers who haven't entered an amount yet. */
export const amountProblem = (amount: Cents) => (amount > 0 ? undefined : 'O valor do pagamento deve ser maior que R$ 0,00');

/** Validates the payment before the bank is asked. Returns a text for the customer. */
export function problemOf({ amount, source }: PixDraft): string | undefined {
  return amountProblem(amount) ?? (source?.name ? undefined : 'Nenhuma conta selecionada');
}

export const answersDependant = ({ comeFrom }: PixDraft) => comeFrom === COME_FROM.REQUEST_MONEY_DEPENDENT;

export const isPaidBy = ({ source }: PixDraft, kind: AccountOrigin) => (source?.kind ?? AccountOrigin.AVAILABLE) === kind;
