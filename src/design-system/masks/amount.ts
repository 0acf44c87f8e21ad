import { Platform } from 'react-native';
import { onlyDigits, readAmount } from '@/core/text';
import { onLoginEnd } from '@/core/user';
import { removeLeadingZeros } from '../theme/words';
import type { MaskCore, MaskOptions } from './mask';

/** Larger numbers can't be represented exactly. */
const MAX_DIGITS = 15;

export const decimals = ({ precision = 2 }: MaskOptions) => (precision >= 0 ? precision : 2);

/** Number of characters that were inserted: one for a key press, more for a paste. */
export function insertedSigns(before: string, after: string): number {
  const shorter = Math.min(before.length, after.length);
  let start = 0;
  while (start < shorter && before[start] === after[start]) start += 1;
  let end = 0;
  while (end < shorter - start && before.at(-1 - end) === after.at(-1 - end)) end += 1;
  return after.length - start - end;
}

/** What the phone's field contained after the last key. */
let typedBefore: string | undefined;
onLoginEnd(() => {
  typedBefore = undefined;
});

/**
 * Phones show the formatted text a moment late, and until then further keys change the text as it was typed: "0,05" and two quick
 * zeros become "0,0500", not "0,500".
 */
const isLateKey = (text: string) => Platform.OS !== 'web' && typedBefore !== undefined && insertedSigns(typedBefore, text) <= 1;

/** Digits are added at the right, as on a card terminal: typing 1, 2, 3 shows "0,01", "0,12", "1,23". */
export function amountMask(options: MaskOptions): MaskCore {
  const { unit = '', separator = ',', delimiter = '.' } = options;
  const places = decimals(options);

  const padded = (digits: string) =>
    removeLeadingZeros(digits)
      .slice(0, MAX_DIGITS)
      .padStart(places + 1, '0');

  /**
   * A pasted "R$ 50" means fifty reais. Pasted digits without any symbol are treated like typed ones. If the text contains other
   * numbers too, such as "R$ 50 em 10/12", the amount is the one after "R$". Without it, the field doesn't change.
   */
  function readPasted(text: string, shown = text) {
    const isPasted = separator === ',' && insertedSigns(shown, text) > 1 && /\D/.test(text) && !isLateKey(text);
    if (text !== shown) typedBefore = isPasted ? undefined : text;
    if (!isPasted) return text;
    const withoutGaps = text.replace(/(\d)\s(?=\d{3}(?!\d))/g, '$1');
    const numbers = [...withoutGaps.matchAll(/(R\$\s*)?(\d+(?:[.,]\d+)*)/gi)].map(([, sign, number]) => ({
      sign,
      amount: readAmount(number),
    }));
    const [found, ...more] = numbers.length > 1 ? numbers.filter(({ sign, amount }) => sign && amount > 0) : numbers;
    if (numbers.length > 1 && (!found || more.length > 0)) return shown;
    return found?.amount ? found.amount.toFixed(places) : text;
  }

  return {
    maxLength: Number.POSITIVE_INFINITY,
    format(text, shown) {
      const typed = onlyDigits(readPasted(text, shown));
      // This is what remains of "0,01" when its last digit is deleted, so the field becomes empty.
      const isEmpty = typed === '' || (places > 0 && typed === '0'.repeat(places));
      if (isEmpty) return '';
      const digits = padded(typed);
      const whole = digits.slice(0, digits.length - places).replace(/\B(?=(\d{3})+$)/g, delimiter);
      return unit + whole + (places > 0 ? separator + digits.slice(-places) : '');
    },
    /** Returns the amount as "1234.56". */
    raw(text) {
      const typed = onlyDigits(text);
      if (typed === '') return '';
      const digits = padded(typed);
      return places > 0 ? `${digits.slice(0, -places)}.${digits.slice(-places)}` : digits;
    },
    error: () => '',
  };
}
