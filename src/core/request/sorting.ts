import { compareCodes } from '@/core/text';

/** Sorts a list by a number, such as that of an instalment, for lists that the bank may send in any order. */
export function sortedBy<T>(list: T[], by: keyof T): T[];
export function sortedBy<T>(list: T[] | undefined, by: keyof T): T[] | undefined;
export function sortedBy<T>(list: T[] | undefined, by: keyof T) {
  return list && [...list].sort((one, other) => Number(one[by]) - Number(other[by]));
}

const digitsOf = (day = '') =>
  String(day)
    .replace(/^(\d\d)\D(\d\d)\D(\d{4})/, '$3$2$1')
    .replace(/\D/g, '');

/** Sorts a list by its days, newest first, whether the bank writes "2026-12-30" or "30/12/2026". */
export const newestFirst = <T>(list: T[], dayOf: (entry: T) => string | undefined): T[] =>
  [...list].sort((one, other) => compareCodes(digitsOf(dayOf(other)), digitsOf(dayOf(one))));
