import { type Cents, Money } from '@/core/text';
import type { CardSection } from '@/journeys/lists/SectionCards';
import { type Bill, centsOf, InvoiceSituation, isCarriedOn } from '../model';
import type { InvoiceMonth } from '../model/operations';
import { formatMonthWithYear } from '../model/periods';

const { FUTURE } = InvoiceSituation;

export interface MonthSection extends CardSection<Bill> {
  title: string;
  value: Cents;
}

export const totalOf = (bills: Bill[]) => Money.sum(bills.map((bill) => centsOf(bill.valorSaldoFaturaContaCartao)));

/** Leaves out months and invoices without an amount, unless that is now part of the next invoice. */
export const buildMonthSections = (months: InvoiceMonth[]): MonthSection[] =>
  months
    .map(({ mes, ano, faturasMes = [] }) => ({
      key: `${ano} ${mes}`,
      title: formatMonthWithYear(mes, ano),
      value: totalOf(faturasMes),
      data: faturasMes.filter((bill) => bill.valorSaldoFaturaContaCartao || isCarriedOn(bill)),
    }))
    .filter(({ data }) => data.length > 0);

/** Splits an account's months into those up to the open invoice, and the future ones that only have instalments. */
export function splitMonths(months: InvoiceMonth[], account: number) {
  const kept = (isFuture: boolean) =>
    months.map((month) => ({
      ...month,
      faturasMes: month.faturasMes?.filter(
        (bill) => bill.numeroContaCartao === account && (bill.codigoEstadoFatura === FUTURE) === isFuture,
      ),
    }));
  const futureInvoices = kept(true).filter(({ faturasMes }) => faturasMes?.length);
  return { past: kept(false), futureInvoices: futureInvoices.sort((one, other) => one.ano - other.ano || one.mes - other.mes) };
}
