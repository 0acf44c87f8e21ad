import { shift } from './shift';

/** The national holidays on which banks are closed, as month and day. */
const HOLIDAYS = ['1/1', '4/21', '5/1', '9/7', '10/12', '11/2', '11/15', '11/20', '12/25'];
/** Carnival, Good Friday and Corpus Christi, in days after Easter. */
const AROUND_EASTER = [-48, -47, -2, 60];

/** Gauss's rule, which holds until 2099. */
function easterOf(year: number): Date {
  const moon = (19 * (year % 19) + 24) % 30;
  const sunday = (2 * (year % 4) + 4 * (year % 7) + 6 * moon + 5) % 7;
  const isLate = sunday === 6 && (moon === 29 || (moon === 28 && year % 19 > 10));
  return new Date(year, 2, 22 + moon + sunday - (isLate ? 7 : 0));
}

const isHoliday = (date: Date): boolean =>
  HOLIDAYS.includes(`${date.getMonth() + 1}/${date.getDate()}`) ||
  AROUND_EASTER.includes(daysBetween(easterOf(date.getFullYear()), date));

export const isBankingDay = (date: Date): boolean => date.getDay() % 6 !== 0 && !isHoliday(date);

/** The date itself, or the next one on which banks are open. */
export function onBankingDay(date: Date): Date {
  return isBankingDay(date) ? date : onBankingDay(shift(date, 1, 'd'));
}

const DAY = 86_400_000;
const midnight = (date: Date) => new Date(date).setHours(0, 0, 0, 0);
export const daysBetween = (from: Date, to: Date) => Math.round((midnight(to) - midnight(from)) / DAY);

/**
 * Negative before the due date. What is due on a day without banks can be paid on the next banking day, without interest or a fine. After
 * that, all days count.
 */
export function daysLate(due: Date, day: Date): number {
  const late = daysBetween(due, day);
  return late > 0 && daysBetween(onBankingDay(due), day) <= 0 ? 0 : late;
}
