import { withoutSpecialChars } from '@/core/text';

/** Removes case, accents and punctuation, so that texts can be compared. */
export const foldText = (text: unknown): string =>
  withoutSpecialChars(String(text ?? ''))
    .replace(/\s+/g, ' ')
    .trim()
    .toLowerCase();

/** Whether one of the texts contains the term, regardless of case, accents and punctuation. An empty term matches everything. */
export function matchesText(term: string, ...texts: (string | number | null | undefined)[]): boolean {
  const searched = foldText(term);
  return searched === '' || texts.some((text) => foldText(text).includes(searched));
}
