import { Money, StringUtil } from '@/core/text';

// Areas and herds have at most two decimals, and are worked out in whole hundredths, as money is.

export const sumOf = (quantities: number[]) => quantities.reduce((sum, each) => sum + Money.cents(each), 0) / 100;

/** What a price in cents for one hectare or head makes for all of them. */
export const timesQuantity = (cents: number, quantity: number) => Math.round((cents * Money.cents(quantity)) / 100);

/** 64.5 is "64,50"; animals are counted whole. */
export const writeQuantity = (quantity: number, isWhole = false) =>
  isWhole ? formatNumberWithDotsEach3Digits(quantity) : StringUtil.formatMoney(quantity);

/** 1000 is "1.000". */
export const formatNumberWithDotsEach3Digits = (number: number | string) => String(number).replace(/\B(?=(\d{3})+$)/g, '.');
