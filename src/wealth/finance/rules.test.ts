/*
 * Pins down the calculations and texts that the finance screens share: how months are cut, how
 * days, accounts and banks are named, and how amounts are added and signed. The functions are
 * called directly, with the current day passed in where it matters, so the results don't depend on
 * when the tests run.
 */
import { expect, test } from 'vitest';
import { accountText, getFormatedBalanceDate } from './accounts/texts';
import { centsOf, type FinanceEntry } from './entries/entry';
import { bankName, getSectionNameFromDate, sourceText, withSign } from './entries/texts';
import { isCurrent, MAX_NUMBER_MONTHS, monthsOnOffer, periodsOf, periodTitle, rangeTitle } from './period/period';
import { expectedTotal } from './statement/operations';

// A month belongs to its first day's number: starting on day 10, January 9 is still in the month
// from December 10. If a month is too short for day 31, its last day is used, so that February
// starts on the 28th and the month before it ends on the 27th.
test.each([
  [1, '2024-03-05', ['2024-02-01 2024-02-29', '2024-03-01 2024-03-31', '2024-04-01 2024-04-30']],
  [10, '2024-01-09', ['2023-11-10 2023-12-09', '2023-12-10 2024-01-09', '2024-01-10 2024-02-09']],
  [10, '2024-01-10', ['2023-12-10 2024-01-09', '2024-01-10 2024-02-09', '2024-02-10 2024-03-09']],
  [31, '2023-03-15', ['2023-01-31 2023-02-27', '2023-02-28 2023-03-30', '2023-03-31 2023-04-29']],
])("months starting on day %i don't overlap, and on %s one of them is the current one", (day, now, expected) => {
  const periods = periodsOf(day, 2, 1, now);
  expect(periods.map(({ firstDay, lastDay }) => `${firstDay} ${lastDay}`)).toEqual(expected);
  expect(periods.map((period) => isCurrent(period, now))).toEqual([false, true, false]);
});

test('no more months are offered than there is data for', () => {
  // A negative number and one that is too large both lead to the maximum.
  expect([6, -1, 99].map((wanted) => monthsOnOffer(wanted, '2026-05-20'))).toEqual([6, MAX_NUMBER_MONTHS, MAX_NUMBER_MONTHS]);
  expect(monthsOnOffer(undefined, '2021-03-02')).toBe(3);
});

test("titles only contain the year if it isn't the current one", () => {
  const now = '2024-05-20';
  expect(periodTitle({ firstDay: '2023-03-10' }, now)).toEqual({ label: 'MAR/2023', accessibilityLabel: 'março de 2023' });
  expect(rangeTitle({ firstDay: '2024-03-05', lastDay: '2024-03-05' }, now).label).toBe('05/MAR');
  // The year is decided for each end of the range separately.
  expect(rangeTitle({ firstDay: '2023-12-30', lastDay: '2024-01-02' }, now).label).toBe('30/DEZ/2023 a 02/JAN');
  expect(['2024-05-20-08:00:00', '2024-07-03-09:30:12', ''].map((stamp) => getFormatedBalanceDate(stamp, now))).toEqual([
    'Hoje, 08h00',
    '03/07, 09h30',
    '-',
  ]);
});

test('a section has the name of its day', () => {
  const days = ['2024-01-01', '2023-12-31', '2023-12-29', '2024-01-02'];
  // Calendar days count, not hours: at 23:50, the next day is only minutes away but still goes by
  // its weekday.
  expect(days.map((day) => getSectionNameFromDate(day, new Date(2024, 0, 1, 23, 50)))).toEqual([
    'Hoje',
    'Ontem',
    'Sexta, 29 de dezembro de 2023',
    'Terça, 2 de janeiro',
  ]);
});

test('accounts and cards are described with the available data', () => {
  // The branch is padded to four digits, and a check digit of 0 is shown like any other. A branch
  // of 0, however, counts as missing.
  expect(accountText({ branch: 123, number: 45678, digit: 0 })).toEqual({
    text: '0123 • 45678-0',
    spoken: 'Agência: 0123. Conta: 45678 Dígito: 0',
  });
  expect(accountText({ branch: 0, number: 45678 }).text).toBe('-45678');
  const card = (ending: number) =>
    sourceText({
      codigoOrigemTransacao: '9',
      textoBandeiraCartao: 'ELO',
      codigoIdentificadorCartaoTransacao: ending,
    } as FinanceEntry);
  // Card endings are padded too, and an ending of 0 leaves the text empty even though the brand is
  // known.
  expect([card(937).text, card(0).text]).toEqual(['ELO 0937', '']);
});

test('an entry names its bank by the clearing code if the name is missing, unless the customer has added it', () => {
  const bankOf = (codigoCompensacaoInstituicao: number, indicadorTransacaoInclusao?: string) =>
    bankName({ codigoCompensacaoInstituicao, indicadorTransacaoInclusao } as FinanceEntry);
  // Codes are padded to three digits. The "M" marks an entry that the customer added, which
  // belongs to no bank.
  expect([bankOf(999), bankOf(77), bankOf(999, 'M')]).toEqual(['Kovara', 'Banco 077', undefined]);
});

test('payments scheduled here and at other banks are added up with their signs', () => {
  // 100.10 coming in and 150.30 going out make -50.20, expected as exactly -5020 cents.
  const here = { valorTransacaoKovara: 100.1, codigoNaturezaContabilTransacaoKovara: 'C' } as const;
  expect(expectedTotal({ ...here, valorTransacaoOpenFinance: 150.3, codigoNaturezaContabilTransacaoOpenFinance: 'D' })).toBe(
    -5020,
  );
});

test("an entry without its amount isn't one of R$ 0,00", () => {
  // A zero has no sign, while a missing amount becomes a dash, so that unknown isn't mistaken for
  // nothing.
  const amounts = [{ valorTransacao: 5, codigoNaturezaContabilTransacao: 'C' }, { valorTransacao: 0 }, {}];
  expect(amounts.map((entry) => withSign(centsOf(entry as FinanceEntry)))).toEqual(['+ R$ 5,00', 'R$ 0,00', '—']);
});
