import { Money } from '@/core/text';

/** 123450 cents are "R$ 1.234,50", and "- R$ 1.234,50" below zero. */
export const writeReais = (cents: number, currency = 'R$') =>
  `${cents < 0 ? '- ' : ''}${currency} ${Money.format(Math.abs(cents))}`;

/** What the bank tells in reais, not in cents: 1234.5 is "R$ 1.234,50". */
export const inReais = (reais: number | string = 0) => writeReais(Money.cents(reais));
