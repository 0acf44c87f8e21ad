import { DateUtil } from '@/core/date';
import { type Cents, Money } from '@/core/text';
import { bankDay } from '@/journeys/source';
import { DATE_FORMAT_WITH_DOTS, DAY, daysAfter } from './days';

/** A payment, with what the recipient gets of it. */
export interface Credited {
  valorPagamento?: number;
  /** What is left after the bank's fee and refunds. Absent if that's the whole payment. */
  valorRepasse?: number;
  /** When the money is transferred to the recipient, "DD.MM.YYYY". Sales by card arrive a month later. */
  dataPrevistoRepasse?: string;
}

const sumOf = (list: Credited[]): Cents =>
  Money.sum(list.map(({ valorPagamento = Number.NaN, valorRepasse = valorPagamento }) => Money.cents(valorRepasse)));

/** What counts in the totals, if fees and refunds have made it less than what was paid. */
export function netOf({ valorPagamento, valorRepasse = valorPagamento }: Credited): Cents | undefined {
  return valorRepasse === undefined || valorRepasse === valorPagamento ? undefined : Money.cents(valorRepasse);
}

/** What has arrived, and what will arrive later. */
export function totalsOf(list: Credited[]) {
  const today = DateUtil.formatDate(bankDay(), DAY, DATE_FORMAT_WITH_DOTS);
  const isComing = ({ dataPrevistoRepasse }: Credited) => daysAfter(today, dataPrevistoRepasse) !== undefined;
  return { received: sumOf(list.filter((each) => !isComing(each))), coming: sumOf(list.filter(isComing)) };
}
