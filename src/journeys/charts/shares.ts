import { apportion } from '@/core/text/apportion';
import { KovChartColors } from '@/ui-kit/chart/KovChartColors';

export interface Part<Value extends number = number> {
  name: string;
  /** In any unit, such as cents or percent. */
  value: Value;
  color?: string;
}

export interface Share<Value extends number = number> extends Required<Part<Value>> {
  /** With one decimal. All shares together are exactly 100. */
  percent: number;
}

const { DEFAULT_COLORS } = KovChartColors;
export const colorAt = (place: number) => DEFAULT_COLORS[place % DEFAULT_COLORS.length];

/** The result has the same unit as the parts. */
export const totalOf = <Value extends number>(parts: { value: Value }[]) =>
  parts.reduce((sum: number, { value }) => sum + (value || 0), 0) as Value;

/** Adds up parts with the same name and sorts them, the largest first. Parts of zero or less are left out. */
export function sharesOf<Value extends number>(parts: Part<Value>[]): Share<Value>[] {
  const sums = new Map<string, Part<Value>>();
  for (const part of parts) {
    const before = sums.get(part.name);
    sums.set(part.name, { ...(before ?? part), value: totalOf(before ? [before, part] : [part]) });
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
