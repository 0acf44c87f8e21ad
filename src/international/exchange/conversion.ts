import { type Cents, type ForeignAmount, Money, writeDecimal, writeMoney } from '@/core/text';
import { readDecimal, scale } from '@/core/text/decimal';

/** The data for a conversion: `rate` is the price of one unit in reais, `tax` is in per cent. */
export interface Quote {
  rate: number;
  tax: number;
}

const PLACES = 8;
const ONE = 10n ** BigInt(PLACES);
const HUNDRED = 100n * ONE;
const exact = (value: number) => scale(readDecimal(value, 'decimal'), PLACES);

/** Rounds halves up. */
const divide = (value: bigint, by: bigint) => Money.fromCents(String((2n * value + by) / (2n * by)));

/** The received amount if exactly these cents are debited, including tax. Both are in hundredths. */
export const toForeign = (amount: Cents, { rate, tax }: Quote): Cents<string> =>
  divide(BigInt(amount) * HUNDRED * ONE, (HUNDRED + exact(tax)) * exact(rate));

/** The debited amount including tax, if exactly this foreign amount should be received. */
export const toReais = (foreign: Cents<string>, { rate, tax }: Quote): Cents =>
  divide(BigInt(foreign) * exact(rate) * (HUNDRED + exact(tax)), HUNDRED * ONE);

/** "R$ 5,4213" */
export const writeRate = (rate: number) => `R$ ${writeDecimal(rate, 4)}`;

/** Formats an amount from the exchange system, for example "EUR 1.234,50" or "R$ 10,00". Without a currency it's "1.234,50". */
export const inCurrency = (amount: ForeignAmount, currency = '') =>
  writeMoney(Money.of(amount, currency === 'BRL' ? 'R$' : currency)).trim();
