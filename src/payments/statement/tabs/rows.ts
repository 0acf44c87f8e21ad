import { dayOfMonth, type Entry } from '../record/entry';
import type { Ordering } from '../record/order';
import type { Statement } from '../record/statement';

interface View {
  ordering: Ordering;
  /** A day of the month. Earlier entries are left out. */
  fromDay?: number;
  /** What is scheduled comes first, not last. */
  showsFuture?: boolean;
}

/** The rows of the older statement. The balance brought forward stays, whichever day is chosen. */
export function rowsOf({ entries, opening, future }: Statement, { ordering, fromDay = 1, showsFuture }: View): Entry[] {
  const kept = fromDay > 1 ? entries.filter(({ day }) => dayOfMonth(day) >= fromDay) : entries;
  const past = opening && entries.length > 0 ? [opening].concat(kept) : [...kept];
  if (ordering !== 'default') past.reverse();
  return showsFuture ? (future as Entry[]).concat(past) : past.concat(future);
}

/** The days from the first of the month to that of the period's balance. */
export function preparePickerData(balance?: Entry): { value: string; label: string }[] {
  if (!balance) return [];
  return Array.from({ length: dayOfMonth(balance.day) }, (_, place) => {
    const label = String(place + 1);
    return { label, value: label.padStart(2, '0') + balance.day.slice(2) };
  });
}
