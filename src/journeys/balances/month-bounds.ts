import { DateUtil } from '@/core/date';

/** The customer's month that contains `today`. It begins on the same day every month. */
export function financialMonth(firstDay: number, today: Date): { begin: Date; end: Date } {
  const year = today.getFullYear();
  // In a month without a 31st it begins on the last day.
  const beginOf = (month: number) => new Date(year, month, Math.min(firstDay, new Date(year, month + 1, 0).getDate()));
  const month = today.getMonth() - (today < beginOf(today.getMonth()) ? 1 : 0);
  return { begin: beginOf(month), end: DateUtil.addDays(beginOf(month + 1), -1) };
}
