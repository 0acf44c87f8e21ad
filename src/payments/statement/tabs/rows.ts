import { type AccountEntry, dayOfMonth } from '../record/entry';
import type { Ordering } from '../record/order';
import type { Statement } from '../record/statement';

interface View {
  ordering: Ordering;
  /** Hides entries before this day of the month. */
  fromDay?: number;
  /** Shows scheduled entries first instead of last. */
  showsFuture?: boolean;
}

/** The rows of the older version. The starting balance is always included. */
export function rowsOf({ entries, opening, future }: Statement, { ordering, fromDay = 1, showsFuture }: View): AccountEntry[] {
  const kept = fromDay > 1 ? entries.filter(({ day }) => dayOfMonth(day) >= fromDay) : entries;
  const past = opening && entries.length > 0 ? [opening].concat(kept) : [...kept];
  if (ordering !== 'default') past.reverse();
  return showsFuture ? (future as AccountEntry[]).concat(past) : past.concat(future);
}

/** All days from the first of the month to the date of the balance. */
export function preparePickerData(balance?: AccountEntry): { value: string; label: string }[] {
  if (!balance) return [];
  return Array.from({ length: dayOfMonth(balance.day) }, (_, place) => {
    const label = String(place + 1);
    return { label, value: label.padStart(2, '0') + balance.day.slice(2) };
  });
}
