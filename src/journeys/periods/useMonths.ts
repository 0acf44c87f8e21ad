import { useState } from 'react';
import type { Month } from '@/design-system/calendar/months';
import { type MonthPeriod, preparePeriods } from './periods';

export interface MonthChoice {
  /** Newest first. */
  periods: MonthPeriod[];
  /** The selected month. It doesn't change while the grid is open. */
  period: MonthPeriod;
  isCurrent: boolean;
  /** Whether the grid of all months is open. */
  isInOtherPeriodTab: boolean;
  choose(period: MonthPeriod): void;
  openGrid(): void;
}

/**
 * Manages the selected month of a screen, at first the newest one. Make `period` part of the query's key, so that a quick change
 * never shows the answer for another month.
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

/** Selecting a month loads it, except when the customer only opened the grid and returned to the current month. */
export const mustLoad = (before: MonthChoice, chosen: MonthPeriod, hasFailed: boolean): boolean =>
  hasFailed || !(before.isInOtherPeriodTab && before.isCurrent && chosen === before.period);
