import { DateUtil } from '@/core/date';
import { KovUser } from '@/core/user';
import { type Month, shiftMonth } from '@/design-system/calendar/months';

/** A month in all formats that screens and servers need. */
export interface MonthPeriod {
  /** "2026-05" */
  id: Month;
  /** "00052026" */
  date: string;
  /** "mai/26" */
  month: string;
  /** "052026" */
  mesAno: string;
  /** "maio/2026" */
  monthComplete: string;
}

export function periodOf(id: Month): MonthPeriod {
  const [year, number] = id.split('-');
  const name = DateUtil.convertNumberToMonthName(Number(number) - 1);
  const mesAno = number + year;
  return { id, date: `00${mesAno}`, month: `${name.slice(0, 3)}/${year.slice(2)}`, mesAno, monthComplete: `${name}/${year}` };
}

/** Uses the bank's clock, because the phone's may be wrong. */
export const currentMonth = (): Month => DateUtil.format(KovUser.serverNow(), 'YYYY-MM');

const FIVE_YEARS = 60;

/** The list starts with the newest month, by default the current one. */
export function preparePeriods(monthsBack = FIVE_YEARS, newest = currentMonth()): MonthPeriod[] {
  return Array.from({ length: monthsBack + 1 }, (_, back) => periodOf(shiftMonth(newest, -back)));
}

export const monthName = ({ month }: MonthPeriod) => month.slice(0, 3).toUpperCase();
const yearOf = (month: Month) => month.slice(0, 4);

/** "MAI" in the current year, "DEZ/25" in others. */
export const mountPeriodLabel = (period: MonthPeriod): string =>
  yearOf(period.id) === yearOf(currentMonth()) ? monthName(period) : period.month.toUpperCase();

/** Keeps the order of the periods. */
export function yearsOf(periods: MonthPeriod[]): { year: string; months: MonthPeriod[] }[] {
  const years = [...new Set(periods.map(({ id }) => yearOf(id)))];
  return years.map((year) => ({ year, months: periods.filter(({ id }) => yearOf(id) === year) }));
}
