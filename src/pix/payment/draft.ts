import { DateUtil } from '@/core/date';
import type { Debits } from '@/credit';
import type { Discount } from '@/journeys/amounts/benefits';
import type { Repetition } from '@/journeys/series/series';
import type { PaymentSource } from '@/journeys/source';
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

// One record from the first screen to the receipt. Amounts are whole cents, days "DD/MM/YYYY".

/** What a scanned or copied code says besides the payee. */
export interface PixCode {
  /** As it was scanned. The bank reads it anew for another day. */
  text: string;
  /** The bank's token of its last reading. */
  token?: string;
  type: QrCodeType;
  /** Absent: no charge, only somebody's code. */
  request?: RequestType;
  /** False: the code fixes the amount. */
  canChangeAmount: boolean;
  /** Before interest, discount and the like. */
  originalAmount?: number;
  /** The last day of payment. */
  lastDay?: string;
  /** Without a last day, it can be scheduled up to this one. */
  dueDay?: string;
  /** Of a charge with a due date, for the day of the payment. */
  fine?: number;
  interest?: number;
  discount?: number;
  rebate?: number;
  /** What it would take off on other days. */
  discounts?: Discount[];
  /** Whose charge it is. */
  charge?: ChargeOrigin;
  /** Whatever else the charge says: "Pedido" "4711". */
  details?: { label: string; value: string }[];
}

/** To Pix a savings account is an available balance with a variation. */
export type Source = PaymentSource<AccountOrigin>;

/** The bank pays the payee at once, and the customer pays the bank back. */
export interface Instalments {
  count: number;
  amount: number;
  /** "2,45" % a month. */
  monthlyRate: string;
  /** The day of the first one. */
  firstDay: string;
  /** What the contract needs. */
  creditLine?: number;
}

interface CardFinancing {
  cardId: string;
  name: string;
  ending: string;
  monthlyRate: string;
  total: number;
}

export interface PixDraft {
  payee: Payee;
  origin: PaymentOrigin;
  operation: OperationType;
  amount: number;
  /** The part of it that the customer gets back in cash. */
  withdrawal?: number;
  date: string;
  comment: string;
  code?: PixCode;
  /** What whoever opened the payment has settled: the customer only reads it. */
  isAmountFixed?: boolean;
  isDateFixed?: boolean;

  source?: Source;
  instalments?: Instalments;
  debits?: Debits;
  /** The general clauses of the credit are still to be agreed to. */
  needsClauses?: boolean;
  card?: CardFinancing;
  /** The customer wants to say how often, before the payment is confirmed. */
  repeats?: boolean;
  repetition?: Repetition;

  /** Reserved by who has found the payee. */
  endToEndId?: string;
  /** What the bank has said of exactly this payment. Any change of it needs another word. */
  consult?: Consult;
  /** How it ended. */
  outcome?: Outcome;

  safeMode?: boolean;
  /** The flow that the payment answers, such as a charge that the customer received. */
  comeFrom?: string;
  /** The end-to-end identifier of the payment that this one gives back. */
  refundOf?: string;
  /** Of a flow that opened Pix as one of several ways to pay: it goes on by itself when the payment fails. */
  onFailPayment?(failure?: Error): void;
  /** Of a screen of its own that led to the summary: the customer comes back to it after a failure. */
  onPaymentFail?(): void;
}

export interface Consult {
  /** Stands for the payment when it is carried out. */
  token?: string;
  /** Names the payment for good, at the central bank too: it can never be carried out twice. */
  endToEndId: string;
  /** The part of the amount that the overdraft gives. */
  overdraft?: number;
  /** The bank carries it out without the password. */
  needsNoPassword?: boolean;
  /** The payment that a refund gives back. */
  refunded?: { amount: number; moment?: string; text?: string };
}

export interface Outcome {
  endToEndId: string;
  /** A code of `PIX_ESTADO_PAGAMENTOS`. */
  state: number;
  /** What the bank said with that state, or in place of an answer. */
  bankText?: string;
  /** The server's moment, where it told one. */
  moment?: string;
  /** Of an instalment contract. */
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

/** What was begun yesterday and is confirmed after midnight leaves at once. */
export const isScheduled = ({ date }: PixDraft, today: string) => DateUtil.isAfter(date, today, DATES.DATE);

/** Two records that differ here are two payments for the bank. */
const decisive = ['amount', 'withdrawal', 'date', 'comment', 'source', 'instalments', 'card', 'code', 'repetition'] as const;

/** What the customer decides makes another payment of it: what the bank has said of the former one no longer holds. */
export function decide(draft: PixDraft, choices: Partial<Pick<PixDraft, (typeof decisive)[number] | 'repeats'>>): PixDraft {
  const changed = withFittingCredit(draft, { ...draft, ...choices });
  if (!changed.repeats) changed.repetition = undefined;
  // An identifier is reserved for one day.
  if (changed.date !== draft.date) changed.endToEndId = undefined;
  const isSame = decisive.every((name) => JSON.stringify(changed[name]) === JSON.stringify(draft[name]));
  return isSame ? changed : { ...changed, consult: undefined };
}

const noCredit = { instalments: undefined, debits: undefined, card: undefined };

/** Credit is offered for one amount and for today: another amount needs another offer, another day the customer's own money. */
function withFittingCredit(before: PixDraft, after: PixDraft): PixDraft {
  if (isPaidBy(after, AccountOrigin.AVAILABLE)) return { ...after, ...noCredit };
  if (after.date !== before.date) return { ...after, ...noCredit, source: undefined };
  const stillHolds = <T>(was: T, is: T) => (after.amount === before.amount || is !== was ? is : undefined);
  // Only one credit pays: the bank must not read of instalments in a payment by card.
  if (isPaidBy(after, AccountOrigin.CREDIT_CARD)) return { ...after, ...noCredit, card: stillHolds(before.card, after.card) };
  return { ...after, instalments: stillHolds(before.instalments, after.instalments), card: undefined };
}

export const canChangeAmount = ({ code, isAmountFixed }: PixDraft) => !isAmountFixed && code?.canChangeAmount !== false;

const NO_LAST_DAY = '31/12/2099';

/** The latest day that the payment can be scheduled for. */
export const getMaximumPaymentDate = ({ code }: PixDraft) => code?.lastDay ?? code?.dueDay ?? NO_LAST_DAY;

export const isTooLate = ({ code, date }: PixDraft) => Boolean(code?.lastDay && DateUtil.isAfter(date, code.lastDay, DATES.DATE));

/** Cash is handed out today, and a charge that is payable now doesn't wait. */
export const canBeScheduled = ({ code, operation, isDateFixed }: PixDraft) =>
  !isDateFixed && operation === OPERATION_TYPE.PAYMENT && (code?.request !== RequestType.IMMEDIATE || code.lastDay !== undefined);

/** To the bank a favourite is account data that it keeps, also one that is paid by its key. */
export const isManualBankInfo = ({ payee, origin }: Pick<PixDraft, 'payee' | 'origin'>) =>
  payee.account !== undefined || origin === PAYMENT_ORIGIN.FAVORITES;

/** Tells the instalment services how the payee was named. */
export function getPaymentType(draft: PixDraft): PaymentMethod {
  const { payee, code } = draft;
  if (isManualBankInfo(draft)) return PAYMENT_METHOD.MANUAL;
  if (code) return code.type === TYPE_QRCODE.DYNAMIC ? PAYMENT_METHOD.QR_DYNAMIC : PAYMENT_METHOD.QR_STATIC;
  return methodOfKey(payee.key);
}

/** What is wrong with it before the bank is asked, in the customer's words. */
export function problemOf({ amount, source }: PixDraft): string | undefined {
  if (!(amount > 0)) return 'O valor do pagamento deve ser maior que R$ 0,00';
  if (!source?.name) return 'Nenhuma conta selecionada';
  return undefined;
}

export const answersDependant = ({ comeFrom }: PixDraft) => comeFrom === COME_FROM.REQUEST_MONEY_DEPENDENT;

export const isPaidBy = ({ source }: PixDraft, kind: AccountOrigin) => (source?.kind ?? AccountOrigin.AVAILABLE) === kind;
