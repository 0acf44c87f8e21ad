/**
 * Declares the date helpers, which accept a `Date`, a text or a number alike. Some return text
 * ready to show, others a `Date` to calculate with, and the comparisons return a boolean. An
 * optional pattern sets the form of a text result, or how precisely two dates are compared.
 */
type DateInput = Date | string | number;
export const DateUtil: {
  format(date: DateInput, pattern: string): string;  // everywhere
  formatDate(text: DateInput, from: string, to: string): string;  // everywhere
  newDate(date?: DateInput): Date;  // everywhere
  convertDate(text: string, separator: string): Date;  // everywhere: "DD.MM.YYYY" with "."
  convertToDateObject(text: string, pattern: string): Date; parseStringDate(text: string, pattern?: string): Date;
  isBefore(a: DateInput, b: DateInput, pattern?: string): boolean;  // everywhere
  isAfter(a: DateInput, b: DateInput, pattern?: string): boolean;  // everywhere
  isSameDate(a: DateInput, b: DateInput, pattern?: string): boolean;  // everywhere
  isSameOrBefore(a: DateInput, b: DateInput, pattern?: string): boolean; isSame(a: DateInput, b: DateInput): boolean;
  /**
   * Case matters in the unit: "M" is months, "m" is minutes.
   */
  add(date: DateInput, amount: number, unit: "d" | "M" | "y" | "h" | "m", pattern?: string): string;  // "YYYY-MM-DD"
  subtract(date: DateInput, amount: number, unit: "d" | "M" | "y" | "h" | "m", pattern?: string): string;
  addDays(date: DateInput, days: number): Date;
  firstDayOfMonth(date: DateInput, pattern?: string): string; lastDayOfMonth(date: DateInput, pattern?: string): string;
  getMonthName(date: DateInput): string;  // everywhere: "maio"
  getMonthShortName(date: DateInput): string;  // "mai"
  convertNumberToMonthName(month: number, _?: boolean): string;  // 0 is "janeiro"
};

/**
 * Without this line, a declaration file exports all its top-level declarations, `DateInput` too.
 */
export {};
