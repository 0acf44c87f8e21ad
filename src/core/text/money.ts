import { apportion } from './apportion';
import { onlyDigits } from './characters';
import { hasWords, isReadable, readDecimal, scale, unscale } from './decimal';
import { GAP } from './gap';

declare const unit: unique symbol;

/**
 * An amount in whole cents, of reais unless another currency is given. It is a type of its own, so that the compiler rejects
 * reais with decimals, dollars and plain numbers in its place. `Money` reads amounts and calculates with them.
 */
export type Cents<Currency extends string = 'R$'> = Zero<Currency> | (number & { readonly [unit]: Currency });

/** The literal 0 needs no currency. With a plain `0` in its place, the compiler would let `cents += 5` pass. */
type Zero<Currency extends string> = 0 & { toFixed(digits?: number): string; readonly [unit]?: Currency };

/** An amount that may be in another currency, such as the balance of an account abroad. `currency` is its sign: "US$". */
export interface Money<Currency extends string = string> {
  readonly cents: Cents<Currency>;
  readonly currency: Currency;
}

/** An amount with decimals, as servers and fields use it. The type rejects cents, which would become a hundred times as much. */
type Decimal = string | (number & { readonly [unit]?: never });

/** An amount with decimals in any currency but reais, as servers send it. Only `Money.of` reads it, which needs the currency. */
export type ForeignAmount = 0 | (number & { readonly [unit]: 'decimals' });

/**
 * What a server receives. It can't contain cents, which would arrive as a hundred times as much. If a server does take cents,
 * declare that member as `Cents`.
 */
export type WithoutCents<T> = T extends Cents<string> | ForeignAmount
  ? T
  : T extends number
    ? T & { readonly [unit]?: never }
    : T extends object
      ? { [Member in keyof T]: WithoutCents<T[Member]> }
      : T;

type Rounding = 'up' | 'down' | 'half up';

const asCents = <Currency extends string>(cents: number | bigint) => Number(cents) as Cents<Currency>;

const isMissing = (value: unknown) => value === undefined || value === null || Number.isNaN(value) || hasWords(value);

/** If the bank hasn't sent one of the amounts, the result is missing too, whatever the types say. It never becomes 0. */
const ifKnown = <Result>(amounts: unknown[], calculate: () => Result): Result =>
  amounts.some(isMissing) ? (undefined as Result) : calculate();
const wholeCents = (cents: number) => scale(readDecimal(cents, 'decimal'), 0);

/** Calculates without binary fractions. Negative amounts are rounded like positive ones: -1.5 becomes -2. */
function ratio<Currency extends string>(amount: Cents<Currency>, by: bigint, parts: bigint, rounding: Rounding) {
  const product = BigInt(amount) * by;
  const size = product < 0n ? -product : product;
  const rounded = (size + { up: parts - 1n, down: 0n, 'half up': parts / 2n }[rounding]) / parts;
  return asCents<Currency>(product < 0n ? -rounded : rounded);
}

/** The precision of a factor: more decimal places than a number has. */
const PLACES = 20;

/**
 * Read an amount where it enters the application, and calculate with whole cents from there on. An amount that the bank hasn't sent
 * is undefined, and customers read “—”. Only write `?? 0` if a missing amount really means that there is nothing.
 */
export const Money = {
  /** Reads an amount in reais: 1234.5 and "R$ 1.234,50" both become 123450. */
  cents: <Reais extends Decimal | undefined>(reais: Reais) =>
    ifKnown([reais], () => asCents(scale(readDecimal(reais, 'thousands'), 2))) as Reais extends undefined ? undefined : Cents,
  /** For the few servers that send whole cents. */
  fromCents: (cents: unknown): Cents => ifKnown([cents], () => asCents(scale(readDecimal(cents, 'decimal'), 0))),
  /** Reads an amount of any currency: 1234.5 and "US$ 1.234,50" in "US$". */
  of<Currency extends string>(given: Decimal | ForeignAmount | undefined, currency: Currency): Money<Currency> {
    const amount = typeof given === 'string' ? given.replace(currency, '') : given;
    return { cents: ifKnown([amount], () => asCents(scale(readDecimal(amount, 'thousands'), 2))), currency };
  },
  ifInReais: ({ cents, currency }: Money): Cents | undefined => (currency === 'R$' ? asCents(cents) : undefined),
  sum: <Currency extends string = 'R$'>(amounts: Cents<Currency>[]): Cents<Currency> =>
    ifKnown(amounts, () => asCents(amounts.reduce((total: number, amount) => total + amount, 0))),
  minus: <Currency extends string = 'R$'>(amount: Cents<Currency>, less: Cents<Currency>): Cents<Currency> =>
    ifKnown([amount, less], () => asCents(amount - less)),
  /** Use 12 for the total of twelve instalments, 0.05 for five per cent. */
  times: <Currency extends string = 'R$'>(amount: Cents<Currency>, factor: number, rounding: Rounding = 'half up') =>
    ifKnown([amount, factor], () =>
      ratio(amount, scale(readDecimal(factor, 'decimal'), PLACES), 10n ** BigInt(PLACES), rounding),
    ),
  share: <Currency extends string = 'R$'>(amount: Cents<Currency>, parts: number, rounding: Rounding = 'half up') =>
    ifKnown([amount, parts], () => ratio(amount, 1n, BigInt(parts), rounding)),
  /** Divides the amount by weights. The parts add up to it exactly. */
  split: (amount: Cents, weights: number[]): Cents[] => apportion(amount, weights).map((part): Cents => asCents(part)),
  /** Without arguments it is infinite, so it can stand for "no limit". */
  min: <Currency extends string = 'R$'>(...amounts: Cents<Currency>[]): Cents<Currency> =>
    ifKnown(amounts, () => asCents(Math.min(...amounts))),
  max: <Currency extends string = 'R$'>(...amounts: Cents<Currency>[]): Cents<Currency> =>
    ifKnown(amounts, () => asCents(Math.max(...amounts))),
  abs: <Currency extends string = 'R$'>(amount: Cents<Currency>): Cents<Currency> =>
    ifKnown([amount], () => asCents(Math.abs(amount))),
  /** Cuts off the cents: 1234,56 becomes 1234,00. */
  wholeReais: (amount: Cents): Cents => ifKnown([amount], () => asCents(amount - (amount % 100))),
  /** 123450 is "1.234,50". */
  format: (cents: Cents<string>): string => (isMissing(cents) ? GAP : unscale(wholeCents(cents), 2, ',')),
  /** What the servers take: 123450 is 1234.5. */
  reais: (cents: Cents): number => ifKnown([cents], () => Number(Money.decimal(cents))),
  /** For servers that expect an amount in another currency. */
  foreign: (cents: Cents<string>): ForeignAmount => ifKnown([cents], () => Number(Money.decimal(cents)) as ForeignAmount),
  /** 123450 is "1234.50". */
  decimal: (cents: Cents<string>): string => ifKnown([cents], () => unscale(wholeCents(cents), 2, '.')),
};

/** Writes an amount as customers see it: "R$ 1.234,50", "US$ 1.234,50", or "− R$ 1.234,50" if it is negative. */
export function writeMoney(amount: Cents | Money | undefined): string {
  const { cents, currency } = typeof amount === 'object' ? amount : { cents: amount, currency: 'R$' };
  if (cents === undefined || isMissing(cents)) return GAP;
  return `${cents < 0 ? '− ' : ''}${currency} ${Money.format(Money.abs(cents))}`;
}

/** Writes an amount straight from a server's answer: 1234.5 becomes "R$ 1.234,50". */
export const inReais = (reais: Decimal | undefined): string => (isReadable(reais) ? writeMoney(Money.cents(reais)) : GAP);

/** 1234.5 and "1234.5" are written "1.234,50", such as rates. An empty text is an empty field, so it is "0,00". */
export function writeDecimal(value?: number | string | null, decimals = 2): string {
  if (value !== '' && !isReadable(value)) return GAP;
  const decimal = readDecimal(value, 'decimal');
  if (Number(decimal) === 0) return '0,00';
  const places = Math.max(decimals, 1);
  return unscale(scale(decimal, places), places, ',');
}

/** "R$ 1.234,56" is 1234.56. */
export const readAmount = (text: number | string): number => Number(readDecimal(text, 'thousands')) || 0; // no minus zero

/** Digits whose last two are the cents: "00123" is "1.23". */
export const centsToDecimal = (digits: string): string => unscale(BigInt(onlyDigits(digits)), 2, '.');
