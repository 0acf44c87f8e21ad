import { DateUtil } from '@/core/date';
import type { Day } from '@/design-system/calendar';
import { today } from '@/design-system/calendar/months';
import { financialMonth } from '@/journeys/balances/month-bounds';
import type { Dates } from '../shared/gateway';

/** Includes both days. */
export interface Period {
  firstDay: Day;
  lastDay: Day;
}

export const datesOf = ({ firstDay, lastDay }: Period): Dates => ({ dataInicio: firstDay, dataFim: lastDay });

/** The customer's month that contains this day. It ends on the day before the next one begins. */
export function periodAround(referenceDay: number, day: Day = today()): Period {
  const { begin, end } = financialMonth(referenceDay, DateUtil.newDate(day));
  return { firstDay: DateUtil.format(begin, 'YYYY-MM-DD'), lastDay: DateUtil.format(end, 'YYYY-MM-DD') };
}

export const isCurrent = ({ firstDay, lastDay }: Period, now = today()) => firstDay <= now && now <= lastDay;

/** There are no older data. */
const BASE_DATE = '2021-01-01';
export const MAX_NUMBER_MONTHS = 24;

/** The number of months that can be shown, including the current one. */
export function monthsOnOffer(wanted?: number, now = today()): number {
  if (wanted) return wanted < 0 ? MAX_NUMBER_MONTHS : Math.min(wanted, MAX_NUMBER_MONTHS);
  const count = (day: Day) => Number(day.slice(0, 4)) * 12 + Number(day.slice(5, 7));
  return Math.min(count(now) - count(BASE_DATE) + 1, MAX_NUMBER_MONTHS);
}

/** Oldest first. `past` includes the current month. */
export function periodsOf(referenceDay: number, past: number, ahead = 0, now = today()): Period[] {
  const periods = [periodAround(referenceDay, now)];
  const beside = (day: Day, step: number) => periodAround(referenceDay, DateUtil.add(day, step, 'd'));
  while (periods.length < past) periods.unshift(beside(periods[0].firstDay, -1));
  while (periods.length < past + ahead) periods.push(beside(periods[periods.length - 1].lastDay, 1));
  return periods;
}

/** Customers can add entries that far ahead. */
export const MONTHS_AHEAD = 12;

/** All days that can be shown, in whole calendar months. */
export function reachOf(now = today()): Period {
  const months = periodsOf(1, monthsOnOffer(undefined, now), MONTHS_AHEAD, now);
  return { firstDay: months[0].firstDay, lastDay: months[months.length - 1].lastDay };
}

const yearOf = (day: Day) => day.slice(0, 4);

/** "MAR" in the current year, "MAR/2023" in others. A period is named after the month in which it begins. */
export function periodTitle({ firstDay }: Pick<Period, 'firstDay'>, now = today()) {
  const year = yearOf(firstDay) === yearOf(now) ? undefined : yearOf(firstDay);
  return {
    label: DateUtil.getMonthShortName(firstDay).toUpperCase() + (year ? `/${year}` : ''),
    accessibilityLabel: DateUtil.getMonthName(firstDay) + (year ? ` de ${year}` : ''),
  };
}

/** "05/MAR a 06/MAR" */
export function rangeTitle({ firstDay, lastDay }: Period, now = today()) {
  const days = [...new Set([firstDay, lastDay])];
  return {
    label: days.map((day) => `${day.slice(8)}/${periodTitle({ firstDay: day }, now).label}`).join(' a '),
    accessibilityLabel: days.map((day) => `${day.slice(8)} de ${DateUtil.getMonthName(day)} de ${yearOf(day)}`).join(' a '),
  };
}
