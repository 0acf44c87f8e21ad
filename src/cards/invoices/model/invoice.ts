import { DateUtil } from '@/core/date';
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

/** In reais. Each may come with a minus, which no screen shows. */
interface BillAmounts {
  valorSaldoFaturaContaCartao?: number;
  valorPagamentoFatura?: number;
  valorPagamentoMinimoFatura?: number;
}

/** One invoice of one card account. */
export interface Bill extends BillAmounts {
  numeroContaCartao: number;
  numeroSequencialFaturaContaCartao: number;
  /** The card's name, with its brand in it. */
  nomeModalidade: string;
  codigoModalidadeCartao?: number;
  numeroSequencialTitularidadePortador?: number;
  /** "1" to "4": the brand's place in a list. */
  marcaBandeira?: string;
  codigoEstadoFatura: string;
  /** "DD/MM/YYYY" */
  dataVencimentoFatura: string;
}

export interface BillSummary extends BillAmounts {
  /** Here "1" says that it is debited automatically. */
  indicadorDebitoContaCorrente?: string;
  valorSaldoAnteriorFatura?: number;
  /** What is going to be debited on a later day. */
  valorPagamentoAgendado?: number;
  dataVencimentoFatura: string;
}

export interface BillPeriod<B = Bill> {
  /** "YYYYMM" */
  anoMes?: string;
  /** "S" of the period to show first. */
  selected?: string;
  faturas?: B[];
}

/** How requests name an invoice. */
export type BillKey = Pick<Bill, 'numeroContaCartao' | 'numeroSequencialFaturaContaCartao'>;
export const keyOfBill = ({ numeroContaCartao, numeroSequencialFaturaContaCartao }: BillKey): BillKey => ({
  numeroContaCartao,
  numeroSequencialFaturaContaCartao,
});

/** Whole cents, without a sign. */
export const centsOf = (reais = 0) => Math.abs(Money.cents(reais));

/** In cents: what is left of the invoice, and of its minimum payment. */
export function totalsOf(amounts: BillAmounts) {
  const lessPaid = (reais?: number) => Math.max(0, centsOf(reais) - centsOf(amounts.valorPagamentoFatura));
  return {
    totalBalance: lessPaid(amounts.valorSaldoFaturaContaCartao),
    totalMinValue: lessPaid(amounts.valorPagamentoMinimoFatura),
  };
}

const { OPEN, FUTURE, PROCESS, PAID, TOTAL_PAYMENT } = InvoiceSituation;
const isIn = ({ codigoEstadoFatura }: Bill, ...states: string[]) => states.includes(codigoEstadoFatura);

/** Nothing more comes onto it. */
export const isClosed = (bill: Bill) => !isIn(bill, OPEN, FUTURE);

/** The open invoice can be paid ahead, to free the limit. */
export const showPayButton = (bill: Bill, summary: BillAmounts) =>
  !isIn(bill, FUTURE, PROCESS, PAID, TOTAL_PAYMENT) && totalsOf(summary).totalBalance > 0;

/** Whether a "DD/MM/YYYY" comes after another; dots between the numbers do too. */
export const isAfter = (day: string, other: string) => sortableDay(day) > sortableDay(other);
export const sortableDay = (day: string) => day.split(/\D/).reverse().join('');

/** "Vence dia 10/05", and from the next day on "Venceu em 10/05". */
export function formatDate(due: string, now = KovUser.serverNow()): string {
  const isPast = isAfter(DateUtil.format(now, 'DD/MM/YYYY'), due);
  return `${isPast ? 'Venceu em' : 'Vence dia'} ${due.slice(0, 5).replace('.', '/')}`;
}
