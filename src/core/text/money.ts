import { onlyDigits } from './characters';
import { readDecimal, scale, unscale } from './decimal';

const wholeCents = (cents: number) => scale(readDecimal(cents, 'decimal'), 0);

/** Calculates with money in whole cents. */
export const Money = {
  /** Reads an amount in reais: 1234.5 and "R$ 1.234,50" both become 123450. */
  cents: (value: number | string): number => Number(scale(readDecimal(value, 'thousands'), 2)),
  sum: (amounts: number[]): number => amounts.reduce((total, amount) => total + amount, 0),
  /** 123450 becomes "1.234,50". */
  format: (cents: number): string => unscale(wholeCents(cents), 2, ','),
  /** Converts to the number that servers expect: 123450 becomes 1234.5. */
  reais: (cents: number): number => Number(Money.decimal(cents)),
  /** 123450 becomes "1234.50". */
  decimal: (cents: number): string => unscale(wholeCents(cents), 2, '.'),
};

/** 1234.5 and "1234.5" both become "1.234,50". */
export function writeAmount(value?: number | string | null, decimals = 2): string {
  const decimal = readDecimal(value, 'decimal');
  if (Number(decimal) === 0) return '0,00';
  const places = Math.max(decimals, 1);
  return unscale(scale(decimal, places), places, ',');
}

/** "R$ 1.234,56" becomes 1234.56. */
export const readAmount = (text: number | string): number => Number(readDecimal(text, 'thousands')) || 0; // turns -0 into 0

/** The last two digits are the cents: "00123" becomes "1.23". */
export const centsToDecimal = (digits: string): string => unscale(BigInt(onlyDigits(digits)), 2, '.');
