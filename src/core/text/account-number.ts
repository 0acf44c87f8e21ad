import { onlyDigits } from './characters';

/**
 * Writes a branch or account number with its check digit: "01234" and "123-4" both become "123-4". A single digit stays as it is.
 */
export function withCheckDigit(text?: string | number | null): string {
  const digits = String(text ?? '')
    .toUpperCase()
    .replace(/[^\dX]/g, '')
    .replace(/^0+(?=.)/, '');
  return digits.replace(/(.)(.)$/, '$1-$2');
}

/** "123-4" is "123". */
export const withoutCheckDigit = (text: string | number): string => withCheckDigit(text).split('-')[0];

/** The check digit of an account number, for where only the number is known. */
export function calculateModElevenDigit(value: number | string): string {
  const sum = [...String(value)].reverse().reduce((total, digit, place) => total + Number(digit) * (2 + (place % 8)), 0);
  return String(((sum * 10) % 11) % 10);
}

/** Only ever show the last four digits of a card number. */
export function hideCardNumber(number: string | number): string {
  const digits = onlyDigits(number);
  return digits && `**** **** **** ${digits.slice(-4)}`;
}
