/*
 * Checks the handling of suspicious transactions at three levels: helpers for texts and groups,
 * operations against a sandbox bank, and whole screens. The operation tests start a sandbox, log a
 * customer in, and mostly compare the bank's own state before and after a call. The screen tests
 * share one bundle and the start function, which logs in, renders the stage, waits for the home
 * screen and then opens the alert. Failures are produced by replacing the answer of one operation
 * or by making the bank misbehave for it.
 */
import { isInaccessible, render, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { BundleStage, KovNavigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { prepareStage, press, pushScreen } from '@/journeys/flow/testing';
import { answer, checkPassword, refuse, replacePlastic, startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import {
  findCardQuestion,
  findOtherQuestions,
  findRecentTransactions,
  findSavingsEntries,
  findSavingsVariations,
  finishAnalysis,
  insertAnswers,
  insertEvent,
  lockTransactions,
  readScreenTexts,
} from './operations';
import { cardChain } from './questions/card-chain';
import { otherChain } from './questions/other-chain';
import { SecurityAlertUtils as utils } from './SecurityAlertUtils';
import { securityScreens } from './screens';
import { loadTransactions, sectionsOf, type Transaction, transactionDetail } from './transactions/transactions';

/**
 * Shows the final digits it gets as finalCartao, so finding "Compras do 4821" proves that the
 * dispute opened and that the card was passed on to it.
 */
const Purchases = ({ route }: any) => <Text>{`Compras do ${route.params.finalCartao}`}</Text>;

describe('the texts of an alert', () => {
  // The helpers already run while this table is built, so one that throws breaks the loading of
  // the tests instead of failing a single row. Parts of a question count from 1: a missing second
  // part gives undefined, while a null text gives an empty string.
  test.each([
    [utils.upperFirstLetter('mARINA'), 'Marina'],
    [utils.upperFirstLetterWords('MARINA DUARTE ALVES'), 'Marina Duarte Alves'],
    [utils.upperFirstLetterWords('pix'), 'PIX'],
    [utils.upperFirstLetterWords(''), ''],
    [utils.getInfoItemQuestion('Foi você?|Às 3h', 1), 'Foi você?'],
    [utils.getInfoItemQuestion('Foi você?|Às 3h', 2), 'Às 3h'],
    [utils.getInfoItemQuestion('Foi você?', 2), undefined],
    [utils.getInfoItemQuestion(null, 2), ''],
    [utils.messageError('Saldo: R$ 5,00'), 'Saldo: R$ 5,00'],
    [utils.messageError('O provedor retornou erro'), 'Não foi possível falar com o banco agora. Tente de novo em instantes.'],
  ])('%s', (written, expected) => {
    expect(written).toBe(expected);
  });

  // The receipt text repeats "Pix" and adds the recipient. Splitting "Pix Ana Sá" at "Pix" leaves
  // " Ana Sá", which is trimmed to "Ana Sá". "PixAna" leaves the single word "Ana" and "Outro"
  // doesn't contain "Pix", so both give no detail.
  const entry = { id: '1', historicalText: 'Pix', voucherHistoricalText: 'Pix Ana Sá', value: 5, date: '24/12/2026' };
  test.each<[Partial<Transaction>, string]>([
    [{}, 'Ana Sá'],
    [{ isSchedule: true }, 'agendado para 24/12/2026'],
    [{ isSaving: true }, ''],
    [{ voucherHistoricalText: 'PixAna' }, ''],
    [{ voucherHistoricalText: 'Outro' }, ''],
    [{ voucherHistoricalText: undefined }, ''],
  ])('an entry with %j says "%s"', (values, detail) => {
    // The row's values are spread last, so an explicit undefined really removes the receipt text
    // of the base entry.
    expect(transactionDetail({ ...entry, ...values })).toBe(detail);
  });

  test('entries are grouped by scheduled ones, their date, and the savings account', () => {
    // The savings entry comes first and the scheduled one last, to show that these two sections
    // have fixed places whatever the input order. Days aren't sorted: they keep the order in which
    // they first appear, here 24 before 20.
    const all = [{ ...entry, isSaving: true }, entry, { ...entry, date: '20/12/2026' }, { ...entry, isSchedule: true }];
    expect(sectionsOf(all).map(({ title }) => title)).toEqual(['Agendadas', '24 de dezembro', '20 de dezembro', 'Poupança']);
  });
});

test('each questionnaire only closes with its own result', () => {
  // Values around the end mark 9999. The card questionnaire also takes 10000 as its end, whereas
  // the other one goes on with 10000 as with any further question.
  const ends = [9998, 9999, 10000];
  expect(ends.map((numberNextOrderGroup) => cardChain.isLast({ numberNextOrderGroup } as any))).toEqual([false, true, true]);
  expect(ends.map((codeQuestionNext) => otherChain.isLast({ textItemQuestion: '', codeQuestionNext }))).toEqual([
    false,
    true,
    false,
  ]);
});

test("a device event that the bank doesn't accept causes no error", async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const event = { codeAnalysis: '1', deviceCode: 'a', deviceType: 9, eventCode: 2, observationText: '', treatmentCode: 3 };
  expect(await utils.insertEventDevice(event)).toBe(true);
  // The accepted event above shows that the data is fine, so the false below comes from the
  // failing bank. The call has to resolve to false, because a rejection would fail this test.
  bank.misbehave(insertEvent, 'fail');
  expect(await utils.insertEventDeviceLogError(event, 'x')).toBe(false);
});

test('two equal entries can be selected separately, and keep what identifies them at the bank', async () => {
  // The bank's answer contains this entry twice. Account, variation, date, text and value are the
  // same, so the ids would be too, if loadTransactions didn't append how many equal ones came
  // before: "0" for the first, "1" for the second.
  const withdrawal = {
    numeroDocumento: 5,
    indicadorValor: 'D',
    textoHistorico: 'Saque',
    valorLancamento: 500,
    dataLancamento: '24/12/2026',
  };
  const { logIn } = startSandbox({
    answers: [answer(findSavingsEntries, () => ({ listaLancamento: [withdrawal, withdrawal] }))],
  });
  await logIn('marina');
  const transactions = await loadTransactions();
  expect(new Set(transactions.map(({ id }) => id)).size).toBe(transactions.length);
  // Savings are added after the account's entries, so the last one is a withdrawal. Its
  // numeroDocumento is there because getSavingTransaction spreads the bank's entry before setting
  // its own fields.
  expect(transactions.at(-1)).toMatchObject({ numeroDocumento: 5 });
});

test("whoever reports a fraud never gets a list without the savings, although the bank didn't list them", async () => {
  // loadTransactions has already got the account's entries when this request is refused. It must
  // pass the refusal on, because a partial list would look complete to the customer.
  const without = answer(findSavingsVariations, () => {
    throw refuse(422, 'Consulta suspensa');
  });
  await startSandbox({ answers: [without] }).logIn('marina');
  await expect(loadTransactions()).rejects.toThrow('Consulta suspensa');
});

test('a suspicious purchase only takes place if the customer confirms it within two days', async () => {
  // Returns how many purchases were added and the text of the refusal, if there was one. Each call
  // has its own sandbox, so the days don't add up between calls.
  const buy = async (days: number) => {
    const { bank, logIn } = startSandbox();
    const [{ purchases }] = (await logIn('marina')).cards;
    bank.clock.advance(days);
    const before = purchases.length;
    // Both outcomes become a plain value, so that the purchases can still be counted after a
    // refusal.
    const refusal = await finishAnalysis({ codigoFicha: '810045', indicatorFraude: 'N' }).then(
      () => undefined,
      ({ message }) => message,
    );
    return [purchases.length - before, refusal];
  };
  // After one day the purchase is made and nothing is refused. After twenty days no purchase is
  // added and the message says that it was cancelled.
  expect(await buy(1)).toEqual([1, undefined]);
  expect(await buy(20)).toEqual([0, expect.stringContaining('cancelada')]);
});

test('reporting an old suspicious purchase blocks the card that was used, not the one that has replaced it', async () => {
  const { bank, logIn } = startSandbox();
  const [card] = (await logIn('marina')).cards;
  const codes = { analysisCode: 810045, eventCode: 12, transactionCode: 77001 };
  // A function, because the same report is sent twice: once while the analysis is open and once
  // after it has been closed.
  const report = () => insertAnswers({ ...codes, listCardQuestion: [{ numberCheckOrderType: 1 }] });
  replacePlastic(bank, { card, address: 'Rua 12 Norte' });
  bank.clock.advance(6);
  // Array elements are evaluated in order, so isBlocked is read after the report has been
  // answered. The report itself is accepted although the card now in use stays unblocked.
  expect([await report(), card.isBlocked]).toEqual([{ inserted: true, numberScreen: 6 }, false]);
  // Storing the answers doesn't close the analysis, this call does. Only after it is a further
  // report refused as already answered.
  await finishAnalysis({ codigoFicha: '810045', indicatorFraude: 'S' });
  await expect(report()).rejects.toThrow('Já recebemos a resposta');
});

test('a customer who has the account blocked after a fraud can only use it again with another password', async () => {
  const { bank, logIn } = startSandbox();
  const { users } = await logIn('bento');
  const codes = { analysisCode: 810046, eventCode: 14, transactionCode: 77001 };
  // Takes the first option of the second question as the answer to send. If the bank gave no such
  // question, block would be undefined and the checks below would fail.
  const [block] = (await findOtherQuestions(codes)).listQuestions?.[1].listOption ?? [];
  await insertAnswers({ ...codes, listCardQuestion: [block] });
  expect(() => checkPassword(users[0].passwords, '11223344')).toThrow('Senha bloqueada');
  expect(users[0].passwords[8].isExposed).toBe(true);
  // Bento's second user must be untouched: the block applies to the first user's password, not to
  // the whole customer.
  expect(bank.customers.bento.users[1].passwords[8].wrong).toBe(0);
});

test('scheduled payments that the customer reports after a fraud are cancelled, a series as a whole', async () => {
  const { bank, logIn } = startSandbox();
  const { accounts } = await logIn('bento');
  const [from] = accounts;
  // One day in milliseconds, added to the bank's clock instead of the device's, since the bank's
  // clock decides whether a payment still lies ahead.
  const date = new Date(+bank.clock.now() + 86_400_000);
  // The bank counts in cents and the operation answers in reais, so 50_000 here is expected as 500
  // below.
  const { id } = bank.schedule({ from, amount: 50_000, date, description: 'Pix para Jonas', isCancellable: true });
  const listTransaction = (await findRecentTransactions()).filter(({ historicalText }) => historicalText === 'Pix para Jonas');
  expect(listTransaction).toMatchObject([{ value: 500, isSchedule: true }]);
  await lockTransactions({ analysisCode: 810046, eventCode: 14, deviceCode: '', listTransaction });
  // Looks at the bank's own schedule, because an answer without an error wouldn't prove that the
  // payment is gone.
  expect(from.scheduled.some((plan) => plan.id === id)).toBe(false);

  // Bento's weekly Pix is one entry, and all of its payments are cancelled.
  const weekly = () => from.scheduled.filter(({ repeats }) => repeats === 'weekly');
  // Without several payments in the series, the empty list at the end wouldn't show that one entry
  // cancels all of them.
  expect(weekly().length).toBeGreaterThan(1);
  const series = (await findRecentTransactions()).filter(({ historicalText }) => historicalText.endsWith('toda semana'));
  expect(series).toHaveLength(1);
  await lockTransactions({ analysisCode: 810046, eventCode: 14, deviceCode: '', listTransaction: series });
  expect(weekly()).toEqual([]);
});

describe('a purchase that the bank finds suspicious', () => {
  // The bundle is defined once for all tests of this group. Its home screen is just a text, which
  // start waits for before it navigates.
  defineBundle({
    name: BASE_BUNDLE,
    scenes: { HomeTabContainer: { screen: () => <Text>Início</Text> }, ...securityScreens },
  });
  prepareStage();
  // KovUser is shared by these tests, which log in different customers, so nobody may remain from
  // the test before.
  beforeEach(() => KovUser.clear());

  // paramsOf receives a complete push for analysis 81 and the card ending in 4821. A test can
  // extend it or ignore it and return its own params, which then replace the push as a whole.
  async function start(
    answers: Parameters<typeof startSandbox>[0],
    paramsOf = (push: object) => push,
    who: 'marina' | 'rafael' | 'helena' = 'marina',
  ) {
    const sandbox = startSandbox(answers);
    await sandbox.logIn(who);
    render(<BundleStage />);
    await screen.findByText('Início');
    const empty = utils.initialPushData();
    // alertTransaction is spread separately, since replacing it with just finalCard would drop its
    // other fields.
    const push = { ...empty, analysiscode: '81', alertTransaction: { ...empty.alertTransaction, finalCard: '4821' } };
    KovNavigation.navigation?.navigate('SecurityPushAlert', paramsOf(push));
    return sandbox;
  }

  test("isn't reported as fraud if the customer made it", async () => {
    const closed = vi.fn(() => ({ codigoRetorno: 0 }));
    // The mock is declared without parameters, so the cast is needed to hand it the body, which
    // the last check of this test reads.
    await start({ answers: [answer(finishAnalysis, ({ body }) => closed(...([body] as unknown as [])))] });
    await press('Sim, fui eu');
    await screen.findByText('Obrigado por confirmar');
    expect(closed).toHaveBeenCalledExactlyOnceWith({ codigoFicha: '81', indicatorFraude: 'N' });
  });

  test.each([5, ''])('is only reported once, even if closing the analysis first fails with code "%s"', async (codigoRetorno) => {
    const stored = vi.fn((_: { body: object }) => ({ inserted: true, numberScreen: 2 }));
    // The first closing gets the code of the row and each later one gets 0, so the first attempt
    // fails and the repetition succeeds.
    const closed = vi.fn().mockReturnValueOnce({ codigoRetorno }).mockReturnValue({ codigoRetorno: 0 });
    const answers = [answer(insertAnswers, stored), answer(finishAnalysis, closed)];
    await start({ answers }, (push) => ({ ...push, eventCode: '12', transactionCode: '77' }));
    await press('Não reconheço');
    // Goes on without an answer, which must show a message and keep the customer on the same
    // question.
    await press('Próximo');
    await screen.findByText('Escolha uma das opções para continuar.');
    await press('OK');

    await press('Está comigo');
    await press('Próximo');
    await screen.findByText('Alguém mais usa este cartão?');
    await press('Não, só eu');
    await press('Próximo');
    await screen.findByText('Não foi possível concluir agora. Tente de novo em instantes.');
    // The answers are stored by now, but the analysis isn't closed, so the screen mustn't announce
    // the result yet.
    expect(screen.queryByText('Bloqueamos seu cartão')).toBeNull();
    await press('OK');
    await press('Próximo');
    await screen.findByText('Bloqueamos seu cartão');
    // One stored report and two closings: pressing again repeats only the step that failed.
    // Sending the answers twice would report the same fraud twice.
    expect([stored.mock.calls.length, closed.mock.calls.length]).toEqual([1, 2]);
    // The push carries its codes as strings, "81", "12" and "77", and the request has to contain
    // them as numbers.
    expect(stored.mock.lastCall?.[0].body).toMatchObject({ analysisCode: 81, eventCode: 12, transactionCode: 77 });

    await press('Ir para o início');
    // A single route is left, so going back can't reopen the finished questionnaire. The state
    // changes some time after the press, hence the waiting.
    await waitFor(() => expect(KovNavigation.navigation?.getState().routes).toHaveLength(1));
  });

  test('can only be reported with the text that an answer asks for', async () => {
    await start({});
    // Each press is awaited, because the next label may appear only after the previous one has
    // been handled. The last "Próximo" comes without any text having been written.
    for (const answer of ['Não reconheço', 'Perdi ou foi roubado', 'Próximo', 'Quero contar', 'Próximo']) await press(answer);
    await screen.findByText('Conte o que aconteceu para continuar.');
  });

  // The content of alertTransaction decides which questions are requested: a finalCard leads to
  // those about the card, an account to the others.
  test.each([
    ['card', findCardQuestion, { finalCard: '4821' }],
    ['account', findOtherQuestions, { account: '45678-9' }],
  ] as const)('leads on even if the bank has no question about the %s', async (_, operation, alertTransaction) => {
    // Returns params of its own instead of extending the push, because the default finalCard would
    // turn the account row into a card alert.
    await start({ answers: [answer(operation as typeof findCardQuestion, () => ({}) as never)] }, () => ({
      analysiscode: '81',
      alertTransaction,
    }));
    await press('Não reconheço');
    await screen.findByText('Não há mais perguntas');
    await press('Próximo');
    await screen.findByText('Obrigado por avisar');
    await screen.findByText('Ir para o início');
  });

  test('is shown to customers who have a card but no account', async () => {
    await start({}, () => ({ analysiscode: '81', alertTransaction: { finalCard: '4821', value: 'R$ 3.489,90' } }), 'rafael');
    // findByText also finds hidden elements, so this checks in addition that the amount is exposed
    // to assistive technology.
    expect(isInaccessible(await screen.findByText('R$ 3.489,90'))).toBe(false);
  });

  test('that the customer made is charged once, even if they confirm it again because the answer got lost', async () => {
    const suspicious = { analysiscode: '810045', alertTransaction: { finalCard: '4821', value: 'R$ 3.489,90' } };
    const { bank } = await start({}, () => suspicious);
    const [{ purchases }] = bank.customers.marina.cards;
    const before = purchases.length;
    // The bank carries the request out and only its answer gets lost, so the app can't tell
    // whether the purchase was made. The function returned ends this behaviour.
    const recover = bank.misbehave(finishAnalysis, 'lost after acting');
    await press('Sim, fui eu');
    await screen.findByText(/nada será feito duas vezes/);
    recover();
    await press('OK');
    await press('Sim, fui eu');
    // The second confirmation is refused because the first one did reach the bank. The s flag lets
    // the dots match line breaks between the two parts of the message.
    await screen.findByText(/^Isso talvez já tenha sido feito.*Já recebemos a resposta/s);
    expect(purchases.length - before).toBe(1);
  });

  test('on a blocked card can be confirmed once the customer has unblocked it, as the refusal says', async () => {
    const suspicious = { analysiscode: '810045', alertTransaction: { finalCard: '4821', value: 'R$ 3.489,90' } };
    const { bank } = await start({}, () => suspicious);
    const [card] = bank.customers.marina.cards;
    // Blocked directly at the bank while the alert is already open, so the app learns of it only
    // through the refusal.
    card.isBlocked = true;
    await press('Sim, fui eu');
    await screen.findByText(/Desbloqueie-o em “Cartões”/);
    await press('OK');
    card.isBlocked = false;
    await press('Sim, fui eu');
    await screen.findByText('Obrigado por confirmar');
  });

  test('that the bank never asked about can neither be confirmed nor reported', async () => {
    // The default push has analysis 81, which this bank doesn't know. The answers aren't replaced
    // here, so the refusals come from the sandbox itself.
    const { bank } = await start({});
    await press('Sim, fui eu');
    await screen.findByText(/O banco não perguntou sobre esta transação/);
    await press('OK');
    await press('Não reconheço');
    await press('Nunca recebi');
    await press('Próximo');
    await screen.findByText(/O banco não perguntou sobre esta transação/);
    expect(bank.customers.marina.cards[0].isBlocked).toBeFalsy();
  });

  test("that the customer reports ends with what the bank has done, even if the closing's confirmation got lost", async () => {
    const { bank } = await start({}, (push) => ({ ...push, analysiscode: '810045' }));
    // Here the closing is lost, not the report. The customer first reads that the outcome is
    // unknown, and the second attempt has to end with the block that the bank has already made.
    const recover = bank.misbehave(finishAnalysis, 'lost after acting');
    await press('Não reconheço');
    await press('Nunca recebi');
    await press('Próximo');
    await screen.findByText(/^Ainda não sabemos/);
    recover();
    await press('OK');
    await press('Próximo');
    await screen.findByText('Bloqueamos seu cartão');
  });

  test('on a card shows the given texts, leads to the dispute, and only opens a rating page over HTTPS', async () => {
    defineBundle({ name: BUNDLES.CARTAO, isBusiness: true, scenes: { ContestationCardSelection: { screen: Purchases } } });
    await start({});
    await screen.findByText('Sim, fui eu');
    // The address has http instead of https, so pressing the rating button must show an error and
    // open nothing.
    const output = { textoParagrafoTerceiro: 'Guarde o cartão.', urlAvaliacao: 'http://kovara.com.br/avaliacao' };
    KovNavigation.navigation?.navigate('AlertCardResult', { output, finalNumberCard: '4821' });
    await screen.findByText('Guarde o cartão.');
    await press('Avaliar o Atendimento');
    await screen.findByText('Erro ao abrir link de avaliação');
    await press('OK');
    await press('Contestar uma compra');
    await screen.findByText('Compras do 4821');

    // Removes the screens opened so far. If they stayed in the stack, their button and the
    // purchases text could be found twice, and findByText fails on several matches.
    KovNavigation.navigation?.popToTop();
    pushScreen('AlertInfo', { codeScreen: 3, finalNumberCard: '4821' });
    await screen.findByText('Protegemos sua conta');
    await press('Contestar uma compra');
    await screen.findByText('Compras do 4821');
  });

  test("on a card leads to the dispute even if the screen's texts can't be loaded", async () => {
    defineBundle({ name: BUNDLES.CARTAO, isBusiness: true, scenes: { ContestationCardSelection: { screen: Purchases } } });
    const { bank } = await start({});
    await screen.findByText('Sim, fui eu');
    // Set after the alert is open, so that just the texts of the next screen fail. General wording
    // has to replace them, and the way to the dispute must remain once the customer gives up
    // retrying.
    bank.misbehave(readScreenTexts, 'fail');
    pushScreen('AlertInfo', { codeScreen: 3, finalNumberCard: '4821' });
    await screen.findByText(/^Recebemos sua resposta/);
    expect(screen.queryByText('Não foi possível carregar')).toBeNull();
    // It fails again.
    for (const answer of ['Tentar de novo', 'Tentar de novo', 'Agora não']) await press(answer);
    await press('Contestar uma compra');
    await screen.findByText('Compras do 4821');
  });

  test.each([
    ['marina', true],
    ['rafael', false],
    ['helena', false],
  ] as const)('only leads to the other transactions if there is an account in reais: %s', async (who, isThere) => {
    await start({}, undefined, who);
    await screen.findByText('Sim, fui eu');
    pushScreen('AlertInfo', { codeScreen: 3 });
    // Waits for a text that all three customers see. Without this, the link could be missing
    // simply because the screen isn't rendered yet.
    await screen.findByText('TROCAR MINHA SENHA');
    expect(screen.queryByText('Conferir outras transações') !== null).toBe(isThere);
  });

  test('on the account ends with a link to the statement', async () => {
    defineBundle({ name: BUNDLES.EXTRATO, isBusiness: true, scenes: { Statement: { screen: () => <Text>Lançamentos</Text> } } });
    await start({});
    await screen.findByText('Sim, fui eu');
    // Opens the result directly, without going through the questions, since this test is about the
    // way from there to the statement.
    KovNavigation.navigation?.navigate('AlertStatementResult', { alertItem: { title: 'Pix', screen: 3 } });
    await press('Ver extrato');
    await screen.findByText('Lançamentos');
  });
});
