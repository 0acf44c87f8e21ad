import { type Cents, Money, writeMoney } from '@/core/text';

/** In cents. Includes both limits. */
export interface Range {
  least: Cents;
  most?: Cents;
}

export const isWithin = (cents: Cents, { least, most = Money.min() }: Range) => cents > 0 && cents >= least && cents <= most;

/** Returns undefined if the company hasn't said any limits. */
export function writeRange({ least, most }: Range): string | undefined {
  if (most) return `De ${writeMoney(least)} a ${writeMoney(most)}`;
  return least > 0 ? `A partir de ${writeMoney(least)}` : undefined;
}
