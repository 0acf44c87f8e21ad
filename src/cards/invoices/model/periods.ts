import { DateUtil } from '@/core/date';
import { isYes } from '@/core/text';
import { periodOf } from '@/journeys/periods/periods';
import { type Bill, type BillPeriod, InvoiceSituation, isCarriedOn, isClosed, isSettled } from './invoice';
import type { InvoiceList, InvoiceMonth } from './operations';

/** One invoice in the carousel. */
export interface InvoicePeriod {
  /** "YYYYMM" */
  anoMes: string;
  isSelected: boolean;
  fatura: Bill;
}

type Period = BillPeriod | (Omit<BillPeriod, 'faturas'> & { faturas: Bill });

const billsOf = ({ faturas = [] }: Period) => [faturas].flat();

/**
 * Oldest first. When the invoices of a single account are passed in, `faturas` is one invoice instead of a list. The bank marks one
 * month for all cards. If there is nothing to pay for this one in it, its next unpaid invoice is selected.
 */
export function periodsOfAccount(periods: Period[], account?: number): InvoicePeriod[] {
  const [marked] = periods
    .filter(({ selected }) => isYes(selected))
    .map(({ anoMes }) => anoMes)
    .sort();
  return periods
    .flatMap((period): InvoicePeriod[] => {
      const fatura = billsOf(period).find(({ numeroContaCartao }) => account === undefined || numeroContaCartao === account);
      if (!fatura) return [];
      const { anoMes } = period;
      return [{ anoMes, isSelected: anoMes >= marked && isToBePaid(fatura), fatura }];
    })
    .sort((one, other) => Number(one.anoMes) - Number(other.anoMes));
}

const anoMesOf = ({ mes, ano }: Pick<InvoiceMonth, 'mes' | 'ano'>) => `${ano}${String(mes).padStart(2, '0')}`;
const { PAID, TOTAL_PAYMENT } = InvoiceSituation;

/** Nothing can be paid any more if an invoice has closed and its rest is already part of the next one. */
const isToBePaid = (bill: Bill) =>
  bill.codigoEstadoFatura !== PAID &&
  bill.codigoEstadoFatura !== TOTAL_PAYMENT &&
  !isCarriedOn(bill) &&
  !(isClosed(bill) && isSettled(bill));

/** The newer list doesn't mark a month, so the first unpaid invoice is selected. */
export const periodsOfMonths = (months: InvoiceMonth[], account: number): InvoicePeriod[] =>
  periodsOfAccount(
    months.map((month) => ({ anoMes: anoMesOf(month), faturas: month.faturasMes })),
    account,
  ).map((period) => ({ ...period, isSelected: isToBePaid(period.fatura) }));

/** Finds the invoice with this due date, otherwise the first marked one, otherwise the last. */
export function selectedIndex(periods: InvoicePeriod[], due?: string): number {
  const wanted = periods.findIndex(({ fatura }) => fatura.dataVencimentoFatura === due);
  const marked = periods.findIndex(({ isSelected }) => isSelected);
  return [wanted, marked].find((index) => index >= 0) ?? periods.length - 1;
}

export const monthOfPeriod = (anoMes: string) => periodOf(`${anoMes.slice(0, 4)}-${anoMes.slice(4)}`);

export const formatMonthWithYear = (mes: number, ano: number) => DateUtil.getMonthWithYear(new Date(ano, mes - 1));

export const hasPaymentIndicator = (bill: Bill, indicators: InvoiceList['invoicePaymentIndicators']) =>
  Boolean(
    indicators?.find(
      ({ invoiceDate, numeroContaCartao = bill.numeroContaCartao }) =>
        invoiceDate === bill.dataVencimentoFatura && numeroContaCartao === bill.numeroContaCartao,
    )?.invoicePaymentIndicator,
  );
