/*
 * Runs the pension screens against a simulated bank and checks both what the customer reads and
 * what the bank has booked. Most tests log in through enter, which opens the first plan, then
 * press and type their way through a journey. A gateway from standBefore replaces or alters single
 * answers, to play failures, lost answers and gaps in the data. The customer and plan that enter
 * returns belong to the sandbox, so balances read before and after an order show its real effect.
 */
import { cleanup, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { forgetAnswers } from '@/core/query/testing';
import '@/bundles/qel-react-native-rodudoz';
import { AnalyticsCentral } from '@/core/analytics';
import { BASE_BUNDLE, BUNDLES, BundleManager, KovApplicationContext, KovBundleNavigation } from '@/core/bundles';
import { DateUtil } from '@/core/date';
import { defineBundle } from '@/core/define-bundle';
import { ACCESS_EXPIRED, GENERAL_ERROR_MESSAGE } from '@/core/errors';
import { EventBus } from '@/core/events';
import { BundleStage, KovNavigation, KovRenderer } from '@/core/navigation';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { field, goBackTo, prepareStage, press, pressEnter, pressLabel, see, type } from '@/journeys/flow/testing';
import { journeyScreens } from '@/journeys/screens';
import { answering, hurry, lostAfter, rewritten, standBefore, without, withoutContent } from '@/journeys/testing';
import { findSavings, startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { announce, charges } from '@/pix/charges/record/sandbox';
import { consult, execute } from '@/pix/payment/sandbox';
import { payments } from '@/pix/shared/sandbox';
import { confirmExtraContribution, getClientOffers } from './contribution/operations';
import { getListFunds } from './funds/operations';
import { comparativeWalletRequest, confirmRelocation } from './reallocation/operations';
import { getSummaryData } from './sale/operations';
import {
  consultAvailableInvestmentRequest,
  consultContractInvestmentRequest,
  detailEnrollmentRequest,
  enrollmentRequest,
  planBalanceRequest,
} from './shared/operations';
import { balanceOf, heldIn } from './shared/sandbox';
import {
  checkPermissionCancelRequest,
  confirmWithdrawnRequest,
  detailRequestedRedemptionRequest,
  expectedCreditDate,
  getDetailedBackgrounds,
  getSavings,
  listWithdrawalRequests,
  saveCancelRequisition,
  simulationRequest,
} from './withdrawal/operations';
import { planYieldRequest, totalYieldRequest } from './yield/operations';

// The base bundle needs a screen of its own, because tests begin there and some expect to be
// brought back to it.
defineBundle({ name: BASE_BUNDLE, scenes: { HomeTabContainer: { screen: () => <p>Início</p> }, ...journeyScreens } });

// Months count from zero, so this is noon on 15 May 2026, a Friday. Tests that move the clock over
// banking days depend on the weekday.
prepareStage(new Date(2026, 4, 15, 12));

let sandbox: ReturnType<typeof startSandbox>;
// Each test gets its own bank, so orders and balances from one can't reach the next.
beforeEach(() => {
  sandbox = startSandbox();
});

/**
 * Can be called again within a test. The old screens, user and remembered answers are cleared
 * before the new login, otherwise the second visit could show what the first one loaded.
 */
async function enter(who: 'marina' | 'bento') {
  KovBundleNavigation.goBackToLoginBundle();
  cleanup();
  KovUser.clear();
  forgetAnswers();
  const customer = await sandbox.logIn(who);
  render(<BundleStage />);
  await see('Início');
  await BundleManager.openBundle(BUNDLES.PREVIDENCIA, { params: {} }, 'ListPlans');
  await press('Rodudoz Futuro');
  await see('Dados do plano');
  return { customer, plan: customer.pensionPlans[0] };
}

async function signIt() {
  await type(/^Senha de \d dígitos/, '11223344');
  await pressEnter();
}

/**
 * Amounts are typed as digits in cents: '50000' is R$ 500,00.
 */
async function simulateWithdrawal(amount: string) {
  await type('Valor do resgate', amount);
  await press('Simular resgate');
}

/**
 * Stops at the choice of where the money comes from. The heading of the tax rates is awaited
 * first, because it shows that the simulation has loaded.
 */
async function askToWithdraw(amount: string) {
  await press('Resgatar');
  await simulateWithdrawal(amount);
  await see('Saldo do plano por alíquota');
  await press('Continuar');
  await see('De onde sai o resgate');
}

// Code 2 has a name and code 3 has none, in which case the screen must show neither of the two
// known names.
test.each([
  [2, 'Regressiva'],
  [3, undefined],
])('a plan with the taxation %s is called %s', async (code, name) => {
  const { at } = standBefore(sandbox.bank);
  at(
    detailEnrollmentRequest,
    rewritten((member, value) => (member === 'numeroTipoTributacao' ? code : value)),
  );
  await enter('marina');
  // If no element matches, the optional chain gives undefined, which is just what the second row
  // expects.
  expect(screen.queryByText(/^(Re|Pro)gressiva$/)?.textContent).toBe(name);
});

test('a withdrawal leaves the selected funds immediately, and the rest after tax reaches the chosen savings account', async () => {
  const { customer, plan } = await enter('marina');
  // Taken before the order, as the amounts held change with it.
  const before = heldIn(plan);
  await askToWithdraw('100000');
  await press('Escolher quanto sai de cada fundo');
  // With these two at zero the parts don't reach the amount of the withdrawal, so the first
  // attempt to continue must be stopped.
  await type('Rodudoz Inflação', '0');
  await type('Rodudoz Multimercado', '0');
  await press('Continuar');
  await see(/precisam somar/);
  await press(/^OK/i);
  await type('Rodudoz Renda Fixa', '100000');
  await press('Continuar');
  await press('Receber na poupança');
  // Savings alone isn't enough: without a chosen variation the order must not reach the password.
  await press(/^Resgatar R/);
  await see('Por favor, selecione uma variação.');
  await press(/^OK/i);
  await press('Variação 51');
  await press(/^Resgatar R/);
  await signIt();
  await see('Continua investido');

  // The whole 100,000 cents come out of the first fund, and the others keep what they had.
  expect(heldIn(plan)).toEqual([before[0] - 100_000, ...before.slice(1)]);
  // Seven days are enough for the credit to be booked.
  sandbox.bank.clock.advance(7);
  // Of 100,000 cents, 25,000 are kept as tax and 75,000 arrive.
  expect(findSavings(customer, 51)?.entries.findLast(({ description }) => /previdência/.test(description))?.amount).toBe(75_000);
});

test('a withdrawal takes the oldest money, which is taxed least, so the next one is taxed at the higher rates', async () => {
  const { plan } = await enter('marina');
  // Asks the bank anew on each call, so the same function shows the lots before and after the
  // withdrawal.
  const lots = async () => (await getDetailedBackgrounds({ matricula: plan.number })).listaSaldoAliquota ?? [];
  const [oldest, ...newer] = await lots();
  // Without newer lots the last comparison would hold for two empty lists and prove nothing.
  expect(newer.length).toBeGreaterThan(0);
  // Takes exactly the oldest lot, converted to cents, out of the first fund. Parts follow the
  // order of the funds, and a withdrawal is negative.
  const parts = [-Money.cents(oldest.valorSaldo), 0, 0, 0];
  plan.entries.push({ date: new Date(), kind: 'withdrawal', text: 'Resgate', parts });
  expect(await lots()).toEqual(newer);
});

test('the simulation of a withdrawal needs both of its answers', async () => {
  const gateway = standBefore(sandbox.bank);
  // Only the tax lots fail. The simulation itself is answered, yet no amount may appear and there
  // must be no way to go on.
  gateway.at(getDetailedBackgrounds, answering(503, {}));
  await enter('marina');
  await press('Resgatar');
  await simulateWithdrawal('50000');
  await see('Tentar de novo');
  expect(screen.queryByText('Você recebe')).toBeNull();
  expect(screen.queryByText('Continuar')).toBeNull();
});

test('a cancelled withdrawal returns to the plan, is never paid out, and has a receipt', async () => {
  // A withdrawal to the current account needs neither the savings accounts nor the day of the credit.
  const gateway = standBefore(sandbox.bank);
  // Both fail during the whole test, to show that the withdrawal gets through without them.
  for (const extra of [getSavings, expectedCreditDate]) gateway.at(extra, answering(503, {}));
  gateway.at(checkPermissionCancelRequest, answering(200, { textoRespostaConsultar: 'PERMITIDO' }));
  const { customer, plan } = await enter('marina');
  const before = balanceOf(plan);
  await askToWithdraw('50000');
  await press('Continuar');
  await see(/^Não foi possível consultar suas poupanças/);
  await press(/^Resgatar R/);
  await signIt();
  // The bank may have situations that we don't know, and needn't repeat the number of the request.
  const told: Record<string, unknown> = { textoSituacao: 'EM PAGAMENTO', numeroIdentificadorSolicitacao: undefined };
  // Asking with "in" rather than for a value matters here: the number is to be overwritten with
  // undefined, which a check of the value would skip.
  gateway.at(
    detailRequestedRedemptionRequest,
    rewritten((name, value) => (name in told ? told[name] : value)),
  );
  await press(/^Acompanhar resgate/i);
  await see('Em pagamento');
  await goBackTo('ListPlans');
  await press('Resgates solicitados');
  await see('R$ 375,00'); // after tax, as it reaches the account
  await press(/^Em andamento/);
  await see('Em pagamento');
  // The day of the credit couldn't be loaded, so its label is left out.
  expect(screen.queryByText('Crédito em')).toBeNull();
  await press('Cancelar resgate');
  await press('Confirmar cancelamento');
  await signIt();
  // Set only now, so that the receipt alone meets the refusal. It must still appear with the rest
  // of its data.
  gateway.at(getSummaryData, answering(422, { error: 'Cadastro não encontrado' }));
  await press('Ver comprovante');
  await see(/^Conta corrente$/i);
  await see(/Autenticação/i);

  // Goes past the day on which the money would have been credited, so a payment that was still
  // planned would show up.
  sandbox.bank.clock.advance(7);
  expect(balanceOf(plan)).toBe(before);
  expect(customer.accounts[0].entries.some(({ description }) => /previdência/.test(description))).toBe(false);
});

/**
 * Brings a withdrawal to the point of signing. From then on the bank carries out the order, but
 * its answer doesn't reach the app. The balance is read before any of it.
 */
async function loseWithdrawal() {
  const gateway = standBefore(sandbox.bank);
  const { plan } = await enter('marina');
  const before = balanceOf(plan);
  await askToWithdraw('50000');
  await press('Continuar');
  await press(/^Resgatar R/);
  gateway.at(confirmWithdrawnRequest, lostAfter);
  return { gateway, plan, before };
}

test('a withdrawal whose answer got lost is found among the requests, and a lost cancellation too', async () => {
  const { gateway, plan, before } = await loseWithdrawal();
  // The app has to look among the requests to learn that the withdrawal exists, and then shows the
  // normal confirmation.
  await signIt();
  await see('Resgate solicitado');
  await goBackTo('ListPlans');
  await press('Resgates solicitados');
  await press(/^Em andamento/);
  await press('Cancelar resgate');
  // The cancellation loses its answer in the same way, and its success must be found out too.
  gateway.at(saveCancelRequisition, lostAfter);
  await press('Confirmar cancelamento');
  await signIt();
  await see('Resgate cancelado');
  // The balance is back to the start, so the cancellation was really carried out and not just
  // shown.
  expect(balanceOf(plan)).toBe(before);
});

test('another withdrawal is not taken for one whose answer got lost', async () => {
  const { gateway } = await loseWithdrawal();
  // With another gross amount the listed request no longer matches the order, so it can't serve as
  // proof that this one arrived.
  gateway.at(
    listWithdrawalRequests,
    rewritten((name, value) => (name === 'valorBruto' ? 1 : value)),
  );
  // Shortens the waiting while the app keeps looking. The returned function restores the normal
  // pace, and finally calls it even if the text doesn't appear.
  const calm = hurry();
  await signIt();
  await see(/^Ainda não sabemos se “Resgatar R\$\s500,00 de Rodudoz Futuro de Marina .*” deu certo. Confira aqui/).finally(calm);
  await press(/^OK$/i);
  // As the outcome is unknown, the customer is led to the list where they can check it.
  await see('Resgates solicitados');
});

test('whoever withdraws everything pays nothing more every month, until they cancel the withdrawal', async () => {
  const gateway = standBefore(sandbox.bank);
  // Not every plan has funds.
  gateway.at(planBalanceRequest, answering(200, { quantidadeErro: 0 }));
  const { customer, plan } = await enter('marina');
  // Counts the planned debits that refer to this plan, read anew each time.
  const coming = () => customer.accounts[0].scheduled.filter(({ reference }) => reference === plan.number).length;
  expect(coming()).toBe(1);
  await press('Resgatar');
  await press('Resgatar tudo');
  // The path has the plan's number filled in, to match the request as it is sent.
  const simulation = { path: simulationRequest.path.replace('{matricula}', plan.number) };
  gateway.at(simulation, without('numeroSimulacao')); // which the order names
  await press('Simular resgate');
  await see(/Não foi possível simular o resgate/);
  // Without a second argument the gateway lets the bank's own answer through again.
  gateway.at(simulation);
  await press('Tentar de novo');
  await see(/para de pagar a contribuição mensal/);
  for (const text of ['Continuar', /^Resgatar R/]) await press(text);
  await signIt();
  await see('Resgate solicitado');
  // The monthly debit is gone as soon as the withdrawal is requested, not only when it is paid.
  expect(coming()).toBe(0);
  gateway.at(detailRequestedRedemptionRequest, without('textoDataPrevisaoCredito')); // which the confirmation has told
  await press(/^Acompanhar resgate/i);
  await see('Aguardando o crédito');
  await see(/previsto para \d/);

  await goBackTo('ListPlans');
  for (const text of ['Resgates solicitados', /^Em andamento/, 'Acompanhar resgate']) await press(text);
  await see(/^Rodudoz .*solicitação/);
  await goBackTo('WithdrawnRequestDetail');
  await press('Cancelar resgate');
  // The bank confirms the cancellation with an empty response, which has to count as success.
  gateway.at(saveCancelRequisition, withoutContent);
  await press('Confirmar cancelamento');
  await signIt();
  await see('Ver comprovante');
  // Cancelling puts the monthly contribution back.
  expect(coming()).toBe(1);
});

test('a refusal within a successful response counts as a refusal', async () => {
  const { plan } = await enter('marina');
  await askToWithdraw('50000');
  await press('Continuar');
  await press(/^Resgatar R/);
  // Empties the plan behind the app's back, after the simulation and before the signature, so the
  // bank has to refuse the order.
  plan.entries.push({ date: new Date(), kind: 'withdrawal', text: 'Resgate', parts: heldIn(plan).map((held) => -held) });
  await signIt();
  await see('O saldo do plano mudou. Simule o resgate de novo.');
  expect(screen.queryByText('Resgate solicitado')).toBeNull();
});

test('a contribution is divided as typed, but only if that adds up', async () => {
  const { customer, plan } = await enter('marina');
  const [before, balance] = [heldIn(plan), customer.accounts[0].balance];
  // Observes the marketing event, which should be sent for a completed contribution only.
  const events = vi.spyOn(AnalyticsCentral.getInstance(), 'sendAdjustEventWithToken');
  await press('Fazer aporte extra');
  await type('Valor do aporte', '20000');
  await press('Continuar');
  await press('Distribuir do meu jeito');
  // The suggested shares already fill 100%, so another 10% makes 110 and the message asks to take
  // 10% away.
  await type('% a distribuir em Rodudoz Ações', '10');
  await press('Continuar');
  await see(/Tire 10% de algum fundo/);
  await see('Porcentagem a mais');
  await press(/^OK/i);
  // Now 50, 25, 15 and 10 add up to 100.
  await type('% a distribuir em Rodudoz Renda Fixa', '50');
  await press('Continuar');
  await press(/^Aportar R/);
  // Reaching the password step isn't a contribution yet.
  expect(events).not.toHaveBeenCalled();
  await signIt();
  await see('Aporte feito');
  expect(events).toHaveBeenCalledOnce();

  // The shares of 20,000 cents: 50% is 10,000, 25% is 5,000, 15% is 3,000 and 10% is 2,000.
  expect(heldIn(plan).map((held, place) => held - before[place])).toEqual([10_000, 5000, 3000, 2000]);
  expect(customer.accounts[0].balance).toBe(balance - 20_000);
});

test("without the plan's funds, the company divides a contribution like the others", async () => {
  standBefore(sandbox.bank).at(consultContractInvestmentRequest, answering(503, {}));
  const { plan } = await enter('marina');
  const before = heldIn(plan);
  await press('Fazer aporte extra');
  await type('Valor do aporte', '20000');
  await press('Continuar');
  await see('Distribuição do aporte');
  await press('Continuar');
  await press(/^Aportar R/);
  await signIt();
  await see('Aporte feito');
  // One percent of 20,000 cents is 200, so dividing by 200 turns each increase back into a
  // percentage, comparable with the plan's own direction.
  expect(heldIn(plan).map((held, place) => (held - before[place]) / 200)).toEqual(plan.direction);
});

test('a contribution whose answer got lost is not made twice', async () => {
  const { customer, plan } = await enter('marina');
  const [account] = customer.accounts;
  const before = [account.balance, balanceOf(plan)];
  // Goes as far as the payment step. Waiting for the distribution first keeps the second
  // "Continuar" from hitting the previous screen.
  const contribute = async (amount: string) => {
    await press('Fazer aporte extra');
    await type('Valor do aporte', amount);
    await press('Continuar');
    await see('Distribuir do meu jeito');
    await press('Continuar');
    await see('Débito em conta');
  };
  const gateway = standBefore(sandbox.bank);
  // Stays in place for the second contribution below, whose answer is lost as well.
  gateway.at(confirmExtraContribution, lostAfter);
  await contribute('20000');
  await press(/^Aportar R/);
  await signIt();
  await see('Aporte feito');
  // Debited once and credited once, although the answer to the order was lost.
  expect([account.balance, balanceOf(plan)]).toEqual([before[0] - 20_000, before[1] + 20_000]);

  await pressLabel('Fechar');
  await contribute('10000');
  // Now the request that could show whether the contribution arrived fails too, so the app must
  // admit that it doesn't know.
  gateway.at(enrollmentRequest, answering(503));
  await press(/^Aportar R/);
  const calm = hurry();
  await signIt();
  await see(/^Ainda não sabemos se “Aportar R\$\s100,00 em Rodudoz Futuro de Marina .*” deu certo/).finally(calm);
  await press(/^OK$/i);
  // The bank answers again, since the plans have to load for the third attempt.
  gateway.at(enrollmentRequest);
  await BundleManager.openBundle(BUNDLES.PREVIDENCIA, { params: {} }, 'ListPlans');
  await press('Rodudoz Futuro');
  await contribute('15000');
  await press(/^Aportar R/);
  // The unresolved order is brought up before a further one is made, and the customer decides
  // against it.
  await press('Não fazer de novo');
  await see('Início');
  // The first two contributions, 20,000 and 10,000 cents, were booked. The third, of 15,000, was
  // not.
  expect(account.balance).toBe(before[0] - 30_000);
});

test("politically exposed persons declare the money's origin first, and a Pix only counts after it's paid", async () => {
  // Without the other funds, the money goes to those of the plan.
  const gateway = standBefore(sandbox.bank);
  gateway.at(consultAvailableInvestmentRequest, answering(503, {}));
  const { customer, plan } = await enter('bento');
  const before = balanceOf(plan);
  await press('Fazer aporte extra');
  await type('Valor do aporte', '5000');
  await press('Continuar');
  await see('Distribuir do meu jeito');
  await press('Continuar');
  await press('Pix');
  await type('Origem dos recursos', 'Salário');
  // The first attempt lacks the declaration and must be stopped, even though the origin is filled
  // in.
  await press(/^Gerar Pix/);
  await see('Declaração da origem dos recursos');
  await press(/^OK/i);
  await press(/^Sou responsável/);
  await press(/^Gerar Pix/);
  // Nobody can pay without the code.
  const contributing = { path: confirmExtraContribution.path.replace('{matricula}', plan.number) };
  gateway.at(contributing, answering(200, { numeroSolicitacao: 1 }));
  await signIt();
  await see(/^O código Pix não chegou/);
  await press(/^OK/i);
  // The opposite case: the code is there and the number of the request isn't.
  gateway.at(contributing, without('numeroSolicitacao')); // the code proves enough
  await press(/^Gerar Pix/);
  await signIt();
  await field('QR Code do Pix');
  // The code exists, but nobody has paid it, so the plan has received nothing.
  expect(balanceOf(plan)).toBe(before);
  const { bank } = sandbox;
  // The charge made last is the one on the screen. If there is none, the test fails here with a
  // clear cause.
  const charge = charges(bank).at(-1) ?? expect.unreachable();
  const dataPagamento = DateUtil.format(bank.clock.now(), 'DDMMYYYY');
  const body = { valor: '50,00', dataPagamento, textoDescricao: '', endToEndPix: 'E1' };
  // The payer's side has an order to keep: consulting creates the payment 'E1' and its token,
  // announcing ties it to the charge, and executing pays it.
  const { tokenPgr } = consult(bank, customer, customer.accounts[0], body as any, charge.payee);
  announce(bank, charge, payments(bank).get('E1') ?? expect.unreachable());
  execute(bank, { endToEndPix: 'E1', tokenPgr });
  expect(balanceOf(plan)).toBe(before + 5_000);
});

test('the status of a reallocation can be followed, and it moves the balance without changing the total', async () => {
  const { plan } = await enter('marina');
  const before = balanceOf(plan);
  await press('Realocar');
  await see(/^Realocar não tem custo/);
  await press('Ver sugestão para o meu perfil');
  await see('Da carteira atual para a sugerida');
  // Reads the comparison as texts in screen order, so two wallets can be compared without knowing
  // their numbers.
  const compared = () => screen.getAllByText(/^de .* para /).map(({ textContent }) => textContent);
  const suggested = compared();
  await press('Distribuir do meu jeito');
  await see('Da carteira atual para a sua escolha');
  // The customer's own distribution starts from the suggested one, so the comparison stays the
  // same until they change something. The average fee isn't shown there.
  expect([compared(), screen.queryByText('TAF média')]).toEqual([suggested, null]);
  await press('Confirmar realocação');
  await signIt();
  await see('Realocação solicitada');
  await goBackTo('ListPlans');
  await press('Realocar fundos');
  await see('Realocação em andamento');

  // Two banking days after a Friday.
  sandbox.bank.clock.advance(4);
  // Tuesday is the second banking day. The total is unchanged, the plan's direction has become the
  // suggested one, and the fourth fund now holds money.
  expect([balanceOf(plan), plan.direction, heldIn(plan)[3] > 0]).toEqual([before, [45, 25, 20, 10], true]);
});

test("a reallocation is possible without the bank's comparison; without its number, customers still read that it is under way", async () => {
  const gateway = standBefore(sandbox.bank);
  // A successful answer without any comparison, so the screen has to work out the lines itself.
  gateway.at(comparativeWalletRequest, answering(200, { quantidadeErro: 0 }));
  // The order is accepted without the number that following it needs, so the app shows the general
  // status instead.
  gateway.at(confirmRelocation, answering(200, { numeroAutenticacao: '7F2A' }));
  await enter('marina');
  await press('Ver carteira sugerida');
  await see(/^de \d.* para \d/);
  await press('Confirmar realocação');
  await signIt();
  await see('Realocação em andamento');
});

test("a plan can be reallocated as suggested even if the company doesn't list the plan's funds", async () => {
  const gateway = standBefore(sandbox.bank);
  await enter('marina');
  // Set after the login, so that only the screens opened from here on are affected.
  gateway.at(consultAvailableInvestmentRequest, answering(422, { error: 'Consulta indisponível' }));
  gateway.at(planBalanceRequest, without('lancamentosParticipante'));
  await press('Ver carteira sugerida');
  await see(/^de \d.* para \d/);
  await see(/^Não foi possível consultar os outros fundos/);
  // Figures that couldn't be loaded must not be passed off as zero.
  for (const unknown of [/TAF 0 %/, 'R$ 0,00']) expect(screen.queryByText(unknown)).toBeNull();
  await press('Confirmar realocação');
  await signIt();
  await see('Realocação solicitada');
});

// Each row names the requests that are refused, the button that opens the journey and the steps
// that lead to the refusal. In the last row opening the screen is enough.
test.each([
  ['a signed order', [confirmRelocation], 'Ver carteira sugerida', () => press('Confirmar realocação').then(signIt)],
  [
    'a screen that shows its errors itself',
    [simulationRequest],
    'Resgatar',
    () => simulateWithdrawal('50000').then(() => press('Liberar este celular')),
  ],
  ['several requests at once', [planYieldRequest, totalYieldRequest], 'Rentabilidade', async () => {}],
])('if the phone lacks authorisation for %s, the customer is taken to where that is done', async (_, refused, first, goOn) => {
  // Replaces the renderer, so the test sees the requested destination without opening it. It is
  // restored even if the test fails.
  const rendered = vi.spyOn(KovRenderer, 'render').mockImplementation(() => {});
  onTestFinished(() => rendered.mockRestore());
  const { plan } = await enter('marina');
  // The refusal is recognised by its text, as it comes with status 200.
  const refusal = JSON.stringify({ listaErro: [{ textoDescricaoErro: 'Sem privilégio para acessar o recurso.' }] });
  const gateway = standBefore(sandbox.bank);
  for (const { path } of refused) gateway.at({ path: path.replace('{matricula}', plan.number) }, answering(200, refusal));
  await press(first);
  await goOn();
  await waitFor(() => expect(KovApplicationContext.currentBundle).toBe(BASE_BUNDLE));
  // The list has exactly one call, so two requests refused at the same time must not open the
  // destination twice.
  expect(rendered.mock.calls).toEqual([['tela/AutorizacaoParaTransacoesFinanceiras/entrada']]);
});

test('an expired login leads to a new one, also from a screen that closes after other errors', async () => {
  const { plan } = await enter('marina');
  const expired = vi.fn();
  // Subscribing returns the function that unsubscribes, which is handed over for the end of the
  // test.
  onTestFinished(EventBus.subscribe(ACCESS_EXPIRED, expired, expired));
  const path = totalYieldRequest.path.replace('{matricula}', plan.number);
  standBefore(sandbox.bank).at({ path }, answering(401, { error: '' }));
  await press('Rentabilidade');
  await press(/^OK/i);
  // The event is sent once, after the customer has closed the message.
  expect(expired).toHaveBeenCalledOnce();
});

test('a plan of which only the number is known has a statement of all years', async () => {
  const { plan } = await enter('marina');
  // Opens the screen with the number alone, as a link from elsewhere would, so the rest of the
  // plan must be loaded by the screen.
  KovNavigation.navigation?.push('PensionStatement', { matricula: plan.number });
  await see('Extrato do plano');
  // The first contribution is in the year in which the plan began, so that year has to be on
  // offer.
  await press(String(plan.began.getFullYear()));
  await see('Contribuição inicial');
});

test("if the customer doesn't have the plan whose statement was asked for, they choose one", async () => {
  await enter('marina');
  // No plan of the customer has this number, and the screen gives way to the list of plans.
  KovNavigation.navigation?.push('PensionStatement', { matricula: '000000000' });
  await see('Seus planos');
});

test('an offered contribution goes to its plan, or the customer chooses one', async () => {
  // Logs in anew each time, so the second call asks for the offer again and gets the altered one.
  async function accept() {
    await enter('marina');
    KovNavigation.navigation?.push('ExtraContributionOffer');
    await see('R$ 1.500,00');
    await press('Quero aportar');
  }
  await accept();
  await see('Quanto você quer aportar?');
  // The offer arrives as JSON inside a string, with the amount in Brazilian notation.
  const textoOferta = JSON.stringify({ valor: '1.500,75', contrato: '000000000' });
  standBefore(sandbox.bank).at(getClientOffers, answering(200, { textoOferta }));
  await accept();
  await see('Seus planos');
  await press('Rodudoz Futuro');
  // The offered amount survives the choice of a plan, but without its cents: 1.500,75 becomes
  // 1.500,00.
  expect(await field('Valor do aporte')).toHaveProperty('value', 'R$ 1.500,00');
});

test('long descriptions of funds are shortened in the list and whole on their own, and a fund may have none', async () => {
  await enter('marina');
  // One text right at the limit and one a single character over it.
  const [fits, tooLong] = [155, 156].map((length) => 'x'.repeat(length));
  const listaFundo = [
    { textoNome: 'Curto', listaDescricao: [{ textoDescricao: fits }] },
    { textoNome: 'Longo', listaDescricao: [{ textoDescricao: tooLong }, { textoDescricao: 'yz' }] },
    { textoNome: 'Novo' },
    { textoNome: 'Vazio', listaDescricao: [] },
  ];
  standBefore(sandbox.bank).at(getListFunds, answering(200, { listaFundo }));
  KovNavigation.navigation?.push('PensionFunds');
  await see('CURTO');
  await see(fits);
  await see(`${fits}...`);
  // This fund has neither a description nor an id, so its dialog opens with just the button that
  // closes it.
  await press(/NOVO/);
  await press(/^Entendi$/i);
  await press(/LONGO/);
  // The dialog joins both parts without a separator and without cutting them.
  await see(`${tooLong}yz`);
});

// The first row also expects the prefix "Error: " to be removed. In the second, a text stands
// where a list belongs, and the general message has to take its place.
test.each([
  ['a refusal', { listaErros: [{ textoDescricaoErro: 'Error: Volte após as 20:00' }] }, 'Volte após as 20:00'],
  ['an unreadable answer', { respostaConsultar: { listaMatriculas: 'indisponível' } }, GENERAL_ERROR_MESSAGE],
])('if there is %s instead of the plans, the customer is told and the bundle closes', async (_, wrong, text) => {
  await enter('marina');
  // Leaves the bundle and forgets its answers, so that opening it again really asks for the plans
  // and meets the wrong answer.
  KovBundleNavigation.goBackToLoginBundle();
  forgetAnswers();
  standBefore(sandbox.bank).at(enrollmentRequest, answering(200, JSON.stringify(wrong)));
  await BundleManager.openBundle(BUNDLES.PREVIDENCIA, { params: {} }, 'ListPlans');
  await see(text);
  await press(/^OK/i);
  // Without plans there is nothing to show, so closing the message also leaves the bundle.
  await waitFor(() => expect(KovApplicationContext.currentBundle).toBe(BASE_BUNDLE));
});
