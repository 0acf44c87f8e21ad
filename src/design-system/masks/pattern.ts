import { removeLetters } from '../theme/words';
import type { MaskCore } from './mask';

const capacity = (pattern: string) => pattern.split('9').length - 1;

/** "9" stands for a digit, everything else is written by itself as soon as a digit follows it. */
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
  /** What is wrong with the digits, "" when nothing is. */
  check?(digits: string): string;
  /** Which pattern the digits take; without it the first one that has room for them. */
  choose?(digits: string): string;
  /** The digits of a typed or pasted text. */
  read?(text: string): string;
}

/** Writes digits in one of the patterns, of which the longest stands last. Digits beyond it are left out. */
export function patternMask(patterns: string[], { check, choose, read = removeLetters }: Digits = {}): MaskCore {
  const longest = patterns[patterns.length - 1];
  const withRoom = (digits: string) => patterns.find((pattern) => capacity(pattern) >= digits.length) ?? longest;
  const raw = (text: string) => read(text).slice(0, capacity(longest));
  return {
    maxLength: longest.length,
    raw,
    format: (text) => fillPattern((choose ?? withRoom)(raw(text)), raw(text)),
    error: (text) => (raw(text) && check?.(raw(text))) || '',
  };
}
