import { matchesText } from './matchesText';

/** The records that contain the term in the text at `key`, in their original order. */
export const filterBySearch = <T>(list: T[], key: keyof T, term: string): T[] =>
  list.filter((record) => matchesText(term, record[key] as string));
