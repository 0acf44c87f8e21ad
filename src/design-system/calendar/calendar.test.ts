import { describe, expect, it } from 'vitest';
import { type DayLimits, isDayAllowed, markPeriod, type PeriodChoice, pickPeriodDay } from '.';

describe('markPeriod', () => {
  it.each([
    ['2024-03-05', '2024-03-05', { '2024-03-05': 'only' }],
    ['2024-02-28', '2024-03-01', { '2024-02-28': 'start', '2024-02-29': 'middle', '2024-03-01': 'end' }],
    ['2023-12-31', '2024-01-01', { '2023-12-31': 'start', '2024-01-01': 'end' }],
    ['2024-03-05', undefined, { '2024-03-05': 'only' }],
    ['05/03/2024', '08/03/2024', {}],
    [undefined, undefined, {}],
  ])('marks %s to %s', (first, last, marks) => {
    expect(markPeriod(first, last)).toEqual(marks);
  });
});

describe('pickPeriodDay', () => {
  it.each([
    [['10', '14'], '10', '14', false],
    [['10', '04'], '04', '10', false],
    [['10', '10'], '10', '10', true],
    [['10', '10', '12'], '10', '12', false],
    [['10', '14', '20'], '20', '20', true],
  ])('pressing %o', (pressed, first, last, waits) => {
    const choice = pressed.reduce<PeriodChoice>((chosen, day) => pickPeriodDay(chosen, `2024-03-${day}`), {});
    expect(choice).toEqual({ initialDate: `2024-03-${first}`, finalDate: `2024-03-${last}`, isFinalDate: waits });
  });
});

describe('isDayAllowed', () => {
  it.each<[string, DayLimits, boolean]>([
    ['2024-03-04', {}, true],
    ['2024-03-04', { minDate: '2024-03-04', maxDate: '2024-03-04' }, true],
    ['2024-03-03', { minDate: '2024-03-04' }, false],
    ['2024-03-05', { maxDate: '2024-03-04' }, false],
    ['2024-03-02', { disableWeekend: true }, false],
    ['2024-03-03', { disableWeekend: true }, false],
    ['2024-03-04', { disableWeekend: true }, true],
    ['2027-01-01', { disableWeekend: true }, true],
    ['2027-01-01', { disableWeekend: 'and holidays' }, false],
    ['2027-01-02', { disableWeekend: 'and holidays' }, false],
    ['2027-01-04', { disableWeekend: 'and holidays' }, true],
  ])('%s with %o: %s', (day, limits, allowed) => {
    expect(isDayAllowed(day, limits)).toBe(allowed);
  });
});
