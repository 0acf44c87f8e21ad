import { StringUtil } from '@/core/text';
import { removeLeadingZeros, removeLetters } from '../theme/words';
import type { MaskCore, MaskOptions } from './mask';

/** More digits can't be reckoned with exactly. */
const MAX_DIGITS = 15;

export const decimals = ({ precision = 2 }: MaskOptions) => (precision >= 0 ? precision : 2);

/** How many signs of a text took the place of others: one at a key press, more when it was pasted. */
function insertedSigns(before: string, after: string): number {
  const shorter = Math.min(before.length, after.length);
  let start = 0;
  while (start < shorter && before[start] === after[start]) start += 1;
  let end = 0;
  while (end < shorter - start && before.at(-1 - end) === after.at(-1 - end)) end += 1;
  return after.length - start - end;
}

/** Digits fill the amount from the right: "1", "12", "123" show "0,01", "0,12", "1,23". */
export function amountMask(options: MaskOptions): MaskCore {
  const { unit = '', separator = ',', delimiter = '.' } = options;
  const places = decimals(options);

  const padded = (digits: string) =>
    removeLeadingZeros(digits)
      .slice(0, MAX_DIGITS)
      .padStart(places + 1, '0');

  /** "R$ 50" is fifty when it is pasted. Digits alone can't be told from typed ones. */
  function readPasted(text: string, shown = text) {
    const isPasted = separator === ',' && insertedSigns(shown, text) > 1 && /\D/.test(text);
    const [written, ...more] = (isPasted && text.match(/\d+([.,]\d+)*/g)) || [];
    const amount = more.length === 0 ? StringUtil.formatStringCurrencyToDecimalNumber(written ?? '') : 0;
    return amount === 0 ? text : amount.toFixed(places);
  }

  return {
    maxLength: Number.POSITIVE_INFINITY,
    format(text, shown) {
      const typed = removeLetters(readPasted(text, shown));
      // What is left of "0,01" after its last digit is deleted: the field is empty again.
      const isEmpty = typed === '' || (places > 0 && typed === '0'.repeat(places));
      if (isEmpty) return '';
      const digits = padded(typed);
      const whole = digits.slice(0, digits.length - places).replace(/\B(?=(\d{3})+$)/g, delimiter);
      return unit + whole + (places > 0 ? separator + digits.slice(-places) : '');
    },
    /** The amount as a number text, "1234.56". */
    raw(text) {
      const typed = removeLetters(text);
      if (typed === '') return '';
      const digits = padded(typed);
      return places > 0 ? `${digits.slice(0, -places)}.${digits.slice(-places)}` : digits;
    },
    error: () => '',
  };
}
