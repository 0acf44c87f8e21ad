import { DateUtil } from '@/core/date';
import { DATES, RepetitionFrequency } from '../../shared/tables';
import type { Repetition } from '../draft';

// A payment that repeats itself. Days are "DD/MM/YYYY"; the first transfer counts as one.

/** How the customer ends the series. */
export const RepetitionLimit = { AMOUNT: 1, DATE: 2, UNDETERMINED: 3 } as const;
export type RepetitionLimit = (typeof RepetitionLimit)[keyof typeof RepetitionLimit];

/** How the bank writes a series without an end. */
export const ENDLESS = 999;
export const LONGEST = ENDLESS - 1;

const { DATE } = DATES;

/** A month without that day pays on the first of the next one, and the series stays on the first. */
function nextMonth(day: string): string {
  const next = DateUtil.add(day, 1, 'M', DATE);
  if (next.slice(0, 2) === day.slice(0, 2)) return next;
  return DateUtil.firstDayOfMonth(DateUtil.add(next, 1, 'M', DATE), DATE);
}

const stepOf = (frequency: RepetitionFrequency) => (day: string) =>
  frequency === RepetitionFrequency.MONTHLY ? nextMonth(day) : DateUtil.add(day, 7, 'd', DATE);

/** The day of a transfer, by its number. */
export function dayOfTransfer(first: string, frequency: RepetitionFrequency, number: number): string {
  const next = stepOf(frequency);
  let day = first;
  for (let passed = 1; passed < number; passed += 1) day = next(day);
  return day;
}

/** How many transfers there are up to that day, which itself counts. */
export function transfersUntil(first: string, frequency: RepetitionFrequency, last: string): number {
  const next = stepOf(frequency);
  let count = 0;
  for (let day = first; count < LONGEST && !DateUtil.isAfter(day, last, DATE); day = next(day)) count += 1;
  return count;
}

export const repetitionOf = (first: string, frequency: RepetitionFrequency, count: number): Repetition => ({
  frequency,
  count,
  lastDay: count === ENDLESS ? undefined : dayOfTransfer(first, frequency, count),
});

/** What the customer has chosen, in a sentence. `count` is 0 while nothing is. */
export function describeSeries(first: string, frequency: RepetitionFrequency, count: number): string {
  if (frequency === RepetitionFrequency.MONTHLY) {
    return 'Pix agendados para os dias 29, 30 e 31 poderão ser liquidados no 1º dia do mês seguinte.';
  }
  if (count < 2) return 'Número de vezes que essa transferência será realizada.';
  const weekday = DateUtil.formatDate(first, DATE, 'dddd');
  const every = weekday.endsWith('feira') ? 'toda' : 'todo';
  const { lastDay } = repetitionOf(first, frequency, count);
  const end = lastDay ? `durante ${count} vezes, até ${lastDay}.` : 'por tempo indeterminado.';
  return `Será feita uma transferência ${every} ${weekday}, ${end}`;
}
