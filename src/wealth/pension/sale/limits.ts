import { writeReais } from '@/journeys/amounts/writeReais';

/** In cents. Includes both limits. */
export interface Range {
  least: number;
  most?: number;
}

export const isWithin = (cents: number, { least, most = Number.POSITIVE_INFINITY }: Range) =>
  cents > 0 && cents >= least && cents <= most;

export const writeRange = ({ least, most }: Range) =>
  most ? `De ${writeReais(least)} a ${writeReais(most)}` : `A partir de ${writeReais(least)}`;
