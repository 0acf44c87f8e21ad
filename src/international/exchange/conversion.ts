import { Money } from '@/core/text';
import { readDecimal, scale } from '@/core/text/decimal';
import { writeAmount } from '@/core/text/money';
import { writeReais } from '@/journeys/amounts/writeReais';

/** What a conversion is worked out with: reais for one unit of the currency, and the tax in percent. */
export interface Quote {
  rate: number;
  tax: number;
}

const PLACES = 8;
const ONE = 10n ** BigInt(PLACES);
const HUNDRED = 100n * ONE;
const exact = (value: number) => scale(readDecimal(value, 'decimal'), PLACES);

/** Halves go up. */
const divide = (value: bigint, by: bigint) => Number((2n * value + by) / (2n * by));

/** What arrives when exactly this is debited, the tax included. Both are hundredths. */
export const toForeign = (cents: number, { rate, tax }: Quote): number =>
  divide(BigInt(cents) * HUNDRED * ONE, (HUNDRED + exact(tax)) * exact(rate));

/** What is debited, the tax included, when exactly this is to arrive. */
export const toReais = (foreign: number, { rate, tax }: Quote): number =>
  divide(BigInt(foreign) * exact(rate) * (HUNDRED + exact(tax)), HUNDRED * ONE);

/** "R$ 5,4213" */
export const writeRate = (rate: number) => `R$ ${writeAmount(rate, 4)}`;

/** An amount as the exchange system has it, in the currency that it names: "EUR 1.234,50", and "R$ 10,00". */
export const writeMoney = (amount: number, currency = 'BRL') =>
  writeReais(Money.cents(amount), currency === 'BRL' ? 'R$' : currency);
