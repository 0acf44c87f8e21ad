/*
 * Tests the agenda, the totals of scheduled payments, the offer below them and a company's
 * statement. Rules for dates and totals are checked as plain functions, the dates against a fixed
 * today. The other tests start a sandbox, log a customer in, enter a screen, and then press and
 * read what is on it.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { KovNavigation } from '@/core/navigation';
import { press, pressLabel, see, stack, type } from '@/journeys/flow/testing';
import { startSandbox } from '@/sandbox';
import { getEventInfo } from '../company/future-events';
import { fetchEvents } from '../entries/operations';
import { targetOf } from '../future/info-card';
import { fetchInfoCardParams, incrementVisualizationCounter } from '../future/operations';
import { readSingleTotal, readSplitTotal } from '../future/totals';
import { financeScreens } from '../screens';
import { enter, gone, overhear, prepareManager } from '../testing';
import { dayInNextMonth, debitsUntil } from './days';

prepareManager(financeScreens);

/**
 * Passed as `now` to the functions for dates, so that their results don't depend on the clock.
 */
const TODAY = '2026-05-20';

// 31 January becomes 28 February because "2026-02-31" sorts after the last day of that month. 3
// April leads to 20 May, not 3 May, because the current month selects today. The two undefined
// results belong to months whose first day is outside the window.
test.each([
  ['2026-01-31', 1, '2026-02-28'],
  ['2026-04-03', 1, TODAY],
  ['2027-04-10', 1, '2027-05-10'],
  ['2027-05-10', 1, undefined],
  ['2024-06-10', -1, undefined],
] as const)('from %s, going %i months further selects %s', (day, step, next) =>
  expect(dayInNextMonth(day, step, TODAY)).toBe(next),
);

// `debitsUntil` moves the end of a past day's period up to today, so 2 May gets the same heading
// as 20 May. Only the later day gets the heading with a range.
test('slips are only "for today" on this exact date', () => {
  expect(['2026-05-02', TODAY, '2026-06-20'].map((day) => debitsUntil(day, TODAY).title)).toEqual([
    'Débitos autorizados para hoje, 20/05',
    'Débitos autorizados para hoje, 20/05',
    'Débitos autorizados de hoje até o dia 20/06',
  ]);
});

test('the agenda shows a day with its scheduled payments, searches the month, and passes its day to a new entry', async () => {
  const { bank, phone, logIn } = startSandbox();
  await logIn('marina');
  const from = bank.customers.marina.accounts[0];
  bank.schedule({ from, amount: 4321, date: new Date(2026, 4, 29, 9), description: 'Pix agendado', counterpart: 'Zeca Luz' });
  await enter('Agenda');
  // The label ends with `DOT_LABEL`, so this also needs the dots to be loaded and to include the
  // payment scheduled above.
  await pressLabel('29 de maio de 2026, sexta, com lançamentos');
  await see('Zeca Luz');
  await see('Débitos autorizados de hoje até o dia 29/05');
  await see('Academia Corpo Leve');

  await type('Pesquisar no mês', 'aquarela');
  await see('Curso de Aquarela');
  await gone('Agenda diária');
  await type('Pesquisar no mês', 'xyz');
  await see('Hmm... Nenhum resultado encontrado.');

  await press('Adicionar lançamento');
  await press('Despesa');
  await waitFor(() => expect(stack()?.at(-1)).toBe('InsertEvent'));
  // The day pressed in the calendar has to survive the two searches and reach the form for the new
  // entry.
  expect(KovNavigation.navigation?.getState().routes.at(-1)?.params).toMatchObject({
    params: { id: '2', selectedDate: '2026-05-29' },
  });
  expect(phone.reported.map((event) => event.slice(1, 4))).toContainEqual(['Tesvar', 'AGENDA||INSERIR_LANCAMENTO', 'Agenda']);
});

test("totals of scheduled payments: an unknown kind isn't included, and a missing number counts as none", () => {
  const total = {
    quantidadeTransacao: 2,
    valorTransacao: 5,
    valorTransacaoKovara: 0,
    codigoNaturezaContabilTransacaoKovara: 'C',
    valorTransacaoOpenFinance: 5,
    codigoNaturezaContabilTransacaoOpenFinance: 'D',
  } as const;
  // `total` lacks `codigoNaturezaContabilTransacao`, so its sign is unknown and reading it must
  // throw. With "D", the value 5 becomes -500 cents.
  expect(() => readSingleTotal(total)).toThrow('somatório de agendamentos');
  expect(readSingleTotal({ ...total, codigoNaturezaContabilTransacao: 'D' }).cents).toBe(-500);
  expect(readSplitTotal({ ...total, quantidadeTransacaoOpenFinance: 2 }).count).toBe(2);
});

test('the offer below the scheduled payments is loaded once, and only opens screens that exist', async () => {
  const { bank, phone, logIn } = startSandbox();
  await logIn('marina');
  const sent = overhear(bank);
  await enter('FutureEvents', { comeFromHome: true });
  await pressLabel('Ver planejamento');
  await waitFor(() => expect(stack()?.at(-1)).toBe('Planning'));
  await gone('Planeje seus gastos');
  // Each of the two requests must have been sent exactly once, with the same origin.
  expect([sent(fetchInfoCardParams), sent(incrementVisualizationCounter)]).toEqual(
    Array(2).fill([{ origem: 'agendamentos_home' }]),
  );
  expect(phone.reported.flat()).toContain('CONFIRMAÇÃO_INFOCARD_TITULO_PLANEJE_SEUS GASTOS');

  // None of these pairs may give a target. "Planning" is a screen that exists, so the last two
  // show that its name isn't enough without a suitable kind of link.
  const links = [
    ['NAVIGATE', 'Nowhere'],
    ['OPEN', 'evil:Nowhere'],
    ['OPEN', 'Planning'],
    ['BROWSE', 'Planning'],
  ];
  for (const [textoLinkServico, textoLinkEncaminhamento] of links) {
    expect(targetOf({ textoLinkServico, textoLinkEncaminhamento })).toBeUndefined();
  }
});

test("a company's statement has only the entries of its account, and shows two identical future entries as two", async () => {
  const { bank, logIn } = startSandbox();
  await logIn('aurora');
  // Scheduled twice below, so that the two entries differ in nothing that the customer sees.
  const twin = { from: bank.customers.aurora.accounts[0], amount: 1234, date: new Date(2026, 4, 21, 9), description: 'Frete' };
  bank.schedule(twin);
  bank.schedule(twin);
  const sent = overhear(bank);
  await enter('CompanyAccountStatement');
  await see('Paulo Menezes');
  expect(sent(fetchEvents)).toMatchObject([{ codigoAgenciaOrigem: 1234, numeroContaOrigem: 80321 }]);
  await press('Lançamentos futuros');
  await see('Frete');
  expect(screen.getAllByText('− R$ 12,34')).toHaveLength(2);
  // The same event must get different keys for the positions 0 and 1, or the list would have two
  // rows with one key.
  const event = { codigoHistorico: 1, textoHistorico: 'Frete', valor: 5, sinalLancamentoFuturo: 'D' };
  expect(getEventInfo(event, 0).key).not.toBe(getEventInfo(event, 1).key);
});
