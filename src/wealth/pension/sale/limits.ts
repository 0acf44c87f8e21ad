import { type Cents, Money, writeReais } from '@/core/text';

/** In cents. Includes both limits. */
export interface Range {
  least: Cents;
  most?: Cents;
}

export const isWithin = (cents: Cents, { least, most = Money.min() }: Range) => cents > 0 && cents >= least && cents <= most;

export const writeRange = ({ least, most }: Range) =>
  most ? `De ${writeReais(least)} a ${writeReais(most)}` : `A partir de ${writeReais(least)}`;
