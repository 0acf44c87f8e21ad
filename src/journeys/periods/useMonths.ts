import { useState } from 'react';
import type { Month } from '@/design-system/calendar/months';
import { type MonthPeriod, preparePeriods } from './periods';

export interface MonthChoice {
  /** The newest first. */
  periods: MonthPeriod[];
  /** The month chosen last. It stays while the grid is open. */
  period: MonthPeriod;
  isCurrent: boolean;
  /** The grid of all months stands in the place of the month's content. */
  isInOtherPeriodTab: boolean;
  choose(period: MonthPeriod): void;
  openGrid(): void;
}

/**
 * Which month a screen shows: the newest one at first. Put `period` into the key of the screen's query. A month then has no
 * answer but its own, however quickly the customer changes it.
 */
export function useMonths(monthsBack?: number, newest?: Month): MonthChoice {
  const [periods] = useState(() => preparePeriods(monthsBack, newest));
  const [{ period, isInOtherPeriodTab }, set] = useState({ period: periods[0], isInOtherPeriodTab: false });
  return {
    periods,
    period,
    isCurrent: period === periods[0],
    isInOtherPeriodTab,
    choose: (chosen) => set({ period: chosen, isInOtherPeriodTab: false }),
    openGrid: () => set({ period, isInOtherPeriodTab: true }),
  };
}

/** Every choice loads its month. Only who looks at the grid and returns to the current month finds it as it was left. */
export const mustLoad = (before: MonthChoice, chosen: MonthPeriod, hasFailed: boolean): boolean =>
  hasFailed || !(before.isInOtherPeriodTab && before.isCurrent && chosen === before.period);
