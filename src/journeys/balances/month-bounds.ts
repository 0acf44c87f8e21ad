import { DateUtil } from '@/core/date';

/** The month that the customer is in on that day: it begins on the same day of each month. */
export function financialMonth(firstDay: number, today: Date): { begin: Date; end: Date } {
  const year = today.getFullYear();
  // A month that has no 31st begins on its last day.
  const beginOf = (month: number) => new Date(year, month, Math.min(firstDay, new Date(year, month + 1, 0).getDate()));
  const month = today.getMonth() - (today < beginOf(today.getMonth()) ? 1 : 0);
  return { begin: beginOf(month), end: DateUtil.addDays(beginOf(month + 1), -1) };
}
