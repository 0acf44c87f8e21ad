/*
 * Checks the dates, the options and the sentence of a series with fixed days, where the first
 * payment counts as number 1.
 */
import { expect, it, test } from 'vitest';
import {
  amountOptions,
  dayOfTransfer,
  describeSeries,
  ENDLESS,
  lastDayOptions,
  RepetitionFrequency,
  repetitionOf,
} from './series';

const { WEEKLY, MONTHLY } = RepetitionFrequency;

// February 2025 has no 31st, so that series moves to 01/03 and stays on the first. In 2024 the
// 29th exists, and the day is kept.
test.each([
  ['31/01/2025', MONTHLY, ['01/03/2025', '01/04/2025', '01/05/2025']],
  ['15/01/2025', MONTHLY, ['15/02/2025', '15/03/2025', '15/04/2025']],
  ['29/01/2024', MONTHLY, ['29/02/2024', '29/03/2024', '29/04/2024']],
  ['06/01/2025', WEEKLY, ['13/01/2025', '20/01/2025', '27/01/2025']],
])('a series from %s continues (%i) on %j', (first, frequency, days) => {
  expect([2, 3, 4].map((number) => dayOfTransfer(first, frequency, number))).toEqual(days);
});

it('offers numbers of transfers, but not the one that means "no end"', () => {
  expect(lastDayOptions('31/01/2025', MONTHLY)[0]).toEqual({ id: '2', label: '01/03/2025 (março)' });
  // The list begins with the second payment, so index 3 is the fifth: four weeks after 06/01.
  expect(lastDayOptions('06/01/2025', WEEKLY)[3]).toEqual({ id: '5', label: '03/02/2025 (segunda-feira)' });
  for (const options of [amountOptions(), lastDayOptions('06/01/2025', WEEKLY)]) {
    expect([options[0].id, options.at(-1)?.id]).toEqual(['2', '998']);
  }
});

it('describes the series in a sentence', () => {
  expect(describeSeries('06/01/2025', WEEKLY, 5)).toBe(
    'Será feita uma transferência toda segunda-feira, durante 5 vezes, até 03/02/2025.',
  );
  expect(describeSeries('04/01/2025', WEEKLY, ENDLESS)).toBe(
    'Será feita uma transferência todo sábado, por tempo indeterminado.',
  );
  expect(repetitionOf('04/01/2025', WEEKLY, ENDLESS).lastDay).toBeUndefined();
});
