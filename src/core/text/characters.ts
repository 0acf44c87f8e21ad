export const onlyDigits = (text?: string | number | null): string => String(text ?? '').replace(/\D/g, '');

/** "Pão de Açúcar" is "Pao de Acucar". */
export const withoutAccents = (text: string): string => text.normalize('NFD').replace(/[\u0300-\u036f]/g, '');

/** Letters without their accents, digits and blanks: what searches compare. */
export const withoutSpecialChars = (text?: string | null): string => withoutAccents(text ?? '').replace(/[^a-z\d\s]/gi, '');

/** A searched text is taken literally, and so is what replaces it. */
export function replaceEvery(text: string | null | undefined, search: string | RegExp, replacement: string): string {
  if (!text || search === '') return text ?? '';
  if (typeof search === 'string') return text.split(search).join(replacement);
  return text.replace(new RegExp(search, search.flags.replace('g', '').concat('g')), replacement);
}

/** Also of texts with accents. */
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
