import { DateUtil } from '@/core/date';

export const [DAY, ISO_DAY, DATE_FORMAT_WITH_DOTS] = ['DD/MM/YYYY', 'YYYY-MM-DD', 'DD.MM.YYYY'];

/** Dates are "DD.MM.YYYY". Undefined unless the day is after the due date. */
export function daysAfter(due: string, day?: string): number | undefined {
  const days = day ? Math.round((+DateUtil.newDate(day) - +DateUtil.newDate(due)) / 86_400_000) : 0;
  return days > 0 ? days : undefined;
}
