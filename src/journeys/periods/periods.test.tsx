/*
 * Checks the list of months, their labels, and when choosing a month loads it. The list is tested
 * on its own, while the other tests render `Screen`, which joins `useMonths` and `MonthFrame`.
 * Each test first sets the date with `todayIs`, because the newest month and the year in labels
 * depend on the clock.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import type { Month } from '@/design-system/calendar/months';
import { MonthFrame } from './MonthFrame';
import { mountPeriodLabel, preparePeriods, yearsOf } from './periods';
import { useMonths } from './useMonths';

/**
 * Replaces only `Date`, because the waiting `find` queries need timers that run. Midday keeps the
 * date clear of midnight.
 */
const todayIs = (day: string) => vi.useFakeTimers({ toFake: ['Date'], now: new Date(`${day}T12:00`) });
afterEach(() => void vi.useRealTimers());

// Going back from the 31st date by date could skip shorter months, hence both ends of May.
test.each(['2026-05-01', '2026-05-31'])('on %s the last five years contain every month once', (day) => {
  todayIs(day);
  const periods = preparePeriods();
  expect(periods[0]).toEqual({ id: '2026-05', date: '00052026', month: 'mai/26', mesAno: '052026', monthComplete: 'maio/2026' });
  expect(new Set(periods.map(({ id }) => id)).size).toBe(61);
  expect([periods[0], periods[5]].map((each) => mountPeriodLabel(each))).toEqual(['MAI', 'DEZ/25']);
  const years = yearsOf(periods).map(({ year, months }) => `${year}: ${months.length}`);
  // 60 months before May 2026 is May 2021, so 5 + 4 × 12 + 8 = 61.
  expect(years).toEqual(['2026: 5', '2025: 12', '2024: 12', '2023: 12', '2022: 12', '2021: 8']);
});

function Screen({ newest, ...props }: Pick<ComponentProps<typeof MonthFrame>, 'query' | 'onLoad'> & { newest?: Month }) {
  const months = useMonths(undefined, newest);
  return (
    <MonthFrame {...props} months={months}>
      <Text>Conteúdo de {months.period.month}</Text>
    </MonthFrame>
  );
}

test("in January, last year's months have their year, even if this one isn't there yet", async () => {
  todayIs('2027-01-10');
  // The label's year is compared with the clock's 2027, not with the newest month's 2026.
  render(<Screen newest="2026-12" />);
  await screen.findByText('DEZ/26');
});

test('screen readers only meet the months around the selected one, and the way to all others', async () => {
  todayIs('2026-05-10');
  render(<Screen />);
  const names = () => screen.getAllByRole('button').map((each) => each.getAttribute('aria-label')?.split(', ').at(-1));
  await screen.findAllByText(/21$/); // the oldest ones are drawn last
  expect(names()).toEqual(['janeiro/2026', 'fevereiro/2026', 'março/2026', 'abril/2026', 'maio/2026', 'Outros períodos']);
  fireEvent.click(screen.getByLabelText('janeiro/2026', { exact: false }));
  // The row starts four months before the selected one: January for May, September for January.
  expect(names()[0]).toBe('setembro/2025');
});

const GRID = 'Outros períodos';
const failure = new Error('The bank is closed');
// Each row has a title, the presses, what the query reports, and the loads expected. "again" marks
// a load of the month that is already selected, so May has none after April.
test.each([
  ['opening the grid loads nothing', [GRID, 'maio/2026'], {}, []],
  ['after a failure the month is loaded again', [GRID, 'maio/2026'], { error: failure }, ['052026 again']],
  ['a month that is only old is loaded again too', [GRID, 'maio/2026'], { reloadError: failure }, ['052026 again']],
  ['after an older month the requested one is loaded again too', ['abril/2026', GRID, 'maio/2026'], {}, ['042026', '052026']],
  ['the visible month is loaded again', ['maio/2026'], {}, ['052026 again']],
])('%s', async (_, presses, result, expected) => {
  todayIs('2026-05-10');
  const loads: string[] = [];
  const query = { error: null, reloadError: null, ...result };
  render(<Screen query={query} onLoad={({ mesAno }, isAgain) => loads.push(mesAno + (isAgain ? ' again' : ''))} />);
  for (const name of presses) {
    fireEvent.click(await screen.findByLabelText(name, { exact: false }));
    expect(screen.queryByText(/^Conteúdo/) === null).toBe(name === GRID);
  }
  expect(loads).toEqual(expected);
  screen.getByText('Conteúdo de mai/26');
});
