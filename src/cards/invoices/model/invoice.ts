import { DateUtil, daysBetween, daysLate, onBankingDay } from '@/core/date';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';

/** The values of `codigoEstadoFatura`. */
export const InvoiceSituation = {
  OPEN: 'ABERTA',
  PAID: 'PAGA',
  FUTURE: 'FUTURA',
  PARTIAL_PAYMENT: 'PGTO PARCIAL',
  OVERDUE: 'VENCIDA',
  CLOSED: 'FECHADA',
  PROCESS: 'PGTO EM PROC',
  MINIMUM_PAYMENT: 'PGTO ABAIXO MIN',
  TOTAL_PAYMENT: 'PGTO TOTAL',
} as const;

/** In reais. Some come with a minus sign, which the screens don't show. */
export interface BillAmounts {
  valorSaldoFaturaContaCartao?: number;
  valorPagamentoFatura?: number;
  valorPagamentoMinimoFatura?: number;
}

/** One invoice of a card account. */
export interface Bill extends BillAmounts {
  numeroContaCartao: number;
  numeroSequencialFaturaContaCartao: number;
  /** The card's name, which contains the brand. */
  nomeModalidade: string;
  numeroSequencialTitularidadePortador: number;
  /** "1" to "4", for sorting by brand. */
  marcaBandeira?: string;
  codigoEstadoFatura: string;
  /** "DD/MM/YYYY" */
  dataVencimentoFatura: string;
  /** Set by `markFollowed`: a later invoice of the card has closed too, and contains whatever wasn't paid of this one. */
  isFollowed?: boolean;
  /** Set by `markFollowed`: an earlier invoice of the card wasn't paid in full, so this one may charge for that. */
  followsUnpaid?: boolean;
}

export interface BillSummary extends BillAmounts {
  /** "1" if the invoice is debited automatically. Other answers use "S", so it is read with `isYes`. */
  indicadorDebitoContaCorrente: string;
  valorSaldoAnteriorFatura: number;
  /** The total of the scheduled payments. */
  valorPagamentoAgendado?: number;
  dataVencimentoFatura?: string;
}

export interface BillPeriod {
  /** "YYYYMM" */
  anoMes: string;
  /** "S" for the invoice to show first. */
  selected?: string;
  faturas?: Bill[];
}

/** By this the app finds a payment of the invoice that waits for a signature. */
export const aboutBill = ({ numeroContaCartao, numeroSequencialFaturaContaCartao }: BillKey) =>
  `${numeroContaCartao}-${numeroSequencialFaturaContaCartao}`;

/** Identifies an invoice in requests. */
export type BillKey = Pick<Bill, 'numeroContaCartao' | 'numeroSequencialFaturaContaCartao'>;
export const keyOfBill = ({ numeroContaCartao, numeroSequencialFaturaContaCartao }: BillKey): BillKey => ({
  numeroContaCartao,
  numeroSequencialFaturaContaCartao,
});

/** Converts to cents and drops the sign. */
export const centsOf = (reais = 0) => Money.abs(Money.cents(reais));

/** What is left to pay of the invoice and of its minimum payment, in cents. */
export function totalsOf(amounts: BillAmounts) {
  const lessPaid = (reais?: number) => Money.max(0, Money.minus(centsOf(reais), centsOf(amounts.valorPagamentoFatura)));
  return {
    totalBalance: lessPaid(amounts.valorSaldoFaturaContaCartao),
    totalMinValue: lessPaid(amounts.valorPagamentoMinimoFatura),
  };
}

/** Whether the bank says that nothing is left to pay. A missing balance doesn't say so. */
export const isSettled = (amounts: BillAmounts) =>
  amounts.valorSaldoFaturaContaCartao !== undefined && totalsOf(amounts).totalBalance === 0;

const { OPEN, FUTURE, PROCESS, PAID, TOTAL_PAYMENT, OVERDUE, MINIMUM_PAYMENT, PARTIAL_PAYMENT } = InvoiceSituation;
const isIn = ({ codigoEstadoFatura }: Pick<Bill, 'codigoEstadoFatura'>, ...states: string[]) =>
  states.includes(codigoEstadoFatura);

/** No more purchases are added to a closed invoice. */
export const isClosed = (bill: Bill) => !isIn(bill, OPEN, FUTURE);

/** Open invoices can be paid early, which frees the limit. */
export const showPayButton = (bill: Bill, summary: BillAmounts) =>
  !isIn(bill, FUTURE, PROCESS, PAID, TOTAL_PAYMENT) && !isCarriedOn(bill) && totalsOf(summary).totalBalance > 0;

/** A closed invoice that wasn't paid in full, although nothing is left to pay of it: the rest is part of the next one. */
export const isCarriedOn = (bill: Pick<Bill, 'codigoEstadoFatura' | 'isFollowed'> & BillAmounts) =>
  isIn(bill, OVERDUE, MINIMUM_PAYMENT, PARTIAL_PAYMENT) && (bill.isFollowed || isSettled(bill));

/** The bank may still send the unpaid amount with each earlier invoice. Nobody should pay it there again. */
export function markFollowed(bills: Bill[]): void {
  const isLater = (other: Bill, bill: Bill) =>
    other.numeroContaCartao === bill.numeroContaCartao && DateUtil.isAfter(other.dataVencimentoFatura, bill.dataVencimentoFatura);
  for (const bill of bills) bill.isFollowed = bills.some((other) => isClosed(other) && isLater(other, bill));
  for (const bill of bills) bill.followsUnpaid = bills.some((other) => isCarriedOn(other) && isLater(bill, other));
}

/** Whether paying on this day costs interest. */
export const isLate = (day: string, due: string) => daysLate(DateUtil.newDate(due), DateUtil.newDate(day)) > 0;

/** The last day for paying an invoice on time, once its own date has passed: `due` itself may be a day without banks. */
export function lastChance(due: string, now: Date): Date | undefined {
  const day = DateUtil.newDate(due);
  return daysBetween(day, now) > 0 && daysLate(day, now) === 0 ? onBankingDay(day) : undefined;
}

/** "Vence dia 10/05", and after that "Venceu em 10/05", or "Pague até 11/05" as long as that is on time. */
export function formatDate(due: string, now = KovUser.serverNow()): string {
  const last = lastChance(due, now);
  if (last) return `Pague até ${DateUtil.format(last, 'DD/MM')}`;
  const isPast = daysLate(DateUtil.newDate(due), now) > 0;
  return `${isPast ? 'Venceu em' : 'Vence dia'} ${due.slice(0, 5).replace('.', '/')}`;
}
