export type Unit = 'd' | 'M' | 'y' | 'h' | 'm';

const MINUTE = 60_000;

export function shift(date: Date, amount: number, unit: Unit): Date {
  if (unit === 'M') return shiftMonths(date, amount);
  if (unit === 'y') return shiftMonths(date, amount * 12);
  const shifted = new Date(date);
  if (unit === 'd') shifted.setDate(date.getDate() + amount);
  else shifted.setTime(date.getTime() + amount * (unit === 'h' ? 60 * MINUTE : MINUTE));
  return shifted;
}

/** Keeps to the month's end: one month after 31 January is the last day of February. */
function shiftMonths(date: Date, months: number): Date {
  const shifted = new Date(date);
  shifted.setMonth(date.getMonth() + months);
  // If the month is too short, the date has moved on into the next one. Day 0 is the last day before that.
  if (shifted.getDate() !== date.getDate()) shifted.setDate(0);
  return shifted;
}

export const lastDay = (date: Date): number => new Date(date.getFullYear(), date.getMonth() + 1, 0).getDate();
