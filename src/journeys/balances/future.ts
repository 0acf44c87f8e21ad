import { DateUtil } from '@/core/date';
import { Money } from '@/core/text';
import type { FutureEntry } from './types';

const CREDIT_INDICATOR = 'C';

/** What the scheduled entries add to the balance until the end of that day, in cents. Fails on one that can't be read. */
export const futureBalance = (entries: FutureEntry[], until: Date): number =>
  entries
    .map(readFutureEntry)
    .filter(({ day }) => day <= until)
    .reduce((total, { amount }) => total + amount, 0);

/** Its amount is in cents, and below zero for a debit. */
export function readFutureEntry({ data, valor, indicadorDC }: FutureEntry) {
  const day = DateUtil.convertToDateObject(data, 'DD/MM/YYYY');
  if (Number.isNaN(day.getTime()) || !/\d/.test(valor)) throw new Error(`No future entry: ${data}, ${valor}`);
  const amount = Money.cents(valor);
  return { day, amount: indicadorDC.toUpperCase() === CREDIT_INDICATOR ? amount : -amount };
}
