import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';

// The bank's servers use two different date formats.
export const dayText = (date: Date) => DateUtil.format(date, 'DD/MM/YYYY');
export const wireDay = (date: Date) => DateUtil.format(date, 'DD.MM.YYYY');

export const isBankingDay = (date: Date): boolean => date.getDay() % 6 !== 0;

/** The same date, or the Monday after a weekend. */
export function onBankingDay(date: Date): Date {
  return isBankingDay(date) ? date : onBankingDay(shift(date, 1, 'd'));
}
