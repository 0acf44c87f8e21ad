import { DateUtil } from '@/core/date';
import { type Cents, Money } from '@/core/text';
import type { FutureEntry } from './types';

const CREDIT_INDICATOR = 'C';
/** The bank's value for scheduled entries without a date. */
export const EMPTY_FUTURE_STATEMENT_DATE = '00/00/0000';

/**
 * How much the scheduled entries change the balance up to and including that day, in cents. Those without a date don't count yet.
 * Throws if an entry can't be read.
 */
export const futureBalance = (entries: FutureEntry[], until: Date): Cents<string> =>
  Money.sum(
    entries
      .map(readFutureEntry)
      .filter(({ day }) => day && day <= until)
      .map(({ amount }) => amount),
  );

/** The amount is in cents, and negative for debits. The day is undefined if the entry has no date. */
export function readFutureEntry({ data, valor, indicadorDC }: FutureEntry) {
  const day = data === EMPTY_FUTURE_STATEMENT_DATE ? undefined : DateUtil.newDate(data);
  if (Number.isNaN(day?.getTime()) || !/\d/.test(valor)) throw new Error(`No future entry: ${data}, ${valor}`);
  const amount: Cents<string> = Money.cents(valor);
  return { day, amount: indicadorDC.toUpperCase() === CREDIT_INDICATOR ? amount : Money.minus(0, amount) };
}
