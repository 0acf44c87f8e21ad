/*
 * Tests the statement screens from the customer's side, with a sandbox in place of the bank. A
 * test usually calls enter to log a customer in and open a screen, then presses and reads what is
 * shown through the small helpers. Requests go through the gateway, where a test can replace the
 * answer of one operation, hold it back or count what was sent. What the app reports to the phone
 * is collected in the sandbox and read with events.
 */
import { cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { KovAccountType } from '@/core/accounts';
import { BASE_BUNDLE, BUNDLES, closeBundles } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { AccessibilityUtil } from '@/core/device';
import { BundleStage, KovNavigation } from '@/core/navigation';
import { registerJourneyOpener } from '@/core/ports';
import { findNews } from '@/core/publisher/operations';
import { bankChanged } from '@/core/query';
import { forgetAnswers, isAsking } from '@/core/query/testing';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { prepareStage, press, pushScreen, see, stack } from '@/journeys/flow/testing';
import { answering, lostAfter, rewritten, standBefore, withoutContent } from '@/journeys/testing';
import { type Account, startSandbox, writeMoney } from '@/sandbox';
import { fetchScreen, screenRequest } from '@/templates/description/operations';
import '@/ui-kit/register';
import { requestCancelScheduling, requestDetailing } from './detail/operations';
import { checkingPdf, requestDownloadCsv, salaryPdf } from './download/operations';
import { requestMonthlyStatement } from './monthly/operations';
import { monthlyStatementScreens } from './monthly/screens';
import { PILOT_APP_CONSTANTS } from './pilots';
import {
  ConsultPeriodSalary,
  consultAccountStatementV5,
  consultPeriodChecking,
  consultPeriodFutureRelease,
  consultPeriodSavings,
} from './record/operations';
import { statementScreens } from './screens';
import { fetchAdvancedSearch } from './search/operations';

const { NEW_STATEMENT, SALARY_STATEMENT, STATEMENT_SHARE } = PILOT_APP_CONSTANTS;
const Multibank = () => <Text>Todos os bancos</Text>;
// Start is an empty screen at the bottom of the stack, so that a test can prepare its data before
// it opens a statement and can see where the app returns to.
defineBundle({ name: BASE_BUNDLE, scenes: { Start: { screen: () => null }, ...statementScreens, ...monthlyStatementScreens } });
// Takes the place of the statement of all banks, so that the tests of that offer can recognise its
// text and close it again.
defineBundle({ name: BUNDLES.INVESTIMENTO, isBusiness: true, scenes: { EventsStatement: { screen: Multibank } } });

// The months count from 0, so this is 15 May 2026 at 20:00. The dates and month names in the tests
// depend on it: May is the current month, and 16 May is already in the future.
prepareStage(new Date(2026, 4, 15, 20));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
// Tests change accounts, entries and answers directly, so each one gets a new bank and a new
// gateway. Within a test both survive a second call of enter.
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});

/**
 * Clears the screen, the user and the remembered answers first, because some tests enter several
 * times and must not see data of the previous customer. The pilots are set after the login, which
 * provides the account, and before the first render. The accounts of the returned customer are
 * those the sandbox answers from, so a test that changes them changes what the bank tells.
 */
async function enter(
  who: 'marina' | 'bento' | 'aurora' | 'lia' | 'helena',
  pilots: string[] = [],
  route = 'AccountStatementEntry',
  params = {},
) {
  cleanup();
  KovUser.clear();
  forgetAnswers();
  const customer = await sandbox.logIn(who);
  Object.assign(KovUser.account ?? {}, { pilotList: pilots });
  render(<BundleStage />);
  await waitFor(() => expect(stack()).toEqual(['Start']));
  pushScreen(route, { animated: false, ...params });
  return customer;
}

/**
 * Waits until the label appears and takes the first match, as several elements may carry the same
 * one.
 */
const pressLabel = async (label: string | RegExp) => fireEvent.click((await screen.findAllByLabelText(label))[0]);
/**
 * Any white space, also the no-break space, becomes a plain space, so that the text can be
 * compared with that of writeMoney.
 */
const balances = () => screen.queryAllByTestId('statement-balance').map(({ textContent }) => textContent?.replace(/\s/g, ' '));
const seeBalance = (cents: number) => waitFor(() => expect(balances()).toContain(writeMoney(cents)));
/**
 * Text of react-native-web carries a dir attribute, so this collects the texts of a row one by
 * one. A row reads like "Pagamento de boleto, − R$ 480,11, Escola Ipê", which lets tests compare
 * its start or split it at the comma.
 */
const textsOf = (row: Element) => [...row.querySelectorAll('[dir]')].map(({ textContent }) => textContent).join(', ');
const rows = () => screen.queryAllByTestId('statement-entry').map(textsOf);
/**
 * Of a reported event, the category is at place 1 and the two values after it are returned, for
 * example ['ORDERING', 'default'].
 */
const events = (category: string) =>
  sandbox.phone.reported.filter((told) => told[1] === category).map((told) => told.slice(2, 4));
/**
 * The balance after the last entry before the given month, which needs entries in order of date.
 * Months count from 0: with 3 the limit is 1 April, so the result is the balance at the end of
 * March. Without an earlier entry it is 0.
 */
const balanceBefore = ({ entries }: Account, month: number) =>
  entries.findLast(({ date }) => date < new Date(2026, month))?.balance ?? 0;

// The pilot for the newer version isn't enough by itself: aurora, and bento with a screen reader,
// still get the older menu. Likewise the pilot for salary statements adds no tab for lia.
test.each([
  ['bento', [], false, ['CONTA CORRENTE', 'FATURA DO CARTÃO', 'POUPANÇA']],
  ['bento', [SALARY_STATEMENT], false, ['CONTA CORRENTE', 'FATURA DO CARTÃO', 'POUPANÇA', 'CONTA SALÁRIO']],
  ['lia', [SALARY_STATEMENT], false, ['CONTA CORRENTE']],
  ['aurora', [NEW_STATEMENT], false, ['CONTA CORRENTE']],
  ['bento', [NEW_STATEMENT], true, ['CONTA CORRENTE', 'FATURA DO CARTÃO', 'POUPANÇA']],
  ['bento', [NEW_STATEMENT], false, ['Lançamentos', 'Futuros']],
] as const)('%s with the pilots %j (screen reader: %s) gets the menu %j', async (who, pilots, listens, tabs) => {
  // Restored when the test finishes, even if it fails, so that the other cases don't inherit the
  // screen reader.
  const reader = vi.spyOn(AccessibilityUtil, 'isScreenReaderEnabled').mockReturnValue(listens);
  onTestFinished(() => reader.mockRestore());
  const { accounts } = await enter(who, [...pilots]);
  await seeBalance(accounts[0].balance);
  // Digits are removed from the tabs, so that the comparison depends only on their names.
  expect([...document.querySelectorAll('[role=tab]')].map(({ textContent }) => textContent?.replace(/\d/g, ''))).toEqual(tabs);
});

test.each([
  ['older', [], 'AccountStatementEntry', consultPeriodChecking],
  ['newer', [NEW_STATEMENT], 'AccountStatementEntry', consultPeriodChecking],
  ['short', [], 'MonthlyAccountStatement', requestMonthlyStatement],
])("in the %s version a late or failed month never appears under another one's name", async (_, pilots, route, operation) => {
  const [account] = (await enter('marina', pilots, route)).accounts;
  await seeBalance(account.balance);

  // Holds the answer for April back. The request only goes on to the bank when the test calls
  // late, and until then neither the balance nor the rows of May may remain on the screen.
  let late: (() => Promise<unknown>) | undefined;
  gateway.at(operation, (pass) => new Promise((resolve) => (late = () => pass().then(resolve))));
  await pressLabel(/abril\/2026/);
  await waitFor(() => expect(late).toBeDefined());
  expect([balances(), rows()]).toEqual([[], []]);

  // Without an answer, at lets the operation reach the bank again. March therefore loads at once,
  // while April is still waiting.
  gateway.at(operation);
  await pressLabel(/março\/2026/);
  await seeBalance(balanceBefore(account, 3));
  // Now April arrives after March. Once no request is open, the only balance must still be that of
  // the end of March, which balanceBefore finds with 3.
  await late?.();
  await waitFor(() => expect(isAsking()).toBe(false));
  expect(balances()).toEqual([writeMoney(balanceBefore(account, 3))]);

  // A failed month must show the error alone, without the balance or rows of March.
  gateway.at(operation, answering(500));
  await pressLabel(/fevereiro\/2026/);
  await see('Não foi possível carregar');
  expect([balances(), rows()]).toEqual([[], []]);
});

test.each(['AccountStatementEntry', 'AccountStatementList'])(
  "without a balance from the bank %s doesn't claim R$ 0,00",
  async (route) => {
    // The entry has an amount, but nothing in the answer tells a balance. Both operations get this
    // answer, so that the same test serves both screens.
    const lancamentos = [{ data: '08/05/2026', textoHistorico: 'Escola', valor: '3.250,00 D' }];
    const answer = answering(200, { servicoExtratoCC: { contas: [{ lancamentos }] } });
    for (const operation of [consultPeriodChecking, consultAccountStatementV5]) gateway.at(operation, answer);
    await enter('marina', [], route, { period: { abrangencia: 7 } });
    await see('Escola');
    expect(balances()).toEqual(['-']);
  },
);

test("the month is loaded even if the future entries fail, and an empty response isn't an empty month", async () => {
  gateway.at(consultPeriodFutureRelease, answering(500));
  // The assistant passes its token as JSON in a string. The status reported for it must be true,
  // although the request for the future entries fails.
  const { accounts } = await enter('bento', [SALARY_STATEMENT], 'AccountStatementEntry', {
    opr: 'EXT',
    params: '{"token":"t1"}',
  });
  await seeBalance(accounts[0].balance);
  // Exactly one request: the failed one isn't repeated by itself.
  expect(gateway.sent(consultPeriodFutureRelease)).toBe(1);
  expect(sandbox.phone.reported).toContainEqual(['sendGoogleAssistantActionStatus', 't1', true]);

  await press('POUPANÇA');
  await seeBalance(accounts[1].balance);
  expect(sandbox.phone.reported).toContainEqual(['sendPiwikView', 'AccountSaving']);
  // The salary statement must not be requested before its tab is opened, which also leaves time to
  // replace its answer below.
  expect(gateway.sent(ConsultPeriodSalary)).toBe(0);
  // An answer of 200 without any content has to lead to the error and its retry, not to a month
  // without entries.
  gateway.at(ConsultPeriodSalary, answering(200, {}));
  await press('CONTA SALÁRIO');
  await see('Não foi possível carregar');
  gateway.at(ConsultPeriodSalary);
  await press('Tentar de novo');
  await seeBalance(accounts[2].balance);
});

test('the older version starts at a selected day, and its sorting also applies in the newer one', async () => {
  await enter('bento');
  await press('A partir do dia 1');
  await press('8');
  await see('A partir do dia 8');
  // The salary came before the 8th, so it disappears when the list starts there.
  await waitFor(() => expect(rows().some((row) => row.startsWith('Salário'))).toBe(false));
  await press('Mais recentes');
  await press('Mais antigos');
  // With the oldest first, the previous balance leads the list, followed by the first entry from
  // the 8th on.
  await waitFor(() => expect(rows()[0]).toMatch(/^Saldo Anterior/));
  expect(rows()[1]).toMatch(/^Escola/);
  expect(events('ORDERING_EXTRACT')).toEqual([['ORDERING', 'default']]);

  await enter('bento', [NEW_STATEMENT]);
  // The salary in first place shows that the order was kept over a new login, while the selected
  // day was not: from the 8th on, the salary would be missing.
  await waitFor(() => expect(rows()[0]).toMatch(/^Salário/));
});

test('the newer version filters and searches, and another month starts without filters', async () => {
  await enter('marina', [NEW_STATEMENT]);
  await see('Saldo atual');
  await pressLabel('Mais filtros');
  await press('Saídas');
  await press('Compra');
  await press('Aplicar');
  // The title is the part of a row before the first comma. The set removes repetitions, so any
  // number of purchases passes, but no other kind of entry does.
  await waitFor(() => expect(new Set(rows().map((row) => row.split(',')[0]))).toEqual(new Set(['Compra no débito'])));
  // The report names all settings, also the order and the day that the customer left as they were.
  const told = '["MOVIMENTO: ","saídas","ORDENAMENTO: ","mais recentes","DIA: ","1","CATEGORIA: ",["Compra"]]';
  expect(events('STATEMENT_FILTER')).toEqual([['APPLY_FILTERS', told]]);

  const type = (value: string) => fireEvent.change(screen.getByPlaceholderText('Buscar nome ou valor'), { target: { value } });
  // The amount is that of the rent, which the filter for purchases keeps out.
  type('2.150,00');
  await see('Nenhum lançamento encontrado');
  await pressLabel(/abril\/2026/);
  await see('Saldo em 30/04/2026');
  // April finds the rent, so the filters of May no longer apply. The amount is typed without its
  // dot here and must still match "2.150,00".
  type('2150,00');
  await waitFor(() => expect(rows()).toEqual(['Aluguel, − R$ 2.150,00, Imobiliária Vila Verde']));
  expect(events('MONTH_TAB')).toEqual([['CHANGE_MONTH', 'abr/26']]);
});

test('the bank searches three months, then six, and three again for another text', async () => {
  await enter('marina', [], 'StatementAdvancedSearch', { text: 'aluguel 2.150,00' });
  await see('3 resultado(s) em 3 meses');
  await press('Buscar em 6 meses');
  await see('6 resultado(s) em 6 meses');
  await see('2026');
  fireEvent.change(screen.getByLabelText('Buscar no extrato'), { target: { value: 'iate' } });
  await press('Buscar');
  await see('Resultado não encontrado, tente outras palavras.');
  // Another text starts again with three months, so the wider search is offered once more, even
  // without results.
  await see('Buscar em 6 meses');
  const sent = gateway.sent(fetchAdvancedSearch);
  // Makes the app load the search again without the customer. The number of requests grows, but
  // the reports stay at the three searches with the periods 1, 2 and 1.
  bankChanged();
  await waitFor(() => expect(gateway.sent(fetchAdvancedSearch)).toBeGreaterThan(sent));
  expect(events('ADVANCED_SEARCH').map(([, input]) => JSON.parse(String(input)).abrangencia)).toEqual([1, 2, 1]);
});

test('whoever searches for something older than six months can then choose any month', async () => {
  await enter('marina', [NEW_STATEMENT]);
  await press('Buscar em outros meses');
  await see('O que você procura?');
  fireEvent.change(screen.getByLabelText('Buscar no extrato'), { target: { value: 'aluguel' } });
  await press('Buscar');
  await press('Buscar em 6 meses');
  await press('Escolher um mês');
  await see('2021');
  // The choice of a month must lead back to the statement that was already open. A second
  // statement or a search left on the stack would make this list longer.
  expect(stack()).toEqual(['Start', 'AccountStatementEntry']);
});

test('changing the account keeps the scheduled entries in view', async () => {
  await enter('marina', [NEW_STATEMENT]);
  await press('Futuros');
  await see('Condomínio');
  // Each account is chosen from a list that opens with a press on the current one, so every step
  // starts where the last one ended.
  for (const [from, to] of [
    ['Conta corrente', 'Cartão de crédito'],
    ['Cartão de crédito', 'Poupança'],
  ]) {
    await press(from);
    await press(to);
  }
  // This text belongs to the future entries, so their tab is still selected after two changes of
  // account.
  await see('Nada agendado');
});

test('a scheduled entry is only cancelled if the customer confirms and the bank agrees', async () => {
  const [account] = (await enter('marina', [NEW_STATEMENT], 'AccountStatementEntry', { showsFuture: true })).accounts;
  const plan = account.scheduled.find(({ description }) => description === 'Condomínio');
  // Compares the object and not the description, because the next entry of the series is also
  // called "Condomínio" and stays after the first is cancelled.
  const isScheduled = () => account.scheduled.some((each) => each === plan);
  // These details are too incomplete to show, although the status is 200. The customer gets a
  // message and returns to the list, where the entry can be opened again.
  gateway.at(requestDetailing, answering(200, { codigoHistorico: 144, valor: '1,00 D' }));
  await press('Condomínio');
  await see(/Aconteceu um problema de conexão com nosso app/);
  await press(/^ok$/i);

  // The details may say that the series can be cancelled too.
  gateway.at(
    requestDetailing,
    rewritten((name, value) => (name === '' ? { ...(value as object), indicadorCancelamentoSerie: 'S' } : value)),
  );
  await press('Condomínio');
  gateway.at(requestCancelScheduling, answering(422, { error: 'Fora do horário' }));
  await press('CANCELAR AGENDAMENTO');
  // The first press only opens the choice between this entry and the whole series. Nothing may
  // reach the bank before the customer has chosen.
  expect(gateway.sent(requestCancelScheduling)).toBe(0);
  await press(/^Só este agendamento/);
  await see(/Fora do horário/);
  // Only the bank knows what identifies an entry, so it gets back all that it has told.
  expect(gateway.lastTo(requestCancelScheduling)).toMatchObject({ textoHistorico: 'Condomínio', frequencia: 1 });
  // The indicator about the series came with the details, but must not be sent when only one entry
  // is to be cancelled.
  expect(gateway.lastTo(requestCancelScheduling)).not.toHaveProperty('indicadorCancelamentoSerie');
  await press(/^ok$/i);
  // After a refusal the customer stays on the details, and the bank still has the entry.
  expect([stack()?.at(-1), isScheduled()]).toEqual(['ReleaseDetailsBoleto', true]);

  gateway.at(
    requestCancelScheduling,
    rewritten((name, value) => (name === '' ? { ...(value as object), indicadorCancelamentoSerie: 'N' } : value)),
  );
  await press('CANCELAR AGENDAMENTO');
  await press(/^Só este agendamento/);
  await see('Agendamento cancelado');
  // Undoes the replaced answer, so that the later cancellation of the whole series is answered by
  // the sandbox itself.
  gateway.at(requestCancelScheduling);
  await waitFor(() => expect(rows()[0]).toMatch(/^Plano de saúde/));
  // The cancelled entry is gone and the list is in view again. The check below shows that the rest
  // of its series is still planned.
  expect([stack()?.at(-1), isScheduled()]).toEqual(['AccountStatementEntry', false]);
  const isAhead = (name: string) => account.scheduled.some(({ description }) => description === name);
  expect(isAhead('Condomínio')).toBe(true);

  await press('Plano de saúde');
  await press('CANCELAR AGENDAMENTO');
  await press(/^A repetição inteira/);
  await see('Repetição cancelada');
  expect(isAhead('Plano de saúde')).toBe(false);
});

test('after a cancellation whose answer was lost, the customer sees in the list that the entry is gone', async () => {
  await enter('marina', [NEW_STATEMENT], 'AccountStatementEntry', { showsFuture: true });
  // The bank carries out the cancellation, but its answer doesn't arrive. The app can neither
  // confirm nor deny it, so it says that the result is unknown, and the reloaded list has to
  // settle the question.
  gateway.at(requestCancelScheduling, lostAfter);
  await press('Condomínio');
  await press('CANCELAR AGENDAMENTO');
  await press(/^Só este agendamento/);
  await see(/^Ainda não sabemos/);
  await press(/^ok$/i);
  await waitFor(() => expect(rows()[0]).toMatch(/^Plano de saúde/));
  expect(stack()?.at(-1)).toBe('AccountStatementEntry');
});

test('a scheduled entry can be cancelled whatever its type, and without its details', async () => {
  const [account] = (await enter('marina', [NEW_STATEMENT], 'AccountStatementEntry', { showsFuture: true })).accounts;
  // Whatever reason the bank gives for refusing the details, cancelling must be offered. Keeping
  // the entry leaves it in the list, where the next round needs it.
  for (const error of ['Serviço temporariamente indisponível', 'Sem detalhes']) {
    gateway.at(requestDetailing, answering(422, { error }));
    await press('Condomínio');
    await see(error);
    await press('Cancelar agendamento');
    await press('Manter agendamento');
  }

  const plan = account.scheduled.find(({ description }) => description === 'Condomínio');
  // The new name stands for a type that the app doesn't know. The details are still refused at
  // this point, since the last answer of the loop remains in force.
  if (plan) plan.description = 'Novidade';
  bankChanged();
  await press('Novidade');
  await press('Cancelar agendamento');
  // Without details the app can't tell whether the entry repeats, so the text has to leave that
  // open.
  await see(/Se ele se repete, os próximos continuam/);
  // An answer without a body also counts as a success.
  gateway.at(requestCancelScheduling, withoutContent);
  await press('Sim, cancelar');
  await see('Agendamento cancelado');
  expect(account.scheduled).not.toContain(plan);
});

test('a series ends if the customer cancels all of it, although its type has no screen of its own', async () => {
  const [account] = (await enter('marina', [NEW_STATEMENT], 'Start')).accounts;
  // Finds the series by its amount of R$ 680,00, because the description of its first entry is
  // changed next.
  const bills = () => account.scheduled.filter(({ amount }) => amount === 68_000);
  bills()[0].description = 'Novidade';
  // The statement is only opened now, so that its first request already gets the changed
  // description.
  KovNavigation.navigation?.push('AccountStatementEntry', { animated: false, showsFuture: true });
  // The bank speaks of one cancelled entry although the whole series was requested. The app must
  // not claim more than that, and asks the customer to check. This answer replaces the bank's own
  // work, so the series is still there for the second attempt.
  gateway.at(requestCancelScheduling, answering(200, { mensagem: 'Agendamento cancelado' }));
  await press('Novidade');
  await press('Cancelar agendamento');
  await press(/^A repetição inteira/);
  await see('Agendamento cancelado. Confira se os próximos ainda aparecem.');

  gateway.at(requestCancelScheduling);
  await press('Novidade');
  await press('Cancelar agendamento');
  await press(/^A repetição inteira/);
  await see('Repetição cancelada');
  expect(bills()).toEqual([]);
});

test('what savings will pay can be cancelled in their statement', async () => {
  const { accounts } = await enter('bento', [], 'AccountStatementEntry', { showsFuture: true });
  // Of the accounts of bento, the savings account is the one with a variation.
  const from = accounts.find(({ variation }) => variation) as Account;
  // Amounts are in cents, so this is R$ 15,00. The date is five days ahead, which puts the entry
  // among the future ones.
  sandbox.bank.schedule({ from, amount: 1_500, description: 'Recarga', date: new Date(2026, 4, 20), isCancellable: true });
  await press('POUPANÇA');
  await press('Recarga');
  await press('Cancelar agendamento');
  await press('Sim, cancelar');
  await see('Agendamento cancelado');
  expect(from.scheduled).toEqual([]);
});

test('a paid bill appears in the month, a scheduled one among the future entries, and after cancelling it can be paid again', async () => {
  const [account] = (await enter('marina', [NEW_STATEMENT], 'Start')).accounts;
  const { slips } = sandbox.bank;
  const [school, light] = [
    slips.issue({ issuer: { name: 'Escola Ipê' }, amount: 48_011 }),
    slips.issue({ kind: 'CONVENIO', issuer: { name: 'Luz do Vale' }, amount: 18_722 }),
  ];
  // Without a date the slip is paid at once and appears in the month. The other one is dated 16
  // May, one day ahead, and is therefore only scheduled.
  slips.pay({ slip: school, from: { account } });
  slips.pay({ slip: light, from: { account }, date: new Date(2026, 4, 16) });

  KovNavigation.navigation?.push('AccountStatementEntry', { animated: false });
  await seeBalance(account.balance);
  expect(rows()[0]).toBe('Pagamento de boleto, − R$ 480,11, Escola Ipê');
  await press('Futuros');
  await press('Luz do Vale');
  // The future entries were loaded together with the month, so opening their tab needs no second
  // request.
  expect(gateway.sent(consultPeriodFutureRelease)).toBe(1);
  await press('CANCELAR AGENDAMENTO');
  expect(stack()?.at(-1)).toBe('ReleaseDetailsConvenio');
  await press('Sim, cancelar');
  await see('Agendamento cancelado');
  // Cancelling must also release the slip itself, otherwise the bill could not be paid again.
  expect(light.state).toBe('open');
});

test('the complete entry is passed to the journey that shows its details', async () => {
  // Returns true as an opener that has taken over the journey, and records what it was given.
  const opened = vi.fn((_journey: object) => true);
  registerJourneyOpener(opened);
  onTestFinished(() => registerJourneyOpener(undefined as never));
  await enter('bento', [], 'AccountStatementList', { period: { abrangencia: 7 }, ordering: 'default' });
  await see('Saldo dos últimos 30 dias');
  await press('Saldo Anterior'); // a balance has no details
  await press('Escola');
  await waitFor(() => expect(opened).toHaveBeenCalled());
  // The first recorded call belongs to the entry. If the press on the balance before it had opened
  // anything, that call would be here instead.
  expect(opened.mock.calls[0][0]).toMatchObject({
    partnerName: 'detalhamento-extrato',
    serviceName: 'cntr-dett-lqdd',
    entryPoint: 'detalhamento',
    requestParams: { lancamento: { data: '08/05/2026', valor: '3.250,00 D' } },
  });
  expect(events('DETALHAMENTO_EXTRATO_LIQUIDADO')).toEqual([['CLICK', 'Escola']]);

  await press('Ver central de agendamentos');
  await waitFor(() =>
    expect(opened.mock.lastCall?.[0]).toMatchObject({ serviceName: 'central-detalhamentos', entryPoint: 'central' }),
  );
});

test('a transfer between own accounts is opened as the statement lists it, and not as the other account sees it', async () => {
  const { bank, logIn } = sandbox;
  const [current, savings] = (await logIn('marina')).accounts;
  bank.move({ from: current, to: savings, amount: 12_345, description: 'Transferência' });
  const { contas } = await consultPeriodSavings({ mesAno: '052026' });
  // The same transfer is a debit in the current account and a credit in savings. The letter C
  // picks the entry as savings list it.
  const lancamento = contas?.[0]?.lancamentos?.find(({ valor }) => valor === '123,45 C');
  const journey = { partnerName: 'detalhamento-extrato', serviceName: 'cntr-dett-lqdd' };
  const shown = await fetchScreen(screenRequest(journey, { requestParams: { lancamento } }));
  // The quotes in the JSON make the amount a complete text, so a version with a minus sign before
  // it would not match.
  expect(JSON.stringify(shown)).toContain(`"${writeMoney(12_345)}"`);
});

test('the visible month can be downloaded as a PDF immediately, or in another format', async () => {
  // Replaces the sharing of files on the phone, so that the names of the files can be checked.
  const shared = vi.spyOn(sandbox.phone.KovRNFiles, 'shareFile').mockResolvedValue();
  await enter('bento', [SALARY_STATEMENT]);
  await pressLabel(/abril\/2026/);
  await see('Saldo em 30/04/2026');
  await pressLabel('Baixar extrato');
  await waitFor(() => expect(shared).toHaveBeenCalledTimes(1));
  await press('CONTA SALÁRIO');
  await see('Saldo atual');
  await pressLabel('Baixar extrato');
  await waitFor(() =>
    expect(shared.mock.calls.map(([{ fileName }]) => fileName.slice(-10))).toEqual(['042026.pdf', '052026.pdf']),
  );
  expect([checkingPdf, salaryPdf].map(gateway.sent)).toEqual([1, 1]);
  expect(events('EXTRACT_PDF').map(([, name]) => name)).toEqual(['CheckingAccount', 'SalaryAccount']);

  await enter('bento', [STATEMENT_SHARE]);
  gateway.at(requestDownloadCsv, answering(500));
  await pressLabel('Baixar extrato');
  await press(/^CSV/);
  await see('Aconteceu um problema técnico, tente mais tarde.');
  // Still the two files from before: after a failed download nothing may be shared.
  expect(shared).toHaveBeenCalledTimes(2);
});

test('an overdraft is offered to customers without one, instalments to those who use it, and nothing if the kind of account has no credit', async () => {
  const offers = async (who: Parameters<typeof enter>[0]) => {
    await enter(who);
    await see('Saldo atual');
    // The first seven characters are enough to tell the two offers apart, and an empty list means
    // that neither is shown.
    return screen.queryAllByText(/Cheque Especial|PARCELE SEU SALDO/).map(({ textContent }) => textContent?.slice(0, 7));
  };
  const { aurora, bento } = sandbox.bank.customers;
  const [account] = aurora.accounts;
  expect([await offers('bento'), await offers('lia'), await offers('aurora')]).toEqual([['Você po'], [], []]);
  bento.accounts[0].type = KovAccountType.SIMPLARA;
  expect(await offers('bento')).toEqual([]);
  // One cent more than the balance leaves the account at minus one cent, which already counts as
  // using the overdraft.
  sandbox.bank.move({ from: account, amount: account.balance + 1, description: 'Saque' });
  expect(await offers('aurora')).toEqual(['PARCELE']);
});

test('the offer to see all banks in one statement only opens once, and needs only one of its texts', async () => {
  let asked = 0;
  // The first request for the texts fails and the later ones reach the bank. The offer must still
  // appear with what did arrive.
  gateway.at(findNews, (pass) => {
    asked += 1;
    return asked === 1 ? answering(500)(pass) : pass();
  });
  await enter('bento');
  await press('Vamos lá');
  await see('Todos os bancos');
  closeBundles(({ name }) => name === BUNDLES.INVESTIMENTO);
  await enter('bento');
  await see('Saldo atual');
  // Only after all requests have ended does the missing offer mean something. Before that it might
  // just not have loaded yet.
  await waitFor(() => expect(isAsking()).toBe(false));
  expect(screen.queryByText('Vamos lá')).toBeNull();
});

test('a company that has opened this offer has not done so for other companies on the phone', async () => {
  await enter('aurora');
  await press('Vamos lá');
  await see('Todos os bancos');
  closeBundles(({ name }) => name === BUNDLES.INVESTIMENTO);
  await waitFor(() => expect(screen.queryByText('Vamos lá')).toBeNull());
  // Another account takes the place of the current one while the same user stays logged in. The
  // offer returns, so the memory of having opened it belongs to the account and not to the phone.
  KovUser.currentAccountPFFromPJ = { branch: 1234, number: 80322 };
  bankChanged();
  await see('Vamos lá');
});

test('the short statement also shows an empty month', async () => {
  const { entries } = sandbox.bank.customers.lia.accounts[0];
  // Removes everything from 1 May on, which leaves the current month empty. The entries must be in
  // order of date, and one from May must exist: an index of -1 would only remove the last entry.
  entries.splice(entries.findIndex(({ date }) => date >= new Date(2026, 4)));
  await enter('lia', [], 'MonthlyAccountStatement');
  await see(/^sem lançamentos no período$/i);
  await waitFor(() => expect(screen.queryAllByLabelText(/\/202\d$/)).toHaveLength(7));
  expect(screen.queryByTestId('error-alert')).toBeNull();
});

test.each([
  ['AccountStatementEntry', []],
  ['AccountStatementEntry', [NEW_STATEMENT]],
  ['AccountStatementList', []],
  ['MonthlyAccountStatement', []],
])('an account abroad is shown in its own currency: %s %s', async (route, pilots) => {
  const [account] = (await enter('helena', pilots, route)).accounts;
  // writeMoney writes reais, so the sign is exchanged for the expected text. The comparison also
  // demands that there is exactly one balance.
  await waitFor(() => expect(balances()).toEqual([writeMoney(account.balance).replace('R$', 'US$')]));
  await see('Payroll');
  expect(document.body.textContent).not.toContain('R$');
});

test('the short statement works without data from a normal login', async () => {
  const [account] = (await enter('marina', [], 'Start')).accounts;
  // Forgets the user after the login but before the statement opens, so the screen has to manage
  // with what the bank answers.
  KovUser.clear();
  KovNavigation.navigation?.push('MonthlyAccountStatement', { animated: false });
  await seeBalance(account.balance);
});

test('the short statement also shows entries that only have a day and the second text', async () => {
  // The first text, the amount and the balance are all missing. The second text has to take the
  // place of the first, and a dash appears where there is no value.
  const lancamentos = [{ data: '14/05/2026', textoSubHistorico: 'Padaria da Praça' }];
  gateway.at(requestMonthlyStatement, answering(200, { contas: [{ lancamentos }] }));
  await enter('marina', [], 'MonthlyAccountStatement');
  await see('Padaria da Praça');
  await see('—');
});

test('a month without transactions still shows the balance and what is blocked', async () => {
  // The previous balance is no transaction, so the month counts as empty. Its letter D makes the
  // balance negative: "12,30 D" is shown as minus R$ 12,30.
  const lancamentos = [{ data: '30/04/2026', textoHistorico: 'Saldo Anterior', valor: '12,30 D' }];
  const valoresBloqueados = [{ texto: 'Bloqueio judicial', textoHistorico: 'Processo 81', valor: '500,00 C' }];
  gateway.at(
    consultPeriodChecking,
    answering(200, { servicoExtratoCC: { contas: [{ lancamentos }], valoresBloqueados, outrosValores: [] } }),
  );
  await enter('bento');
  await seeBalance(Money.cents(-12.3));
  await see('Sem lançamentos no período');
  expect(textsOf(screen.getByLabelText('Bloqueio judicial, Valor: 500,00 C'))).toBe('Bloqueio judicial, R$ 500,00, Processo 81');
  // The list of other values is empty, so its heading must not appear either.
  expect(screen.queryByText('INFORMAÇÕES ADICIONAIS')).toBeNull();
});

// Each case is a list of arguments, and its only argument is itself a list of pilots, hence the
// three brackets.
test.each([[[]], [[NEW_STATEMENT]]])(
  'a month before the account was opened says so in the statement with the pilots %j',
  async (pilots) => {
    const { entries } = sandbox.bank.customers.lia.accounts[0];
    // Removes all entries before May, as if the account had been opened then. If there are none,
    // the index -1 becomes 0 and nothing is removed.
    entries.splice(0, entries.findLastIndex(({ date }) => date < new Date(2026, 4)) + 1);
    await enter('lia', pilots);
    await pressLabel(/abril\/2026/);
    await see('Nada entrou nem saiu da conta, ou ela ainda não existia.');
  },
);

test("if the bank sends no account, that doesn't mean that the customer has none", async () => {
  const valoresBloqueados = [{ texto: 'Bloqueio judicial', valor: '500,00 C' }];
  for (const operation of [consultPeriodChecking, consultPeriodSavings])
    gateway.at(operation, answering(200, { servicoExtratoCC: { contas: [], valoresBloqueados } }));
  await enter('bento');
  await see('Sem lançamentos no período');
  await see('Bloqueio judicial');
  await press('POUPANÇA');
  // The answer has no savings account in it, but the text only says "if you have one", because the
  // customer may have one that the bank left out.
  await see(/^Se você tiver conta poupança/);
});
