import { DateUtil } from '@/core/date';
import { KovUser } from '@/core/user';
import type { Day, DayLimits } from '.';

/** A month as "YYYY-MM". */
export type Month = string;

export const monthOf = (day: Day): Month => day.slice(0, 7);
export const firstDay = (month: Month): Day => `${month}-01`;
export const today = (): Day => DateUtil.format(KovUser.serverNow(), 'YYYY-MM-DD');

/** Whether the text is a day that exists: "2026-02-30" isn't. */
export const isDay = (text: unknown): text is Day => typeof text === 'string' && DateUtil.format(text, 'YYYY-MM-DD') === text;

/** The month to start with: the day's own, or the nearest that contains allowed days. */
export function startMonth(day: Day, { minDate, maxDate }: DayLimits): Month {
  if (maxDate && day > maxDate) return monthOf(maxDate);
  return monthOf(minDate && day < minDate ? minDate : day);
}

const ordinal = (month: Month) => Number(month.slice(0, 4)) * 12 + Number(month.slice(5, 7)) - 1;

export function shiftMonth(month: Month, by: number): Month {
  const shifted = ordinal(month) + by;
  return `${String(Math.floor(shifted / 12)).padStart(4, '0')}-${String((shifted % 12) + 1).padStart(2, '0')}`;
}

export const monthsBetween = (first: Month, last: Month): Month[] =>
  Array.from({ length: Math.max(0, ordinal(last) - ordinal(first) + 1) }, (_, index) => shiftMonth(first, index));

/** The month's days as weeks from Sunday to Saturday. Days of the neighbouring months are null. */
export function weeksOf(month: Month): (Day | null)[][] {
  const [year, number] = [Number(month.slice(0, 4)), Number(month.slice(5, 7))];
  const gap = new Date(year, number - 1, 1).getDay();
  const length = new Date(year, number, 0).getDate();
  return Array.from({ length: Math.ceil((gap + length) / 7) }, (_, week) =>
    Array.from({ length: 7 }, (_, weekday) => {
      const day = week * 7 + weekday - gap + 1;
      return day < 1 || day > length ? null : `${month}-${String(day).padStart(2, '0')}`;
    }),
  );
}
