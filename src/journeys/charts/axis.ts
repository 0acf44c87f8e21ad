import { type Cents, ifNumber, Money } from '@/core/text';
export interface Series {
  name: string;
  /** One value per label. */
  values: number[];
  color?: string;
}

/** Round values for the axis, in ascending order. They include zero and cover all values. */
export function ticksFor(values: number[]): number[] {
  const known = values.filter(Number.isFinite);
  const [low, high] = [Math.min(0, ...known), Math.max(0, ...known)];
  const rough = (high - low) / 4 || 1;
  const power = 10 ** Math.floor(Math.log10(rough));
  const step = power * ([1, 2, 5].find((times) => times * power >= rough) ?? 10);
  const first = Math.floor(low / step);
  const count = Math.max(1, Math.ceil(high / step) - first);
  return Array.from({ length: count + 1 }, (_, place) => Number(((first + place) * step).toPrecision(12)));
}

/** At most `most` indexes, evenly distributed and including the first and the last one. */
export function spread(length: number, most: number): number[] {
  const count = Math.min(length, most);
  return Array.from({ length: count }, (_, place) => (count === 1 ? 0 : Math.round((place * (length - 1)) / (count - 1))));
}

const withComma = (value: number) => String(Number(value.toFixed(2))).replace('.', ',');

/** Short form for an axis: 150000 cents become "1,5 mil". */
export function shortReais(cents: Cents): string {
  const reais = Money.reais(cents);
  if (Math.abs(reais) >= 1e6) return `${withComma(reais / 1e6)} mi`;
  return Math.abs(reais) >= 1e3 ? `${withComma(reais / 1e3)} mil` : withComma(reais);
}

export const shortPercent = (percent: number) => ifNumber(percent, (value) => `${withComma(value)}%`);
