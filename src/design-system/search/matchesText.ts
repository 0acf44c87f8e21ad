import { StringUtil } from '@/core/text';

/** What is left of a text when case, accents and signs don't count. */
export const foldText = (text: unknown): string =>
  StringUtil.removeSpecialChars(String(text ?? ''))
    .replace(/\s+/g, ' ')
    .trim()
    .toLowerCase();

/** Whether one of the texts holds the term. Case, accents and signs don't count; an empty term is found everywhere. */
export function matchesText(term: string, ...texts: (string | number | null | undefined)[]): boolean {
  const searched = foldText(term);
  return searched === '' || texts.some((text) => foldText(text).includes(searched));
}
