/*
 * Reads dates in several notations, then compares, shifts or writes them for callers that mostly
 * work with text. The comparisons and the month and shift methods read their input through
 * `start`, which tolerates text that doesn't match the pattern. Methods that return text end in
 * `writeDate`, and an optional pattern serves for both reading and writing.
 */
import { upperFirst } from '../text/names';
import { MONTHS, writeDate } from './pattern';
import { type DateInput, isValid, newDate } from './read';
import { lastDay, shift, type Unit } from './shift';

const DAY = 'YYYY-MM-DD';
const MOMENT = 'YYYY-MM-DDTHH:mm:ss';

/** The date may also be written in any other known format. */
function start(date: DateInput, pattern?: string): Date {
  const read = newDate(date, pattern);
  // The pattern gets the first try, and only an invalid result leads to a second reading without
  // it.
  return isValid(read) ? read : newDate(date);
}

/**
 * `setHours` returns the timestamp of local midnight, so two moments of the same day give equal
 * numbers.
 */
const dayOf = (date: DateInput, pattern?: string) => start(date, pattern).setHours(0, 0, 0, 0);

/** With a pattern that has no hour only the days are compared, otherwise the exact time. */
const comparable = (date: DateInput, pattern?: string) =>
  pattern && !/h/i.test(pattern) ? dayOf(date, pattern) : start(date, pattern).getTime();

export const DateUtil = {
  /** "31/12/2026" unless there is another pattern, and "" without a date. */
  format: (date: DateInput | null | undefined, pattern = 'DD/MM/YYYY'): string => writeDate(newDate(date), pattern),
  // Reads only with `from`, without the second try that `start` makes.
  formatDate: (text: DateInput, from: string, to: string): string => writeDate(newDate(text, from), to),
  newDate,
  // Other names of `newDate`.
  convertDate: (text: string, separator: string): Date => newDate(text, ['DD', 'MM', 'YYYY'].join(separator)),
  convertToDateObject: newDate,
  parseStringDate: newDate,

  isBefore: (a: DateInput, b: DateInput, pattern?: string): boolean => comparable(a, pattern) < comparable(b, pattern),
  isAfter: (a: DateInput, b: DateInput, pattern?: string): boolean => comparable(a, pattern) > comparable(b, pattern),
  isSameOrBefore: (a: DateInput, b: DateInput, pattern?: string): boolean => comparable(a, pattern) <= comparable(b, pattern),
  // Ignores the time even if the pattern has hours: 08:00 and 17:00 of one day are the same here,
  // but not for `isSame`.
  isSameDate: (a: DateInput, b: DateInput, pattern?: string): boolean => dayOf(a, pattern) === dayOf(b, pattern),
  isSame: (a: DateInput, b: DateInput): boolean => newDate(a).getTime() === newDate(b).getTime(),

  // A given pattern also decides the output, so one without hours drops the time even after adding
  // hours.
  add: (date: DateInput, amount: number, unit: Unit, pattern?: string): string =>
    writeDate(shift(start(date, pattern), amount, unit), pattern ?? (unit === 'h' || unit === 'm' ? MOMENT : DAY)),
  subtract: (date: DateInput, amount: number, unit: Unit, pattern?: string): string => DateUtil.add(date, -amount, unit, pattern),
  addDays: (date: DateInput, days: number): Date => shift(newDate(date), days, 'd'),
  firstDayOfMonth: (date: DateInput, pattern?: string): string => {
    const day = start(date, pattern);
    day.setDate(1);
    return writeDate(day, pattern ?? DAY);
  },
  lastDayOfMonth: (date: DateInput, pattern?: string): string => {
    const day = start(date, pattern);
    // Any day in February 2026 becomes the 28th.
    day.setDate(lastDay(day));
    return writeDate(day, pattern ?? DAY);
  },

  getMonthName: (date: DateInput): string => writeDate(newDate(date), 'MMMM'),
  /** "Maio de 2026", for titles. */
  getMonthWithYear: (date: DateInput): string => upperFirst(writeDate(newDate(date), 'MMMM [de] YYYY')),
  getMonthShortName: (date: DateInput): string => writeDate(newDate(date), 'MMM'),
  /** Months count from 0: 0 is "janeiro". */
  convertNumberToMonthName: (month: number, _?: boolean): string => MONTHS[month] ?? '',
};
