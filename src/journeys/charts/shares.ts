import { KovChartColors } from '@/ui-kit/chart/KovChartColors';

export interface Part {
  name: string;
  /** In any unit, such as cents or percent. */
  value: number;
  color?: string;
}

export interface Share extends Required<Part> {
  /** With one decimal. All shares together are exactly 100. */
  percent: number;
}

const { DEFAULT_COLORS } = KovChartColors;
export const colorAt = (place: number) => DEFAULT_COLORS[place % DEFAULT_COLORS.length];

export const totalOf = (parts: { value: number }[]) => parts.reduce((sum, { value }) => sum + value, 0);

/** Distributes a whole number by weights without losing anything: the remainder goes to those who lost most by rounding. */
export function apportion(whole: number, weights: number[]): number[] {
  const total = weights.reduce((sum, weight) => sum + weight, 0);
  if (!(total > 0)) return weights.map(() => 0);
  const exact = weights.map((weight) => (whole * weight) / total);
  const parts = exact.map(Math.floor);
  const left = whole - parts.reduce((sum, part) => sum + part, 0);
  const mostCut = parts.map((_, place) => place).sort((one, other) => exact[other] - parts[other] - (exact[one] - parts[one]));
  for (const place of mostCut.slice(0, left)) parts[place] += 1;
  return parts;
}

/** Adds up parts with the same name and sorts them, the largest first. Parts of zero or less are left out. */
export function sharesOf(parts: Part[]): Share[] {
  const sums = new Map<string, Part>();
  for (const part of parts) {
    const before = sums.get(part.name);
    sums.set(part.name, { ...(before ?? part), value: (before?.value ?? 0) + (part.value || 0) });
  }
  const kept = [...sums.values()].filter(({ value }) => value > 0).sort((one, other) => other.value - one.value);
  const tenths = apportion(
    1000,
    kept.map(({ value }) => value),
  );
  return kept.map(({ name, value, color }, place) => ({
    name,
    value,
    color: color ?? colorAt(place),
    percent: tenths[place] / 10,
  }));
}
