import type { WithoutCents } from '@/core/text';

/** Amounts have to be written first, for example with `writeMoney`. */
type Shown = string | WithoutCents<number>;

/** A value, optionally with a status that gives it a colour. */
export type LineValue = Shown | { data: Shown; status?: 'default' | 'positive' | 'negative' };

export const getLineTypeData = (value?: LineValue | null): string | number | undefined =>
  typeof value === 'object' ? value?.data : value;

export const getLineTypeStatus = (value?: LineValue | null): string => (typeof value === 'object' && value?.status) || 'default';
