import { type Cents, Money } from '@/core/text';
import { defineFlow } from '@/journeys/flow/flow';
import type { Movement } from '@/journeys/movement/movement';
import { CURRENT_ACCOUNT } from '@/journeys/source/source';
import { type Bill, type BillSummary, centsOf, isLate, totalsOf } from '../model';
import type { TextReceipt } from './operations';

export interface Payable {
  bill: Bill;
  summary: BillSummary;
  /** The customer comes from the newer invoice screen, which uses the newer payment request. */
  isNewer?: boolean;
  /** A payment is already being processed. */
  isUnderWay?: boolean;
}

/** The bank's answer to a payment. The older request returns the indicator, the newer one a receipt. */
export interface Debited {
  tipoPagamento?: string;
  receipt?: TextReceipt;
}

export interface Debit extends Payable, Debited {
  amount: Cents;
  /** "DD/MM/YYYY" */
  day: string;
}

/** "Kovara Ouro VISA, fatura de 10/06" */
export const nameInvoice = (card: string, due: string) => `${card}, fatura de ${due.slice(0, 5)}`;

export const invoicePaymentOf = ({ bill, amount, day }: Debit): Movement => ({
  does: 'pay',
  amount,
  payee: nameInvoice(bill.nomeModalidade, bill.dataVencimentoFatura),
  day,
  source: CURRENT_ACCOUNT,
});

const older = ({ isNewer }: Debit) => !isNewer;
const newer = ({ isNewer = false }: Debit) => isNewer;

export const debitFlow = defineFlow<Debit>({
  steps: [
    { name: 'BillPayment', applies: older },
    { name: 'BillPaymentConfirmation', applies: older },
    { name: 'AccountDebit', applies: newer },
    { name: 'AccountDebitConfirmation', applies: newer },
  ],
});

/** What is left to pay of the invoice and of its minimum payment after the scheduled payments. */
export const openTotals = (summary: BillSummary) => totalsOf({ ...summary, valorPagamentoFatura: Money.reais(covered(summary)) });

/** Paid and scheduled amounts. */
export const covered = (summary: BillSummary) =>
  Money.sum([centsOf(summary.valorPagamentoFatura), centsOf(summary.valorPagamentoAgendado)]);

/** More than what is left to pay, for example to free the card's limit. Whether that is possible is up to the bank. */
export const isAboveTotal = (amount: Cents, summary: BillSummary) => amount > openTotals(summary).totalBalance;

/** In the order in which the customer has to confirm them. */
export const warningsOf = (debit: Debit): ('aboveTotal' | 'belowMinimum' | 'late')[] => [
  ...(isAboveTotal(debit.amount, debit.summary) ? (['aboveTotal'] as const) : []),
  ...(debit.amount < openTotals(debit.summary).totalMinValue ? (['belowMinimum'] as const) : []),
  ...(isLate(debit.day, debit.bill.dataVencimentoFatura) ? (['late'] as const) : []),
];

export function readReceiptIdentifiers({ text = [] }: TextReceipt) {
  const lines = text.flatMap((line) => line?.texto?.replace(/\s+/g, ' ') || []);
  const after = (marker: string) => (lines.find((line) => line.includes(marker)) ?? '').replace(marker, '').trim();
  const digits = lines.find((line) => /^[\d ]+$/.test(line)) ?? '';
  return { name: after('CLIENTE:'), authNumber: after('NR.AUTENTICACAO'), protocolNumber: digits.split(' ')[0] };
}
