import { Money } from '@/core/text';
import { readDecimal, scale } from '@/core/text/decimal';
import { writeAmount } from '@/core/text/money';
import { writeReais } from '@/journeys/amounts/writeReais';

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
const divide = (value: bigint, by: bigint) => Number((2n * value + by) / (2n * by));

/** The received amount if exactly these cents are debited, including tax. Both are in hundredths. */
export const toForeign = (cents: number, { rate, tax }: Quote): number =>
  divide(BigInt(cents) * HUNDRED * ONE, (HUNDRED + exact(tax)) * exact(rate));

/** The debited amount including tax, if exactly this foreign amount should be received. */
export const toReais = (foreign: number, { rate, tax }: Quote): number =>
  divide(BigInt(foreign) * exact(rate) * (HUNDRED + exact(tax)), HUNDRED * ONE);

/** "R$ 5,4213" */
export const writeRate = (rate: number) => `R$ ${writeAmount(rate, 4)}`;

/** Formats an amount from the exchange system, for example "EUR 1.234,50" or "R$ 10,00". */
export const writeMoney = (amount: number, currency = 'BRL') =>
  writeReais(Money.cents(amount), currency === 'BRL' ? 'R$' : currency);
