/*
 * Converts amounts with a fixed table of rates against the dollar. `dealOf` keeps the side that
 * the customer has fixed and converts the other, and `exchanged` changes hundredths into whole
 * units at the very end.
 */
import { scale } from '@/core/text/decimal';
import type { AmountSide } from '../draft';
import type { Exchanged } from '../operations';

/** `rate`: so much of it is one dollar. */
export const CURRENCIES: { code: string; rate: string; names: [portuguese: string, english: string] }[] = [
  { code: 'USD', rate: '1', names: ['Dólar americano', 'US dollar'] },
  { code: 'BRL', rate: '5.4085', names: ['Real', 'Brazilian real'] },
  { code: 'EUR', rate: '0.8712', names: ['Euro', 'Euro'] },
  { code: 'GBP', rate: '0.7493', names: ['Libra esterlina', 'Pound sterling'] },
];

/** In ten thousandths. */
const rateOf = (currency: string) => scale(CURRENCIES.find(({ code }) => code === currency)?.rate ?? '1', 4);

/** In hundredths, rounded half up. */
export function convert(amount: number, from: string, to: string): number {
  // A currency that isn't in the table counts like the dollar.
  const [of, into] = [rateOf(from), rateOf(to)];
  // Integers avoid floating-point errors, and adding `of` before dividing by twice `of` adds one
  // half. For 100.00 BRL in USD, 200054085 / 108170 is cut to 1849, so 18.49.
  return Number((2n * BigInt(amount) * into + of) / (2n * of));
}

/** In hundredths of its two currencies. */
export interface Deal {
  debit: number;
  credit: number;
}

export const dealOf = (amount: number, side: AmountSide, from: string, to: string): Deal =>
  side === 'C' ? { debit: convert(amount, to, from), credit: amount } : { debit: amount, credit: convert(amount, from, to) };

export const exchanged = ({ debit, credit }: Deal, from: string, to: string): Exchanged => ({
  nomeMoedaDebito: from,
  valorDebito: debit / 100,
  nomeMoedaCredito: to,
  valorCredito: credit / 100,
});
