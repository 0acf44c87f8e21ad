import { matchesText } from './matchesText';

/** The records whose text under the key holds the term, in the list's order. */
export const filterBySearch = <T>(list: T[], key: keyof T, term: string): T[] =>
  list.filter((record) => matchesText(term, record[key] as string));
