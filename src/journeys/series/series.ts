import { DateUtil } from '@/core/date';
import type { Detail } from '../pages/Details';

// Repeated payments. Dates are "DD/MM/YYYY", and the first payment counts too.

/** Codes of the bank, for orders as well as in its statement. */
export const RepetitionFrequency = { MONTHLY: 1, WEEKLY: 2 } as const;
export type RepetitionFrequency = (typeof RepetitionFrequency)[keyof typeof RepetitionFrequency];

export interface Repetition {
  frequency: RepetitionFrequency;
  /** Absent if the series has no end. */
  lastDay?: string;
  count?: number;
}

/** How the customer chooses the end: by number, by date, or not at all. */
export const RepetitionLimit = { AMOUNT: 1, DATE: 2, UNDETERMINED: 3 } as const;
export type RepetitionLimit = (typeof RepetitionLimit)[keyof typeof RepetitionLimit];

/** The bank's value for a series without an end. */
export const ENDLESS = 999;
const LONGEST = ENDLESS - 1;

const DATE = 'DD/MM/YYYY';

/**
 * If the next month doesn't have this day, the payment moves to the first of the month after, and stays on the first from then
 * on.
 */
function nextMonth(day: string): string {
  const next = DateUtil.add(day, 1, 'M', DATE);
  if (next.slice(0, 2) === day.slice(0, 2)) return next;
  return DateUtil.firstDayOfMonth(DateUtil.add(next, 1, 'M', DATE), DATE);
}

const stepOf = (frequency: RepetitionFrequency) => (day: string) =>
  frequency === RepetitionFrequency.MONTHLY ? nextMonth(day) : DateUtil.add(day, 7, 'd', DATE);

function seriesDates(first: string, frequency: RepetitionFrequency, count: number): string[] {
  const next = stepOf(frequency);
  const days = [first];
  while (days.length < count) days.push(next(days[days.length - 1]));
  return days;
}

/** The date of the payment with this number, counted from 1. */
export const dayOfTransfer = (first: string, frequency: RepetitionFrequency, number: number) =>
  seriesDates(first, frequency, number).pop() ?? first;

// Options for the end of a series. The id is the number of payments, which is at least two.

export const amountOptions = () =>
  Array.from({ length: LONGEST - 1 }, (_, index) => ({ id: String(index + 2), label: String(index + 2) }));

export function lastDayOptions(first: string, frequency: RepetitionFrequency) {
  const name = frequency === RepetitionFrequency.MONTHLY ? 'MMMM' : 'dddd';
  return seriesDates(first, frequency, LONGEST)
    .map((day, index) => ({ id: String(index + 1), label: `${day} (${DateUtil.format(day, name)})` }))
    .slice(1);
}

export const repetitionOf = (first: string, frequency: RepetitionFrequency, count: number): Repetition => ({
  frequency,
  count,
  lastDay: count === ENDLESS ? undefined : dayOfTransfer(first, frequency, count),
});

/** Describes the series in a sentence. `count` is 0 if nothing has been chosen. */
export function describeSeries(first: string, frequency: RepetitionFrequency, count: number): string {
  if (count < 2) return 'Número de vezes que essa transferência será realizada.';
  const { lastDay } = repetitionOf(first, frequency, count);
  const end = lastDay ? `durante ${count} vezes, até ${lastDay}.` : 'por tempo indeterminado.';
  return `Será feita uma transferência ${howOften(first, frequency)}, ${end}`;
}

/** The details for confirmation and result. */
export function seriesFacts(repetition?: Pick<Repetition, 'frequency' | 'lastDay'>): Detail[] {
  if (!repetition) return [];
  const { frequency, lastDay } = repetition;
  return [
    { label: 'Repetir', value: frequency === RepetitionFrequency.MONTHLY ? 'mensalmente' : 'semanalmente' },
    lastDay ? { label: 'Repete até', value: lastDay } : { label: 'Repete', value: 'sempre' },
  ];
}

function howOften(first: string, frequency: RepetitionFrequency) {
  if (frequency === RepetitionFrequency.MONTHLY) return 'todo mês';
  const weekday = DateUtil.format(first, 'dddd');
  return `${weekday.endsWith('feira') ? 'toda' : 'todo'} ${weekday}`;
}
