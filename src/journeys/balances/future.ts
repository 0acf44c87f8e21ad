import { DateUtil } from '@/core/date';
import { type Cents, Money } from '@/core/text';
import type { FutureEntry } from './types';

const CREDIT_INDICATOR = 'C';

/** How much the scheduled entries change the balance up to and including that day, in cents. Throws if an entry can't be read. */
export const futureBalance = (entries: FutureEntry[], until: Date): Cents<string> =>
  Money.sum(
    entries
      .map(readFutureEntry)
      .filter(({ day }) => day <= until)
      .map(({ amount }) => amount),
  );

/** The amount is in cents, and negative for debits. */
export function readFutureEntry({ data, valor, indicadorDC }: FutureEntry) {
  const day = DateUtil.convertToDateObject(data, 'DD/MM/YYYY');
  if (Number.isNaN(day.getTime()) || !/\d/.test(valor)) throw new Error(`No future entry: ${data}, ${valor}`);
  const amount: Cents<string> = Money.cents(valor);
  return { day, amount: indicadorDC.toUpperCase() === CREDIT_INDICATOR ? amount : Money.minus(0, amount) };
}
