import { DateUtil } from '@/core/date';
import { onBankingDay } from '@/core/date/banking-days';
import { shift } from '@/core/date/shift';

// The bank's servers use two different date formats.
export const dayText = (date: Date) => DateUtil.format(date);
export const wireDay = (date: Date) => DateUtil.format(date, 'DD.MM.YYYY');

/** For what is agreed for a day, written like `wireDay`: once that has passed, nobody comes or calls any more. */
export const isOver = (day: string, now: Date) =>
  DateUtil.newDate(day) < new Date(now.getFullYear(), now.getMonth(), now.getDate());

/** Customers are told in how many banking days something arrives. */
export const afterBankingDays = (date: Date, days: number): Date =>
  days > 0 ? afterBankingDays(onBankingDay(shift(date, 1, 'd')), days - 1) : date;

export const firstOfMonth = (date: Date) => new Date(date.getFullYear(), date.getMonth(), 1);

/** Whatever is possible on a certain day ends then. */
export const nextMidnight = (date: Date) => new Date(new Date(date).setHours(24, 0, 0, 0));
