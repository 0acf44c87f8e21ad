export const onlyDigits = (text?: string | number | null): string => String(text ?? '').replace(/\D/g, '');

/** "Pão de Açúcar" is "Pao de Acucar". */
export const withoutAccents = (text: string): string => text.normalize('NFD').replace(/[\u0300-\u036f]/g, '');

/** Removes accents and everything but letters, digits and blanks. Use it to compare texts in a search. */
export const withoutSpecialChars = (text?: string | null): string => withoutAccents(text ?? '').replace(/[^a-z\d\s]/gi, '');

/** Sorts days and codes. `localeCompare` is for words: on Android, it prepares the rules of the language anew for each pair. */
export const compareCodes = (one: string, other: string): number => (one < other ? -1 : Number(one > other));

/** Both texts are taken literally: neither is a regular expression or a replacement pattern. */
export function replaceEvery(text: string | null | undefined, search: string | RegExp, replacement: string): string {
  if (!text || search === '') return text ?? '';
  if (typeof search === 'string') return text.split(search).join(replacement);
  return text.replace(new RegExp(search, search.flags.replace('g', '').concat('g')), replacement);
}

/** Works with accents too, unlike `btoa` alone. */
export const toBase64 = (text: string): string => btoa(String.fromCharCode(...new TextEncoder().encode(text)));

export function isJson(text: unknown): boolean {
  if (typeof text !== 'string') return false;
  try {
    JSON.parse(text);
    return true;
  } catch {
    return false;
  }
}

/** In any alphabet. Use this in place of an own `\p{L}`: for phones, each of them becomes a table of 14 KB. */
export const hasLetter = (text: string): boolean => /\p{L}/u.test(text);
