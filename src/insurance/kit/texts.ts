import { DateUtil } from '@/core/date';
import { StringUtil } from '@/core/text';
import { KovUser } from '@/core/user';

/** "26.12.2026", as the insurers date their requests. */
export const writeToday = () => DateUtil.format(KovUser.serverNow(), 'DD.MM.YYYY');

/** The query text of a server's action. Encoded reserved signs stay encoded, and "+" is no blank. */
export const uriToJson = (text: string): Record<string, string> =>
  Object.fromEntries(
    text.split('&').map((pair) => {
      const cut = pair.indexOf('=');
      if (cut < 0) throw new SyntaxError('A field of the query has no value');
      return [decodeURI(pair.slice(0, cut)), decodeURI(pair.slice(cut + 1))];
    }),
  );

/** The insurer sends postal codes as numbers: 1234567 is "01.234-567". */
export const formatToZipCode = (code: string | number) =>
  StringUtil.keepOnlyNumbers(String(code))
    .padStart(8, '0')
    .replace(/^(\d{2})(\d{3})/, '$1.$2-');

/** A CPF or CNPJ that has lost its leading zeros. */
export function padTaxNumber(number: string | number): string {
  const digits = String(number);
  return digits.padStart(digits.length > 11 ? 14 : 11, '0');
}

/** 33.333 is "33.33%", and 50 "50%". */
export const writeShare = (percent: number) => `${Number(percent.toFixed(2))}%`;

/** Whether a text holds JSON other than a bare number. */
export function isJsonText(text: string): boolean {
  try {
    JSON.parse(text);
    return Number.isNaN(Number(text));
  } catch {
    return false;
  }
}
