import { Money } from '@/core/text';

/** Cents become "R$ 1.234,50", or "- R$ 1.234,50" if negative. */
export const writeReais = (cents: number, currency = 'R$') =>
  `${cents < 0 ? '- ' : ''}${currency} ${Money.format(Math.abs(cents))}`;

/** For amounts that the bank sends in reais instead of cents. */
export const inReais = (reais: number | string = 0) => writeReais(Money.cents(reais));
