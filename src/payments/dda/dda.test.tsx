/*
 * Plays whole visits to the DDA screens against a sandbox bank, from opening the bundle to what
 * the bank has recorded afterwards. Each test gets a new bank and a gateway before it, which can
 * replace, change, delay or count single requests. Tests usually call `enter` to log in and
 * render, then act through visible texts and labels. They check both what the customer is told and
 * what happened to slips, accounts and contracts, since many of the cases are about these two
 * drifting apart. Amounts in the bank are in cents, while the screens show reais.
 */
import { cleanup, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { KovNavigation } from '@/core/navigation';
import { forgetAnswers } from '@/core/query/testing';
import '@/bundles/qel-react-native-rodudoz';
import { BASE_BUNDLE, BUNDLES, BundleManager, KovApplicationContext, KovBundleNavigation } from '@/core/bundles';
import { DateUtil } from '@/core/date';
import { defineBundle } from '@/core/define-bundle';
import { BundleStage, pressBack } from '@/core/navigation';
import { renewAnswers } from '@/core/query';
import { KovUser } from '@/core/user';
import { prepareStage, press, pressEnter, pressLabel, see, type } from '@/journeys/flow/testing';
import { answering, type Gateway, rewritten, standBefore, without } from '@/journeys/testing';
import { type Slip, startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { findPayment, payTitle, requestValidateTitlePaymentData } from '../bills/person/operations';
import { billScreens } from '../bills/screens';
import { getBillList } from './bills/operations';
import { acceptCancellation, getCancellation } from './membership/operations';
import { getListPayerObligation } from './obligations/operations';
import { getBillByBarCode } from './payment/operations';
import { listRules, saveRule, valid } from './rules/operations';
import { membershipOf, numberOf } from './shared/sandbox';
import { getBillDetail, getObligationDetail } from './slip/operations';

// The base bundle provides the "Início" that `open` waits for and to which closing the DDA leads
// back. It also holds the bill screens, on which a single slip can be paid.
defineBundle({ name: BASE_BUNDLE, scenes: { HomeTabContainer: { screen: () => <p>Início</p> }, ...billScreens } });

// Months count from zero, so this is noon on Friday, 15 May 2026. The dates expected below, such
// as 18/05/2026 for the best date, depend on this day.
prepareStage(new Date(2026, 4, 15, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
// Tests change slips, contracts and devices directly in the bank, so each needs its own. The
// gateway stands before that very bank and has to be made after it.
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});

/**
 * Finds the first slip whose issuer's name starts with this text. The cast hides that there may be
 * none; a wrong name only shows when a property of the result is read.
 */
const slipOf = (issuer: string) => sandbox.bank.slips.all.find((slip) => slip.issuer.name.startsWith(issuer)) as Slip;
/**
 * The DDA has been left when the base bundle is the current one again. That happens with a delay,
 * so it has to be awaited.
 */
const isClosed = () => waitFor(() => expect(KovApplicationContext.currentBundle).toBe(BASE_BUNDLE));

/**
 * The home must be visible before the bundle is opened on top of it. The params arrive as they
 * would from a link: `screen` names the screen to open, and `tipo` the kind of list.
 */
async function open(params = {}) {
  await see('Início');
  await BundleManager.openBundle(BUNDLES.PREVIDENCIA, { params }, 'BillSchedule');
}

/**
 * May be called several times in a test, for another customer or another user of the same one.
 * Screens, user and kept answers are therefore removed before the new login; otherwise the next
 * customer could see the list of the one before. The bank isn't reset, so its changes carry over
 * from one visit to the next.
 */
async function enter(who: 'marina' | 'aurora' | 'bento', params = {}, user = 1) {
  KovBundleNavigation.goBackToLoginBundle();
  cleanup();
  KovUser.clear();
  forgetAnswers();
  const customer = await sandbox.logIn(who, user);
  render(<BundleStage />);
  await open(params);
  return customer;
}

/**
 * The default is worked out at each call, when somebody is already logged in: six digits for a
 * company, eight for a person.
 */
async function signWith(password = KovUser.isPJ() ? '112233' : '11223344') {
  await type(/^Senha de \d dígitos/, password);
  await pressEnter();
}

/**
 * Each name becomes part of a regular expression, so it can also narrow the choice by amount. The
 * button must then show the right count: with two names it's expected to start with "Pagar 2
 * boleto", which fits both the singular and the plural.
 */
async function markAndGoOn(...names: string[]) {
  for (const name of names) await pressLabel(new RegExp(`^Pagar ${name}`));
  await press(new RegExp(`^Pagar ${names.length} boleto`));
}

/** Each request uses the next of these gateways. Later ones go directly to the bank. */
const inTurn =
  (...turns: Gateway[]): Gateway =>
  (pass) =>
    turns.shift()?.(pass) ?? pass();

// The requests to pay go out in the order of marking: Academia is refused, Escola gets no usable
// answer, and the third goes through to the bank. The total of R$ 1.435,90 is 129,90 + 456,00 +
// 850,00.
test('of three slips one is paid, one refused and one unknown, and each is shown as such', async () => {
  const { accounts } = await enter('marina');
  const before = accounts[0].balance;
  gateway.at(payTitle, inTurn(answering(422, { error: 'Beneficiário bloqueado' }), answering(504)));
  await markAndGoOn('Academia', 'Escola', 'Paulo');
  await press(/^Pagar R\$\s1\.435,90/);
  await signWith();

  await see('1 de 3 boletos pagos');
  // The expression also fixes the order of the groups: without confirmation first, then not paid,
  // then paid. The reason for a refusal must stand with its own slip.
  expect(document.body.textContent).toMatch(/Sem confirmaçãoEscola.*Não pagosAcademia.*Beneficiário bloqueado.*PagosPaulo/);
  // All three were sent, so neither a refusal nor a missing answer stops the rest. Only the 85,000
  // cents of the last slip have left the account.
  expect([gateway.sent(payTitle), before - accounts[0].balance]).toEqual([3, 85_000]);
  expect(accounts[0].entries.at(-1)).toMatchObject({ counterpart: 'Paulo Henrique Souza' });
});

test('a slip that can no longer be paid is no longer listed', async () => {
  // The last day to pay is two days before the day of the tests. It's set before entering, so that
  // the first list already lacks the slip.
  slipOf('Academia').lastDay = new Date(2026, 4, 13);
  await enter('marina');
  await see('Paulo Henrique Souza');
  expect(document.body.textContent).not.toContain('Academia');
});

test("a wrong password is only counted once, a lost response is looked up, and a slip paid in the meantime isn't paid again", async () => {
  const { accounts, users } = await enter('marina');
  await markAndGoOn('Academia', 'Escola');
  await press(/^Pagar R\$/);
  await signWith('99999999');
  await see(/Senha incorreta/);
  // Two slips were to be paid with this password, but it counts as one wrong attempt. Counting it
  // for each slip could block a customer after a single mistake.
  expect(users[0].passwords[8].wrong).toBe(1);

  // Pays Escola behind the back of the open screen, which still offers it.
  sandbox.bank.slips.pay({ slip: slipOf('Escola'), from: { account: accounts[0] } });
  // The bank acts first, and only then is its answer replaced by a 504. Academia is thus really
  // paid, although the app hears nothing of it and has to look the payment up.
  gateway.at(payTitle, (pass) => pass().then(() => answering(504)(pass)));
  await signWith();
  await see('1 de 2 boletos pagos');
  await see('Este boleto já estava pago ou agendado.');
  // One payment each means that neither the lost answer nor the earlier payment led to a second
  // one. Only one lookup was needed.
  expect([slipOf('Academia').payments.length, slipOf('Escola').payments.length, gateway.sent(findPayment)]).toEqual([1, 1, 1]);
});

test("with the best date a slip waits for the last day of its discount, and isn't paid if its price has changed", async () => {
  await enter('marina');
  await markAndGoOn('Escola', 'Paulo');
  await see(/^Pagar R\$/);
  await press('Pagar em');
  await press('Melhor data');
  await see('18/05/2026');
  // The price has already been shown with the rebate, 850,00. Without it the bank asks 900,00,
  // which the customer hasn't agreed to.
  slipOf('Paulo').rebate = 0;
  await press(/^Agendar R\$/);
  await signWith();

  await see('1 de 2 boletos agendados');
  await see(/O valor mudou para R\$\s900,00/);
  // Three days later it's 18 May, the day for which Escola was scheduled. It's paid with its
  // discount, 480,00 less 24,00, which makes 45,600 cents, and the other slip is still open.
  sandbox.bank.clock.advance(3);
  expect([slipOf('Escola').state, slipOf('Escola').payments[0].amount, slipOf('Paulo').state]).toEqual(['paid', 45_600, 'open']);
});

// With the best date one slip may be paid today and the other on a later day, so a missing answer
// leaves two places to look.
test('a slip without an answer leads to where it would be: the statement, or its future entries', async () => {
  await enter('marina');
  await markAndGoOn('Academia', 'Escola');
  await press('Pagar em');
  await press('Melhor data');
  gateway.at(payTitle, answering(504));
  await press(/^Pagar R\$/);
  await signWith();
  await see('Pagamento sem confirmação');
  // The spy is set only now, because the real function was needed to enter. The two mocked results
  // keep the test from leaving for the statement.
  const openBundle = vi.spyOn(BundleManager, 'openBundle').mockResolvedValueOnce(true).mockResolvedValueOnce(true);
  await press(/se foi pago/);
  await press(/se foi agendado/);
  // The two openings differ only in `showsFuture`: false for the slip that may have been paid, and
  // true for the one that may have been scheduled.
  const opened = [false, true].map((showsFuture) => [BUNDLES.EXTRATO, { showsFuture }, 'AccountStatementEntry']);
  await waitFor(() => expect(openBundle.mock.calls.slice(-2)).toMatchObject(opened));
});

test("the chosen account pays the chosen slip on the chosen day, even if the bank doesn't repeat them", async () => {
  const { accounts } = await enter('marina');
  // Removes the matching entries from the list called `parametros` and leaves every other field as
  // it is.
  const lacking = (names: RegExp) =>
    rewritten((name, value) => (name === 'parametros' ? (value as any[]).filter(({ chave }) => !names.test(chave)) : value));
  gateway.at(requestValidateTitlePaymentData, lacking(/^(valor|dataPagamento|variacaoPoupanca1)$/));
  await markAndGoOn('Escola');
  await see(/^Pagar R\$/);
  await press('Pagar com');
  await press('Poupança');
  await press('Pagar em');
  await press('Melhor data');
  await press(/^Agendar R\$/);
  await signWith();
  await see('1 boleto agendado');
  // Compares with the account object itself. The bank left out amount, day and savings variation,
  // so the plan must have kept the customer's choice of the second account.
  expect(slipOf('Escola').payments[0].plan?.from).toBe(accounts[1]);
});

test("if the bank would pay on another day, it isn't told as paid today", async () => {
  await enter('marina');
  // Changes only the payment day that the bank returns and keeps all other parameters.
  const moved = ({ chave, valor }: any) => ({ chave, valor: chave === 'dataPagamento' ? '18/05/2026' : valor });
  gateway.at(
    requestValidateTitlePaymentData,
    rewritten((name, value) => (name === 'parametros' ? (value as any[]).map(moved) : value)),
  );
  await markAndGoOn('Escola');
  await press(/^Pagar R\$/);
  await signWith();
  await see(/só paga este boleto em 18\/05\/2026/);
  // The difference is noticed after the validation and before the payment, so nothing has been
  // sent that would have to be undone.
  expect(gateway.sent(payTitle)).toBe(0);
});

test("without the best date, a slip isn't scheduled for another day", async () => {
  // This answer has a value and a discount, 480,00 less 24,00, which gives the 456,00 below, but
  // no best date.
  gateway.at(getBillByBarCode, answering(200, { valorDocumento: '480,00', valorDescontoAbatimento: '24,00' }));
  await enter('marina');
  await markAndGoOn('Escola');
  await see(/^Pagar R\$\s456,00/);
  await press('Pagar em');
  await press('Melhor data');
  await see(/não informou a melhor data/);
  // Without the date, there must be no button with an amount at all, neither for today nor for
  // another day.
  expect(screen.queryByRole('button', { name: /R\$/ })).toBeNull();
});

// A refusal mustn't leave the customer with the old price. After the message is closed, the same
// screen offers 900,00, and signing again pays the slip.
test('a slip refused because of a new price is shown with that price, and can then be paid', async () => {
  await enter('marina');
  await markAndGoOn('Paulo');
  await see(/^Pagar R\$\s850,00/);
  await see('Outros descontos');
  slipOf('Paulo').rebate = 0;
  await press(/^Pagar R\$/);
  await signWith();
  await press(/^ok$/i);
  await press(/^Pagar R\$\s900,00/);
  await signWith();
  await see('1 boleto pago');
});

test('if all slips are refused the customer stays on the screen, unless a pending operation has changed the list', async () => {
  await enter('marina');
  // The first refusal changes nothing about the slip, so the customer can try again. The second
  // one tells of a pending operation, after which the marked slip can't stay as it was.
  const refusals = ['Saldo insuficiente', 'Há uma pendência para este boleto'].map((error) => answering(422, { error }));
  gateway.at(requestValidateTitlePaymentData, inTurn(...refusals));
  await markAndGoOn('Academia');
  await press(/^Pagar R\$/);
  await signWith();
  await see('Nenhum boleto foi pago');
  await press(/^ok$/i);

  await press(/^Pagar R\$/);
  await signWith();
  await see(/Há uma pendência/);
  await press(/^ok$/i);
  // The button of the list only exists while something is marked, so its absence shows that the
  // mark is gone too.
  await waitFor(() => expect(screen.queryByText('Pagar 1 boleto')).toBeNull());
  expect(gateway.sent(payTitle)).toBe(0);
});

test("if one slip can't be checked, nothing can be signed", async () => {
  await enter('marina');
  // Only the first detail request is refused; the second would succeed. Even so the slip that
  // could be checked isn't offered alone, and the next step, the request by bar code, isn't
  // reached for either.
  gateway.at(getBillDetail, inTurn(answering(422, { error: 'Boleto baixado' })));
  await markAndGoOn('Academia', 'Escola');
  await see('Não foi possível consultar os boletos');
  await see(/Boleto baixado/);
  expect([screen.queryByText(/^Pagar R\$/), gateway.sent(getBillByBarCode)]).toEqual([null, 0]);
});

test("a newly released phone can't pay", async () => {
  await enter('bento');
  await markAndGoOn('Escola');
  await see('Este celular ainda não paga pelo DDA');
  // The phone is checked before any detail is requested, so the customer doesn't choose an account
  // or a day in vain.
  expect(gateway.sent(getBillDetail)).toBe(0);
});

// A refused request and a warning in unknown words take different paths: the first shows the text
// for a failed list behind the sheet, the second the offer to retry. One case leaves with the
// button and the other with the back gesture, and both must close the bundle.
test.each([
  [answering(422, { error: 'Fora do ar' }), 'Não foi retornado nenhum boleto nesse período', () => press('Fechar agenda')],
  [answering(200, { advertencias: [{ textoMensagem: 'Fora do ar' }] }), 'Tentar de novo', pressBack],
])("a list that can't be loaded explains why, and leads back (%#)", async (failing, behind, leave) => {
  gateway.at(getBillList, failing);
  await enter('marina');
  await see(/Fora do ar/);
  await see(behind);
  await leave();
  await isClosed();
});

test('the explanation disappears if the list can be loaded after all', async () => {
  gateway.at(getBillList, answering(503));
  await enter('marina');
  await see('Fechar agenda');
  // Without a second argument the gateway lets the request through again. The renewed answer has
  // no trouble to tell, so the sheet is closed by the app and not by the customer.
  gateway.at(getBillList);
  void renewAnswers();
  await waitFor(() => expect(screen.queryByText('Fechar agenda')).toBeNull());
  await see(/Escola/);
});

test("if the bank sends no list because nothing is due, that isn't told as a failure", async () => {
  // An answer with empty fields is still an answer: there's no warning and no list, which means no
  // slips. The answer without a body further down tells nothing at all, so it must be shown as a
  // failure.
  gateway.at(getBillList, answering(200, { obrigacoes: null, advertencias: null }));
  await enter('marina');
  await see('Nenhum boleto a pagar');

  gateway.at(getBillList, answering(200));
  await enter('marina');
  await see('Não foi possível carregar seus boletos');
});

test.each([
  ['says in unknown words that they are no members', answering(200, { advertencias: [{ textoMensagem: 'Pagador sem adesão' }] })],
  ['refuses the list', answering(422, { error: 'Pagador sem adesão' })],
])('customers can join even if the bank %s', async (_, refusing) => {
  // The contract has to be missing in the bank too, because the screen for joining finds out
  // itself whether the customer is a member.
  membershipOf(sandbox.bank, sandbox.bank.customers.marina).contract = undefined;
  gateway.at(getBillList, refusing);
  await enter('marina');
  await see('Pagador sem adesão');
  await press('Conhecer o DDA');
  await see('Receba seus boletos no aplicativo');
});

test("a rejected slip disappears from the list; after accepting it again it's paid on the bill screens", async () => {
  await enter('marina');
  await press('Boletos por mês');
  await see('3 boletos');
  await press('Academia Corpo Leve');
  await press('Recusar');
  await press('Recusar boleto');
  await see('Você recusou este boleto');
  expect(screen.queryByText('Pagar boleto')).toBeNull();
  // Goes back twice, from the slip to the month and from there to the list. That list was loaded
  // before the refusal, so it must be renewed for the slip to go away.
  KovNavigation.moduleBack();
  KovNavigation.moduleBack();
  await waitFor(() => expect(screen.queryByLabelText(/^Pagar Academia/)).toBeNull());

  await press('Boletos por mês');
  await press('Academia Corpo Leve');
  await press('Reconhecer');
  await see('Você reconheceu este boleto');
  await press('Pagar boleto');
  await press(/^Continuar$/i);
  await type(/^Senha de 8/, '11223344');
  await press(/^Pagar R\$/);
  await pressLabel('Fechar');
  await see('Pago');
  // The payment ran on screens of the base bundle, but afterwards the customer is back in the
  // bundle of the DDA.
  expect([slipOf('Academia').state, KovApplicationContext.currentBundle]).toEqual(['paid', BUNDLES.PREVIDENCIA]);
});

test("a slip doesn't seem unpaid if the bank can't tell whether it is", async () => {
  await enter('marina');
  await press('Boletos por mês');
  await see('3 boletos');
  // The month is loaded normally, and only later requests for it fail. The slip then says that its
  // state isn't known, but it can still be recognised or refused.
  gateway.at(getListPayerObligation, answering(500));
  await press('Academia Corpo Leve');
  await see('Situação não informada');
  await see('Reconhecer ou recusar');
});

test("a slip can be recognised even if its charges can't be loaded, and doesn't seem to have none", async () => {
  gateway.at(getObligationDetail, answering(422, { error: 'Detalhe indisponível' }));
  await enter('marina');
  await press('Boletos por mês');
  await press('Academia Corpo Leve');
  await see(/Não foi possível consultar os encargos e descontos/);
  // "Não há" would claim that there are no charges, when in fact they couldn't be loaded.
  expect(screen.queryByText('Não há')).toBeNull();
  await press('Reconhecer');
  await see('Você reconheceu este boleto');
});

test('a late response for one month never appears under another, and a search filters the month', async () => {
  await enter('marina');
  let answerLate = () => {};
  // Holds the request back until `answerLate` is called, and only then passes it on to the bank.
  const late: Gateway = (pass) => new Promise((resolve) => (answerLate = () => resolve(pass())));
  // Only the first request, for May, is late. Waiting until it was sent makes sure that June's
  // request isn't the one held back.
  gateway.at(getListPayerObligation, inTurn(late));
  await press('Boletos por mês');
  await waitFor(() => expect(gateway.sent(getListPayerObligation)).toBe(1));
  await press('JUN');
  await see('Vencimento em 19/06/2026');
  // May's answer arrives while June is shown. If it were shown there, the search for "academia"
  // below would find a slip, because Academia is due on 15 May.
  answerLate();

  await type(/^Buscar por nome/, 'academia');
  await see('Nenhum resultado encontrado');
  await press('MAI');
  await see('Vencimento em 15/05/2026');
  // The search text stays when the month changes, so only one of May's three slips is left.
  expect(screen.queryAllByText(/^Vencimento em/)).toHaveLength(1);
});

test("a company's single slip opens the company's payment screen", async () => {
  // The company hasn't joined at the start, so it needs a contract before it can have a list.
  membershipOf(sandbox.bank, sandbox.bank.customers.aurora).contract = '1';
  await enter('aurora', { screen: 'ObligationListScreen' });
  await press(/^Embalagens/);
  await press('Pagar boleto');
  await see('para Embalagens Papel Bom');
});

test('scheduled slips are listed whichever account pays them, and say where the payment can be cancelled', async () => {
  const { bank } = sandbox;
  const [, savings] = bank.customers.marina.accounts;
  // Scheduled from the second account for 18 May, three days ahead. The list must show it although
  // it isn't the first account that pays.
  bank.slips.pay({ slip: slipOf('Escola'), from: { account: savings }, date: DateUtil.addDays(bank.clock.now(), 3) });
  await enter('marina', { tipo: 'agendados' });
  expect(screen.queryByText('Academia Corpo Leve')).toBeNull();
  await see(/os boletos aparecem com o valor impresso/);
  await press('Escola Horizonte Azul');
  await see(/^Este é o valor impresso. O pagamento está nos lançamentos futuros da conta/);
  // For a customer who hasn't joined, the warning counts as an empty list here and not as an
  // error.
  await enter('aurora', { tipo: 'agendados' }); // hasn't joined
  await see('Nenhum boleto em seu nome agendado');
});

test('a rule with a limit schedules the slips that match, including later ones', async () => {
  const marina = await enter('marina');
  const { bank } = sandbox;
  await press('Escola Horizonte Azul');
  await press('Agendar sempre');
  // The field takes cents: 9000000 is R$ 90.000,00, above the customer's limit, and 50000 further
  // down is R$ 500,00.
  await type(/^Valor máximo/, '9000000');
  await press('Continuar');
  await see('Este valor passa do seu limite para pagamentos');
  await type(/^Valor máximo/, '50000');
  await press('Continuar');
  await see('Resumo');
  await see('Conta 45678-9');
  await press('Agendar sempre');
  await signWith();
  await see(/^Boletos de até R\$\s500,00/);

  const { issuer } = slipOf('Escola');
  const issue = (amount: number, days: number) =>
    bank.slips.issue({ issuer, amount, payer: marina, due: DateUtil.addDays(bank.clock.now(), days) });
  // Escola costs 48,000 cents and is within the limit. 50,001 is one cent above it and 50,000
  // exactly on it, so the pair shows that the limit itself is still included.
  const slips = [slipOf('Escola'), issue(100, 12), issue(50_001, 30), issue(50_000, 60)];
  // Has the same name as the real issuer and another document. If its slip were scheduled, the
  // rule would be matching by name.
  const stranger = { ...issuer, document: '44555666000181' };
  const due = DateUtil.addDays(bank.clock.now(), 90);
  const fromStranger = bank.slips.issue({ issuer: stranger, amount: 100, payer: marina, due });
  bank.clock.advance(1);
  expect(slips.map(({ state }) => state)).toEqual(['scheduled', 'open', 'open', 'scheduled']);
  expect(fromStranger.state).toBe('open');
  // Slips that were never scheduled have no payment, hence the optional steps.
  for (const { payments } of slips) payments[0]?.plan?.cancel();
  bank.clock.advance(1);
  // A day later the rule is still there, but it mustn't schedule again what was cancelled by hand.
  expect(slips.map(({ state }) => state)).toEqual(['open', 'open', 'open', 'open']);

  await press(/^Boletos de até/);
  await press('Alterar');
  await type(/^Valor máximo/, '');
  await press('Continuar');
  await press('Salvar alterações');
  await signWith();
  await see('Até o seu limite de pagamentos');
  // Without a maximum the slip of 50,001 cents fits the rule and is scheduled. The limit was
  // validated twice, for the two amounts typed before; removing it needs no such request.
  expect([slips[2].state, gateway.sent(valid)]).toEqual(['scheduled', 2]);

  // A slip above what the customer can still send on its day stays open, and nothing else is refused because of it.
  marina.device = 'QUARENTENA';
  const [from] = marina.accounts;
  // The slip and the transfer are both R$ 600,00 and fall on the same day, 120 days ahead. The
  // transfer uses up what could still be sent, so the rule has to leave the slip alone.
  const tooMuch = issue(60_000, 120);
  bank.schedule({ from, amount: 60_000, description: 'Pix enviado', isSent: true, date: tooMuch.due as Date });
  bank.clock.advance(1);
  expect(tooMuch.state).toBe('open');
});

test('a rule without a maximum stays without one when something else is changed, even if the bank writes it as 0,00', async () => {
  await sandbox.logIn('marina');
  const terms = { typeScheduling: 'V', typeAccount: '', selectedDate: '01/01/2026', allowMoreCharge: 'N', cpf: '' };
  const beneficiary = { name: 'Escola Horizonte Azul', chaveOBR: '1' };
  // The zero is only how the bank writes the missing limit; `valueMaxIndicator` says that there is
  // none. Taken literally, it would be a limit that no slip fits.
  const rule = { ...terms, beneficiary, id: 1, maxValue: '0,00', valueMaxIndicator: false };
  gateway.at(listRules, answering(200, { regras: [rule] }));
  await enter('marina');
  await press('Agendamento automático');
  await press('Até o seu limite de pagamentos');
  await press('Alterar');
  await press('Todos');
  await press('Continuar');
  await see('As alterações valem depois que você salvar.');
  await see('Seu limite de pagamentos');
  // There's no amount to check, so going on must not send one for validation.
  expect(gateway.sent(valid)).toBe(0);
});

test('a changed rule also holds for what it has scheduled before, but not for what the customer has scheduled', async () => {
  const marina = await sandbox.logIn('marina');
  const { bank } = sandbox;
  const slip = slipOf('Escola');
  const { issuer, amount } = slip;
  const issue = (days: number) =>
    bank.slips.issue({ issuer, amount, payer: marina, due: DateUtil.addDays(bank.clock.now(), days) });
  // Of these two further slips, the first is scheduled by the customer before the rule exists, and
  // the second is left for the rule.
  const [own, later] = [issue(40), issue(70)];
  const [from, savings] = marina.accounts;
  bank.slips.pay({ slip: own, from: { account: from }, date: own.due });
  const terms = { typeScheduling: 'V', typeAccount: '', selectedDate: '01/01/2026', allowMoreCharge: 'S', maxValue: '' };
  const beneficiary = { name: issuer.name, chaveOBR: String(numberOf(bank, slip)) };
  const rule = { ...terms, beneficiary, cpf: marina.mainHolder.document, valueMaxIndicator: false };
  const saved = { ...rule, ...(await saveRule(rule, '11223344')) };
  // Lists for each slip the accounts of its payments. An empty list means that nothing is
  // scheduled, and two entries would mean that a slip was scheduled twice.
  const payers = () => [slip, own, later].map(({ payments }) => payments.map((each) => each.plan?.from));
  expect(payers()).toEqual([[from], [from], [from]]);
  await saveRule({ ...saved, typeAccount: savings.variation ?? '' }, '11223344');
  // The rule takes its own two slips along to the savings account. The one in the middle was
  // scheduled by the customer and stays where it was.
  expect(payers()).toEqual([[savings], [from], [savings]]);
  await saveRule({ ...saved, maxValue: '1,00', valueMaxIndicator: true }, '11223344');
  // With a maximum of R$ 1,00 the rule no longer fits its slips, so their payments are cancelled.
  // The customer's own payment remains.
  expect(payers()).toEqual([[], [from], []]);

  // Every account would call it "Conta corrente", so only the one that pays shows the rule.
  expect(await listRules()).toHaveLength(1);
  // Reversing the accounts before the login makes the other one the account of the session. It's
  // reversed back below to show that the rule was only hidden.
  marina.accounts.reverse();
  await sandbox.logIn('marina');
  expect(await listRules()).toEqual([]);
  // The rule also goes on if she wants the same in another account.
  await expect(saveRule(rule, '11223344')).rejects.toThrow(`já são agendados na conta ${from.number}`);
  marina.accounts.reverse();
  await sandbox.logIn('marina');
  expect(await listRules()).toHaveLength(1);
});

test('a company sees the tutorial once, joins, shares the terms, and leaves, although the answer to that gets lost', async () => {
  const shared = vi.spyOn(sandbox.phone.KovRNFiles, 'shareFile').mockResolvedValue();
  const aurora = await enter('aurora');
  await see('Chegou um novo DDA para você!');
  await pressLabel('Fechar');
  await see('Você ainda não recebe boletos pelo DDA');

  // The second visit goes straight to the button for joining, which works only if the tutorial
  // doesn't cover the screen again.
  await enter('aurora');
  await press('Conhecer o DDA');
  await press('Continuar');
  await see(/^Autorizo o Kovara/);
  await press('Aderir ao DDA');
  await signWith();
  // The name of the file carries the time of sharing, with the hour in twelve-hour form: 15:15
  // becomes 0315. The seconds are left open in the expression.
  vi.setSystemTime(new Date(2026, 4, 15, 15, 15));
  await press('Compartilhar comprovante');
  await waitFor(() => expect(shared.mock.calls[0][0].fileName).toMatch(/^202605150315\d\d_Ades.o.DDA\.pdf$/));
  await press('Ver meus boletos');
  await see('Moinho Serra Alta');

  await press('Sair do DDA');
  await see(/^Peço ao Kovara/);
  // The bank ends the contract, but the app doesn't get the answer. The customer must still be led
  // out, and the contract must be gone.
  sandbox.bank.misbehave(acceptCancellation, 'lost after acting');
  await press('Sair do DDA');
  await signWith();
  await pressLabel('Fechar');
  await isClosed();
  expect(membershipOf(sandbox.bank, aurora).contract).toBeUndefined();
});

test("nobody can leave without having seen the terms, even if the bank sends the contract's number", async () => {
  membershipOf(sandbox.bank, sandbox.bank.customers.aurora).contract = '550218';
  // Everything but the text of the terms arrives, including the number of the contract. That
  // number alone mustn't be enough to offer the button.
  gateway.at(getCancellation, without('textoTermo'));
  await enter('aurora', { screen: 'CancellationScreen' });
  await see(/Não foi possível carregar o termo/);
  expect(screen.queryByRole('button', { name: 'Sair do DDA' })).toBeNull();
});

test("the second holder of a joint account joins in her own name, although the account's holder is somebody else", async () => {
  // The last argument logs in the second user, and the name on the confirmation has to be that
  // user's and not the first holder's.
  await enter('bento', { screen: 'AccessionConfirmation' }, 2);
  await see(/^Autorizo o Kovara/);
  await press('Aderir ao DDA');
  await signWith();
  await see('Adesão concluída');
  await see(sandbox.bank.customers.bento.users[1].name);
});

test("a company's large slip is only paid after both employees have signed", async () => {
  membershipOf(sandbox.bank, sandbox.bank.customers.aurora).contract = '1';
  for (const [user, told] of [
    [1, 'Falta mais uma assinatura'],
    [2, '1 boleto pago'],
  ] as const) {
    // The second round logs in another employee at the same bank, so the first signature is still
    // waiting there.
    await enter('aurora', { screen: 'InitialScreen' }, user);
    // The amount is part of the pattern so that the right slip of this issuer is marked. The
    // backslash keeps the point from matching any character.
    await markAndGoOn('Moinho.*7\\.420');
    await press(/^Pagar R\$/);
    await signWith();
    await see(told);
    // After the first signature there are no payments, and after the second exactly one, which is
    // the user's number less one.
    expect(sandbox.bank.slips.all.find(({ amount }) => amount === 742_000)?.payments).toHaveLength(user - 1);
    if (user === 2) continue;
    // The first employee comes back and opens the slip, which must say that a signature is still
    // missing and not look untouched.
    await enter('aurora', { screen: 'InitialScreen' }, user);
    await press('R$ 7.420,00');
    await see('Falta outra assinatura');
  }
});
