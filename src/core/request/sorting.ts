import { DateUtil } from '@/core/date';

/** Sorts a list by a number, such as that of an instalment, for lists that the bank may send in any order. */
export function sortedBy<T>(list: T[], by: keyof T): T[];
export function sortedBy<T>(list: T[] | undefined, by: keyof T): T[] | undefined;
export function sortedBy<T>(list: T[] | undefined, by: keyof T) {
  return list && [...list].sort((one, other) => Number(one[by]) - Number(other[by]));
}

const timeOf = (day?: string) => DateUtil.newDate(day).getTime() || 0;

/** Sorts a list by its days, newest first. Entries without a day come last. */
export const newestFirst = <T>(list: T[], dayOf: (entry: T) => string | undefined): T[] =>
  [...list].sort((one, other) => timeOf(dayOf(other)) - timeOf(dayOf(one)));
