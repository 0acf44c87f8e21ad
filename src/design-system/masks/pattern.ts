import { onlyDigits } from '@/core/text';
import type { MaskCore } from './mask';

const capacity = (pattern: string) => pattern.split('9').length - 1;

/** "9" is a digit. Other characters are added as soon as a digit follows them. */
function fillPattern(pattern: string, digits: string): string {
  let written = '';
  let next = 0;
  for (const sign of pattern) {
    if (next === digits.length) break;
    written += sign === '9' ? digits[next++] : sign;
  }
  return written;
}

interface Digits {
  /** Returns the error text, or "" if the digits are valid. */
  check?(digits: string): string;
  /** Chooses the pattern. By default it is the first one that is long enough. */
  choose?(digits: string): string;
  /** Extracts the digits from a typed or pasted text. Undefined if the field can't contain it, and then it doesn't change. */
  read?(text: string): string | undefined;
}

/** Formats digits with one of the patterns, which have to be sorted by length. Surplus digits are dropped, see `isTooLong`. */
export function patternMask(patterns: string[], { check, choose, read = onlyDigits }: Digits = {}): MaskCore {
  const longest = patterns[patterns.length - 1];
  const withRoom = (digits: string) => patterns.find((pattern) => capacity(pattern) >= digits.length) ?? longest;
  const patternFor = choose ?? withRoom;
  const raw = (text: string) => (read(text) ?? '').slice(0, capacity(longest));
  return {
    maxLength: longest.length,
    raw,
    format(text, shown = '') {
      const digits = raw(read(text) === undefined ? shown : text);
      return fillPattern(patternFor(digits), digits);
    },
    isTooLong(text) {
      const digits = read(text) ?? '';
      return digits.length > capacity(patternFor(digits));
    },
    error: (text) => (raw(text) && check?.(raw(text))) || '',
  };
}
