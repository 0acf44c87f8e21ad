import { StringUtil } from '@/core/text';

const fold = (text: unknown) =>
  StringUtil.removeSpecialChars(String(text ?? ''))
    .replace(/\s+/g, ' ')
    .trim()
    .toLowerCase();

/** Whether one of the texts holds the term. Case, accents and signs don't count; an empty term is found everywhere. */
export function matchesText(term: string, ...texts: (string | number | null | undefined)[]): boolean {
  const searched = fold(term);
  return searched === '' || texts.some((text) => fold(text).includes(searched));
}
