import { type Cents, Money, writeDecimal } from '@/core/text';

// Areas and numbers of animals have up to two decimals. Like money, they are calculated as integers, in hundredths.

export const sumOf = (quantities: number[]) => quantities.reduce((sum, each) => sum + Money.cents(each), 0) / 100;

/** Multiplies a price in cents per hectare or animal by the quantity. */
export const timesQuantity = (price: Cents, quantity: number) => Money.times(price, quantity);

/** Formats 64.5 as "64,50", and numbers of animals without decimals. */
export const writeQuantity = (quantity: number, isWhole = false) =>
  isWhole ? formatNumberWithDotsEach3Digits(quantity) : writeDecimal(quantity);

/** Formats 1000 as "1.000". */
export const formatNumberWithDotsEach3Digits = (number: number | string) => String(number).replace(/\B(?=(\d{3})+$)/g, '.');
