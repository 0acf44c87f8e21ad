/*
 * Checks the statement's rules on plain values, without mounting a screen: amounts and balances,
 * rows and day titles, filters, sorting, search terms, key lines and cancelling. Several tests
 * share `may`, a month that readStatement builds once when the module loads, so a change to its
 * rows moves the expectations in all of them. The last test needs a clock that stands at 15 May
 * 2026.
 */
import { expect, test } from 'vitest';
import { periodOf } from '@/journeys/periods/periods';
import { keyLine } from './detail/facts';
import { detailsType, mayCancel } from './detail/kinds';
import { mountHeaderTitle, shortDayTitle } from './list/days';
import {
  DEFAULT_FILTER_PARAMS,
  daysUntilToday,
  type Filters,
  keptBy,
  MOVEMENTS,
  recentsBankPosting,
  sortDays,
  toggleCategory,
} from './newer/filters';
import { centsOf } from './record/entry';
import { ORDER, orderOf } from './record/order';
import { availableBalance, readStatement } from './record/statement';
import { termsOf } from './search/terms';
import { preparePickerData, rowsOf } from './tabs/rows';

/**
 * The default amount is for tests in which only the day and the title matter.
 */
const row = (data: string, textoHistorico: string, valor = '1,00 D') => ({ data, textoHistorico, valor });
const opening = row('30/04/2026', 'Saldo Anterior', '100,00 C');
/**
 * The amounts add up in cents: 10000 - 15010 = -5010 after 9 May, then + 100000 - 20 = 94970,
 * which the closing row repeats.
 */
const rows = [
  opening,
  row('09/05/2026', 'Pix enviado', '150,10 D'),
  row('10/05/2026', 'SALARIO', '1.000,00 C'),
  row('10/05/2026', 'Compra no débito', '0,20 D'),
  row('15/05/2026', 'S A L D O', '949,70 C'),
];
const may = readStatement({ contas: [{ lancamentos: rows }], lancamentosFuturosV3: [row('20/05/2026', 'Condomínio')] });
const titles = (entries: { title: string }[]) => entries.map(({ title }) => title);

test('an amount keeps its cents and its sign, with or without an indicator', () => {
  // The space before the letter is optional, and a minus sign works without a letter. toEqual
  // tells 0 from -0, so the last text also proves that a debit of nothing stays a plain 0.
  const texts = ['1.234,56 C', '1.234,56 D', '1.234,56D', '-1.234,56', '1.234,56', '0,00 D'];
  expect(texts.map(centsOf)).toEqual([123456, -123456, -123456, -123456, 123456, 0]);
});

test("balance rows aren't transactions, and each day ends with its own balance", () => {
  expect(titles(may.entries)).toEqual(['Pix enviado', 'SALARIO', 'Compra no débito']);
  // 10 May has two entries. The first leaves 94990, and the second replaces it with 94970.
  expect(Object.fromEntries(may.dayBalances)).toEqual({ '09/05/2026': -5010, '10/05/2026': 94970 });
  // Adds a second block, as after a move to another branch. The balance must come from that last
  // block alone.
  const balanceOf = (...last: typeof rows) =>
    readStatement({ contas: [{ lancamentos: rows }, { lancamentos: last }] }).balance?.cents;
  // The closing row comes first, then the opening row. With neither, there is no balance, although
  // the first block has one.
  expect([balanceOf(...rows), balanceOf(opening), balanceOf(rows[1])]).toEqual([94970, 10000, undefined]);
  const failed = { ...may, record: { valorDisponivelContaCorrente: 'error' } };
  // In the current month, "error" falls back to the balance among the entries. In a past month it
  // stays undefined.
  expect([true, false].map((isCurrent) => availableBalance(failed, isCurrent))).toEqual([94970, undefined]);
});

test('the older version keeps the opening balance, whichever day is selected', () => {
  // The opening row is dated 30 April, but selecting day 10 only removes the Pix of 9 May.
  expect(titles(rowsOf(may, { ordering: 'default', fromDay: 10 }))).toEqual([
    'Saldo Anterior',
    'SALARIO',
    'Compra no débito',
    'Condomínio',
  ]);
  // No booked entry is left from day 11 on. With the newest first, the scheduled entry leads and
  // the opening balance closes the list.
  expect(titles(rowsOf(may, { ordering: 'descending', fromDay: 11, showsFuture: true }))).toEqual([
    'Condomínio',
    'Saldo Anterior',
  ]);
  const days = preparePickerData(may.balance);
  // The balance is dated 15 May, so the picker ends there, and index 14 is the 15th.
  expect([days.length, days[0], days[14].value]).toEqual([15, { label: '1', value: '01/05/2026' }, '15/05/2026']);
  expect([mountHeaderTitle('15/05/2026', 'default'), shortDayTitle('15/05/2026')]).toEqual([
    '15 DE MAIO, SEXTA-FEIRA',
    '15 de maio, sexta',
  ]);
});

// The second case combines two filters: the salary of the same day drops out because it is a
// credit. In the third, "Salário" finds "SALARIO" despite the accent and the capitals.
test.each<[Partial<Filters>, string[]]>([
  [{ movement: MOVEMENTS.IN_FLOW }, ['SALARIO']],
  [{ movement: MOVEMENTS.OUT_FLOW, day: '10' }, ['Compra no débito']],
  [{ category: ['Salário', 'Pix'] }, ['Pix enviado', 'SALARIO']],
])('the filters %j show %j', (filters, left) => {
  expect(titles(may.entries.filter(keptBy({ ...DEFAULT_FILTER_PARAMS, ...filters })))).toEqual(left);
});

// The entries a and c share a day but aren't neighbours. a stays before c in both directions, so
// only the days change places.
test('sorting moves whole days, and both versions understand the setting', () => {
  const { entries } = readStatement({
    contas: [{ lancamentos: [row('03/05/2026', 'a'), row('02/05/2026', 'b'), row('03/05/2026', 'c')] }],
  });
  const sorted = (stored?: string) => titles(sortDays(entries, orderOf(stored))).join('');
  expect([undefined, 'descending', ORDER.MOST_RECENT, 'default', ORDER.OLDEST].map(sorted)).toEqual([
    'acb',
    'acb',
    'acb',
    'bac',
    'bac',
  ]);
});

// "Todas" never stands beside another category. It gives way to the first one chosen, returns when
// the last one is removed, and replaces all others when pressed.
test.each([
  [['Todas'], 'Pix', ['Pix']],
  [['Pix'], 'Pix', ['Todas']],
  [['Pix'], 'Saque', ['Pix', 'Saque']],
  [['Pix', 'Saque'], 'Pix', ['Saque']],
  [['Pix', 'Saque'], 'Todas', ['Todas']],
])('with the categories %j, pressing %s results in %j', (chosen, pressed, left) =>
  expect(toggleCategory(chosen, pressed)).toEqual(left),
);

test('a badge has space for one digit', () =>
  expect([9, 10].map((count) => recentsBankPosting(count).label)).toEqual(['9', '9+']));

// The results are four words and an amount. Quotes are removed, "1/05" becomes "01/05", the last
// of two amounts wins, and a fifth word is dropped.
test.each([
  ['mercado 23,40 hoje', ['mercado', 'hoje', '', '', '23,40']],
  ['pix para "Ana" em 1/05, R$1.200,00', ['pix', 'Ana', '01/05', '', '1.200,00']],
  ['IPVA 2024 10,00 20,00 tres quatro cinco', ['IPVA', '2024', 'tres', 'quatro', '20,00']],
])('"%s" is searched for as %j', (text, terms) => expect(Object.values(termsOf(text))).toEqual(terms));

// Kinds 1 and 9 have no line even with a key. Kind 2 loses its leading zeros before it is masked,
// kind 5 gets its @ back in place of the space, and kind 7 is cut after the third group.
test.each([
  [1, '12345678909', undefined],
  [2, '00012345678909', 'Chave: ***.456.789-**'],
  [3, '11222333000181', 'Chave: 11.222.333/0001-81'],
  [4, '+5561999990000', 'Chave: (61) 99999-0000'],
  [5, 'ana exemplo.com.br', 'Chave: ana@exemplo.com.br'],
  [7, '123e4567-e89b-42d3-a456-426614174000', 'Chave: 123e4567-e89b-42d3...'],
  [9, '12345678909', undefined],
])('a key of the kind %i', (tipoChave, chave, line) => expect(keyLine({ tipoChave, chave })).toBe(line));

test('the code determines the detail screen; a payment order can never be cancelled here', () => {
  const kinds = [120, 223, 438, 375, 1].map((codigoHistorico) => detailsType({ codigoHistorico }));
  expect(kinds).toEqual(['TransferenciaCCPoupanca', 'Doc', 'Ted', 'Convenio', undefined]);
  // A Pix follows the bank's indicator, while a payment order is refused even with "1".
  const cases = [
    ['1', 'PIX'],
    ['0', 'PIX'],
    ['1', 'ORDEM DE PAGAMENTO'],
  ];
  expect(
    cases.map(([indicadorCancelamento, tipoAgendamento]) => mayCancel({ ...opening, indicadorCancelamento, tipoAgendamento })),
  ).toEqual([true, false, false]);
});

test('the current month only contains days that have started', () => {
  // Past months count in full, including 29 days for February in a leap year.
  expect(['2026-05', '2025-05', '2024-02'].map((id) => daysUntilToday(periodOf(id)))).toEqual([15, 31, 29]);
});
