/*
 * Checks the arithmetic of repeated payments: from transfer number to day, back again, and into
 * the sentence shown to the customer.
 */
import { expect, it, test } from 'vitest';
import { RepetitionFrequency } from '../../shared/tables';
import { dayOfTransfer, describeSeries, ENDLESS, repetitionOf, transfersUntil } from './series';

const { WEEKLY, MONTHLY } = RepetitionFrequency;

// February 2025 has no 31st, so that series moves to 01/03 and stays on the first; 2024 is a leap
// year, so 29/02 exists.
test.each([
  ['31/01/2025', MONTHLY, ['01/03/2025', '01/04/2025', '01/05/2025']],
  ['15/01/2025', MONTHLY, ['15/02/2025', '15/03/2025', '15/04/2025']],
  ['29/01/2024', MONTHLY, ['29/02/2024', '29/03/2024', '29/04/2024']],
  ['06/01/2025', WEEKLY, ['13/01/2025', '20/01/2025', '27/01/2025']],
])('a series from %s goes on (%i) on %j', (first, frequency, days) => {
  expect([2, 3, 4].map((number) => dayOfTransfer(first, frequency, number))).toEqual(days);
  // The first day is number 1, so the third of these days is transfer 4.
  expect(transfersUntil(first, frequency, days[2])).toBe(4);
  expect(transfersUntil(first, frequency, first)).toBe(1);
});

it('says in a sentence what will happen', () => {
  // Five weekly transfers span four weeks: 06/01 plus 28 days is 03/02.
  expect(describeSeries('06/01/2025', WEEKLY, 5)).toBe(
    'Será feita uma transferência toda segunda-feira, durante 5 vezes, até 03/02/2025.',
  );
  expect(describeSeries('04/01/2025', WEEKLY, ENDLESS)).toBe(
    'Será feita uma transferência todo sábado, por tempo indeterminado.',
  );
  expect(repetitionOf('04/01/2025', WEEKLY, ENDLESS).lastDay).toBeUndefined();
});
