import { type Cents, Money, writeDecimal, writeNumber } from '@/core/text';

// Areas and numbers of animals have up to two decimals. Like money, they are calculated as integers, in hundredths.

export const sumOf = (quantities: number[]) => quantities.reduce((sum, each) => sum + Money.cents(each), 0) / 100;

/** Multiplies a price in cents per hectare or animal by the quantity. */
export const timesQuantity = (price: Cents, quantity: number) => Money.times(price, quantity);

/** Formats 64.5 as "64,50", and numbers of animals without decimals. */
export const writeQuantity = (quantity: number, isWhole = false) => (isWhole ? writeNumber(quantity) : writeDecimal(quantity));
