/*
 * Runs `DateUtil` on a clock fixed to São Paulo, in tables of input and expected text. Reading and
 * writing with patterns come first, then reading without one, comparing, and moving by days or
 * months. Throughout, a date that can't be read or doesn't exist has to end as empty text or
 * `false`, not as an exception.
 */
import { describe, expect, it, vi } from 'vitest';
import { DateUtil } from '.';

// West of Greenwich, a day that is parsed as UTC becomes the day before. And on 4 November 2018 summer time skipped midnight
// here.
process.env.TZ = 'America/Sao_Paulo';

// Each row has the input, the pattern to read it with, the pattern to write and the result. The
// number 5032024 has lost its leading zero and must still be read as 05032024. The year 0001 is
// refused because the `Date` constructor takes 1 for 1901, which no longer equals the year that
// was read.
it.each([
  ['05/03/2024', 'DD/MM/YYYY', 'YYYY-MM-DD', '2024-03-05'],
  ['05032024', 'DDMMYYYY', 'DD.MM.YYYY', '05.03.2024'],
  [5032024, 'DDMMYYYY', 'DD/MM/YYYY', '05/03/2024'],
  ['20240305', 'YYYYMMDD', 'dd/MM/yyyy', '05/03/2024'],
  ['05.03.2024', 'DD.MM.YYYY', 'MMMM/YYYY', 'março/2024'],
  ['2024-03-05', 'YYYY-MM-DD', 'DD [de] MMMM, dddd', '05 de março, terça-feira'],
  ['2024-03-05-14.07.09.123', 'YYYY-MM-DD-HH.mm.ss.SSS', 'DD/MM/YYYY • HH:mm', '05/03/2024 • 14:07'],
  ['2024-03-05-14.07.09.123', 'YYYY-MM-DD', 'ddd D/M/YY', 'ter 5/3/24'],
  ['05 Março 2024', 'DD MMMM YYYY', 'YYYYMMDD', '20240305'],
  ['14:07', 'hh:mm', 'HH:mm', '14:07'],
  ['00:07', 'HH:mm', 'hh:mm', '12:07'],
  ['05', 'MM', 'MMMM', 'maio'],
  ['29/02/2024', 'DD/MM/YYYY', 'DD/MM/YYYY', '29/02/2024'],
  ['04/11/2018', 'DD/MM/YYYY', 'DD/MM/YYYY', '04/11/2018'],
  ['29/02/2023', 'DD/MM/YYYY', 'DD/MM/YYYY', ''],
  ['31/04/2024', 'DD/MM/YYYY', 'DD/MM/YYYY', ''],
  ['01.01.0001', 'DD.MM.YYYY', 'DD/MM/YYYY', ''],
  ['24:00', 'HH:mm', 'HH:mm', ''],
  ['12:60', 'HH:mm', 'HH:mm', ''],
  ['2024-03-05', 'DD/MM/YYYY', 'DD/MM/YYYY', ''],
  ['', 'DD/MM/YYYY', 'DD/MM/YYYY', ''],
  [undefined as any, 'DD/MM/YYYY', 'DD/MM/YYYY', ''],
])('%j from %s to %s is %j', (text, from, to, written) => {
  expect(DateUtil.formatDate(text, from, to)).toBe(written);
});

it('reads the day of a skipped midnight, which some phones take for the evening before', () => {
  // Month 10 is November. Only hour 0 is caught, so the second attempt of `dateOf`, with hour 1,
  // gets a real date on 2 November.
  const skipped = (numbers: number[]) => numbers.slice(0, 4).join() === '1985,10,2,0';
  const construct = (Real: DateConstructor, numbers: [number, number]) =>
    skipped(numbers) ? new Real(1985, 10, 1, 23) : new Real(...numbers);
  // The proxy replaces only construction with `new`. `Date.now`, `Date.UTC` and `instanceof` still
  // reach the real `Date`.
  vi.stubGlobal('Date', new Proxy(Date, { construct }));
  expect(DateUtil.formatDate('02/11/1985', 'DD/MM/YYYY', 'YYYY-MM-DD')).toBe('1985-11-02');
  vi.unstubAllGlobals();
});

// Text without a zone keeps its time of day. With one, it is converted to Brasília: 01:00 in UTC
// is 22:00 on the day before, while 01:00 at -0300 stays as it is.
it.each([
  ['2024-03-05', '2024-03-05 00:00'],
  ['05/03/2024', '2024-03-05 00:00'],
  ['2024-03-05-14.07.09.123456', '2024-03-05 14:07'],
  ['2024-03-05-14.07.09', '2024-03-05 14:07'],
  ['2024-03-05T14:07:09', '2024-03-05 14:07'],
  ['2024-03-05 14:07:09', '2024-03-05 14:07'],
  ['2024-03-05T01:00:00Z', '2024-03-04 22:00'],
  ['2024-03-05T01:00:00-0300', '2024-03-05 01:00'],
  ['ontem', ''],
])('parses %s without a pattern', (text, local) => {
  expect(DateUtil.format(text, 'YYYY-MM-DD HH:mm')).toBe(local);
});

describe('comparisons', () => {
  const morning = new Date(2024, 2, 5, 8);
  const evening = new Date(2024, 2, 5, 20);

  it('compares only the day if the pattern has no time', () => {
    expect(DateUtil.isBefore(morning, evening)).toBe(true);
    expect(DateUtil.isBefore(morning, evening, 'DD/MM/YYYY')).toBe(false);
    expect(DateUtil.isAfter(evening, '05/03/2024', 'DD/MM/YYYY')).toBe(false);
    expect(DateUtil.isAfter('06/03/2024', evening, 'DD/MM/YYYY')).toBe(true);
    // The pattern decides how precisely dates are compared. An input in another known form is
    // still read.
    expect(DateUtil.isAfter('2024-03-06', '05/03/2024', 'DD/MM/YYYY')).toBe(true);
    expect(DateUtil.isAfter(evening, '2024-03-05-19.00.00.000', 'YYYY-MM-DD-HH.mm.ss.SSS')).toBe(true);
    expect(DateUtil.isSameOrBefore('05/03/2024', '05/03/2024', 'DD/MM/YYYY')).toBe(true);
    expect(DateUtil.isSameDate(morning, evening)).toBe(true);
    expect(DateUtil.isSame(morning, evening)).toBe(false);
  });

  it("is false if a date can't be parsed", () => {
    // The functions are called here without their object, so they can't rely on `this`.
    const compare = [DateUtil.isBefore, DateUtil.isAfter, DateUtil.isSameOrBefore, DateUtil.isSameDate, DateUtil.isSame];
    // Two equal texts that can't be read don't count as the same date either.
    expect(compare.some((test) => test('31/02/2024', morning) || test(morning, '') || test('x', 'x'))).toBe(false);
  });
});

// If the target month is too short, its last day is expected: 30 November plus three months is 29
// February. The row from 2018 lands on a day without a midnight.
it.each([
  ['2024-01-31', 1, 'M', '2024-02-29'],
  ['2023-11-30', 3, 'M', '2024-02-29'],
  ['2024-03-31', -1, 'M', '2024-02-29'],
  ['2024-02-29', 1, 'y', '2025-02-28'],
  ['2023-12-31', 1, 'd', '2024-01-01'],
  ['2018-11-03', 1, 'd', '2018-11-04'],
  ['2024-03-05T23:30:00', 45, 'm', '2024-03-06T00:15:00'],
  ['31/02/2024', 1, 'd', ''],
] as const)('%s and %i %s is %s', (date, amount, unit, moved) => {
  expect(DateUtil.add(date, amount, unit)).toBe(moved);
});

it('finds the start, the end and the name of a month', () => {
  expect(DateUtil.firstDayOfMonth('2024-02-15')).toBe('2024-02-01');
  expect(DateUtil.lastDayOfMonth('2024-02-15', 'DD/MM/YYYY')).toBe('29/02/2024');
  expect(DateUtil.subtract('31/03/2024', 1, 'M', 'DD/MM/YYYY')).toBe('29/02/2024');
  expect(DateUtil.getMonthName('2024-05-01')).toBe('maio');
  // Counts from 0, unlike the month numbers in written dates.
  expect(DateUtil.convertNumberToMonthName(0, true)).toBe('janeiro');
  expect(DateUtil.newDate(DateUtil.convertDate('05.03.2024', '.'))).toEqual(new Date(2024, 2, 5));
});
