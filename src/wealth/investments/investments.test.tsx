/*
 * Drives the investment screens against a sandbox bank, mostly through what a customer presses,
 * types and sees. The gateway stands before that bank: a test can give one operation another
 * answer, and naming the operation without an answer lets the bank reply again. It also counts
 * what was sent, which shows whether an order went out twice. Each test gets a new sandbox, so
 * changes to customers, holdings and the clock don't carry over. Typed digits and balances are
 * cents, while the bank's answers are in reais.
 */
import { screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { laterOn } from '@/core/query/testing';
import '@/bundles/qel-react-native-investimento';
import { AnalyticsCentral } from '@/core/analytics';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { EventBus } from '@/core/events';
import { KovNavigation, KovRenderer, pressBack } from '@/core/navigation';
import { ContainerAppLauncher, KovRNPlatform } from '@/core/shell';
import { KovUser } from '@/core/user';
import { prepareStage, press, pressLabel, see, seeStack, type } from '@/journeys/flow/testing';
import { journeyScreens } from '@/journeys/screens';
import { answering, hurry, rewritten, standBefore, without } from '@/journeys/testing';
import '@/ui-kit/register';
import { findCharge, payCharge } from '@/payments/checkout/register/sandbox';
import { investing, startSandbox } from '@/sandbox';
import {
  confirmFundRequest,
  confirmPaymentOpenBanking,
  findFundRequest,
  requestFundDetails,
  sendSolicitationNumberPaymentOpenBankingV1,
  validateRedemptionFund,
} from './funds/operations';
import {
  consultComplementaryDataForApplicationInInvestmentFund,
  consultFramingSuggestedCustomerPortfolio,
  consultFramingSuggestedPortfolioCustomerDetail,
  requestTermAdhesion,
  saveUnsuitableProfileNotification,
} from './order/operations';
import { applyAll, unsuitableNoticesOf } from './order/sandbox';
import { getToken } from './partners/operations';
import { getBalances, requestParameterizedText, requestRenderedScreenURL } from './portfolio/operations';
import { UPDATE_SURVEY } from './profile/gate';
import { getClientApi, getProfile, saveAnswers } from './profile/operations';
import { giveProfile } from './profile/sandbox';
import { declarationOf } from './registration/sandbox';
import { enterInvestments, routes, signFor } from './testing';
import { requestProfitabilityVolatility } from './yield/operations';

const home = { screen: () => <Text>Início</Text> };
// Journeys leave the investment area for these two scenes. The checkout renders nothing because
// the tests just read the parameters of its route.
defineBundle({
  name: BASE_BUNDLE,
  shared: journeyScreens,
  scenes: { HomeTabContainer: home, CheckoutPayment: { screen: () => null } },
});
// Months count from 0, so this is Friday, 15 May 2026, at noon. Expected dates further down, such
// as 21/05/2026 and 15/06/2026, depend on it.
prepareStage(new Date(2026, 4, 15, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
// The gateway is tied to one bank, so it has to be renewed together with the sandbox.
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});

// Spies sit on shared objects such as KovRenderer and would otherwise reach into the next test.
afterEach(() => void vi.restoreAllMocks());

const enter = (route?: string, params = {}, who: 'marina' | 'bento' | 'aurora' | 'lia' = 'marina') =>
  enterInvestments(() => sandbox.logIn(who), route, params);
/**
 * Undefined means that there is no such holding, which differs from a holding of 0 after a
 * complete redemption.
 */
const heldIn = (code: string) => investing.holdingOf(sandbox.bank.customers.marina, { code })?.balance;
const balance = () => sandbox.bank.customers.marina.accounts[0].balance;
/**
 * Start this before the steps to be observed. The returned function reads the calls when it is
 * called and gives the action names of this area in order; other categories are dropped.
 */
const spyOnEvents = () => {
  const sent = vi.spyOn(AnalyticsCentral.getInstance(), 'sendPiwikEvent');
  return () => sent.mock.calls.filter(([category]) => category === 'CENTRAL_INVESTIMENTOS').map(([, action]) => action);
};

/**
 * Opens the form for a fund and fills in the amount, but doesn't continue. Waiting for the
 * available money first makes sure that the form has loaded before anything is typed.
 */
async function ask(codigoFundo: number, amount: string, who?: 'aurora') {
  const customer = await enter('FundApplicationScreen', { codigoFundo }, who);
  await see('Disponível para investir');
  await type('Valor da aplicação', amount);
  return customer;
}

test('the investor check: leaving the questionnaire does nothing; after a refusal a product can be bought, but nothing is suggested', async () => {
  const rendered = vi.spyOn(KovRenderer, 'render').mockImplementation(() => {});
  const surveyed = vi.fn();
  const stop = EventBus.subscribe(UPDATE_SURVEY, 'test', surveyed);
  await enter(undefined, { tab: 'invest' }, 'bento');
  await press('LCI');
  await press('Agora não');
  await seeStack('InvestmentsTabsScreen');
  // Putting it off sends the survey event once, without data, and doesn't open the product.
  expect([surveyed.mock.calls, rendered.mock.calls]).toEqual([[[undefined]], []]);

  // A refusal is an answer, unlike "not now": the same row now opens the product. Funds come with
  // suggestions, so they still ask for the profile.
  await press('LCI');
  await press('Prefiro não responder');
  await press('Seguir sem responder');
  await waitFor(() => expect(rendered.mock.calls).toEqual([['tela/AplicacaoLCI/entrada']]));
  await press('Fundos de investimento');
  await see('Conte-nos um pouco mais sobre seu perfil de investimento antes de continuar.');
  stop();
});

test('customers without a profile are asked for it, and never told that it is ready before it is', async () => {
  // As long as this stands, the profile reads as missing even after the answers were saved.
  gateway.at(
    getProfile,
    rewritten((name, value) => (name === 'codigoPerfilInvestidor' ? 0 : value)),
  );
  await enter(undefined, { tab: 'invest' }, 'bento');
  await press('LCI');
  await press('Responder questionário');
  // Four questions lead on to a next one. The fifth is answered separately, because the button
  // after it shows the profile instead.
  for (const reply of ['Até 1 ano', 'Proteger o que tenho', 'Resgataria tudo', 'Só poupança, ou nenhum']) {
    await press(reply);
    await press('Próxima');
  }
  await press('Quase tudo');
  await press('Ver meu perfil');
  await see('Seu perfil ainda não está pronto. Tente de novo em instantes.');
  await press('OK');
  // The bank's own answer is back, so pressing again is enough and the questions needn't be
  // answered twice.
  gateway.at(getProfile);
  await press('Ver meu perfil');
  await see('Conservador');
});

test('from a fund, "not now" continues to the form, which asks again before continuing', async () => {
  await enter('Fund', { item: { codigoFundo: 3001 } }, 'bento');
  await press('Investir');
  await press('Agora não');
  await seeStack('Fund', 'FundApplicationScreen');
  await type('Valor da aplicação', '2000');
  await press('Continuar');
  await press('Agora não');
  // "Not now" isn't remembered as a refusal: the form asks again and stays open with the order not
  // continued.
  await seeStack('Fund', 'FundApplicationScreen');
});

test("investing requires the bank's answer whether it suits the customer; otherwise an agreement, and the bank is notified", async () => {
  // Without this answer the app can't know which agreement is needed, so investing has to stay
  // locked.
  gateway.at(consultFramingSuggestedCustomerPortfolio, answering(500));
  const marina = await ask(3030, '999');
  // 999 is R$ 9,99, one cent below the lowest amount.
  await press('Continuar');
  await see('O valor mínimo é R$ 10,00.');
  await type('Valor da aplicação', '150001');
  await press('Continuar');
  await see('Não foi possível consultar os termos deste investimento agora.');
  // Reads the button anew at each call, since its state changes during the test.
  const isLocked = () => screen.getByRole('button', { name: /^Investir R/ }).getAttribute('aria-disabled');
  expect(isLocked()).toBe('true');

  gateway.at(consultFramingSuggestedCustomerPortfolio);
  await press('Tentar de novo');
  // A text that consists of a title alone doesn't count as an agreement.
  gateway.at(requestTermAdhesion, answering(200, { texto: ['Só o título'] }));
  await press('Termo de adesão');
  await see('O termo de adesão não está disponível agora.');
  pressBack();
  await seeStack('FundApplicationScreen', 'FundApplicationConfirmation');
  // The check has succeeded by now, but the customer hasn't agreed to anything yet.
  expect(isLocked()).toBe('true');
  await press(/quero investir fora do meu perfil$/);
  const before = balance();
  await signFor(/^Investir R/);
  await see('Investimento feito');
  // R$ 1.500,01 has left the account and is in the fund, to the cent.
  expect([before - balance(), heldIn('3030')]).toEqual([150_001, 150_001]);
  // The notice may reach the bank after the success is shown, hence the waiting. It carries the
  // amount in reais.
  await waitFor(() =>
    expect(unsuitableNoticesOf(marina)).toMatchObject([{ textoSubModalidade: '3030', valorSugestaoInvestimentoAtivo: 1500.01 }]),
  );
});

test('a fund of which the bank only says the name and the lowest amount can be bought', async () => {
  // Everything else that the bank usually tells about a fund is missing here.
  gateway.at(requestFundDetails, answering(200, { nomeReduzidoFundo: 'Renda Fixa', valorAplicacaoMinimo: 10 }));
  gateway.at(consultComplementaryDataForApplicationInInvestmentFund, answering(500));
  // The name and the lowest amount may not be enough to check whether the fund suits the customer.
  gateway.at(consultFramingSuggestedCustomerPortfolio, answering(422, { error: 'Modalidade não informada' }));
  const before = balance();
  await ask(3001, '2000');
  await press('Continuar');
  await see('Indisponível agora'); // the time until redeemed money is back
  // The bank's own reason is passed on to the customer. The s flag lets the pattern run across
  // line breaks.
  await see(/^O banco não verificou.*O banco informou: “Modalidade não informada”/s);
  await press('Quero investir mesmo assim');
  await signFor(/^Investir R/);
  await see('Investimento feito');
  // 2000 cents, so R$ 20,00, have been paid although the suitability check was refused.
  expect(before - balance()).toBe(2000);
});

// The order is signed by one person and waits for another, so two places must agree: no holding
// yet, but a notice that a signature is missing.
test("a company's first fund isn't held yet while it waits for a signature, but is told of", async () => {
  giveProfile(sandbox.bank.customers.aurora, sandbox.bank, 3);
  // Only needed for investments that don't suit the customer.
  gateway.at(consultFramingSuggestedPortfolioCustomerDetail, answering(500));
  await ask(3001, '600000', 'aurora');
  await press('Continuar');
  await press(/^Li e aceito/);
  await signFor(/^Investir R/, '112233');
  await see('Falta uma assinatura');
  // Enters anew, so the pending order has to come from the bank and not from what the form still
  // knew.
  await enter('InvestmentFunds', {}, 'aurora');
  await press('Meus fundos');
  await see('Você ainda não tem fundos');
  await see('Falta outra assinatura');
});

test("a lost response is looked up, and a failed later step isn't an error; missing money is redeemed once", async () => {
  // The bank carries out the order, but its response doesn't arrive. Sending the order again would
  // invest twice.
  sandbox.bank.misbehave(confirmFundRequest, 'lost after acting');
  gateway.at(saveUnsuitableProfileNotification, answering(500));
  // R$ 1.000,00 more than the account has, which must come from another investment.
  const amount = balance() + 100_000;
  await ask(3030, String(amount));
  await press('Continuar');
  await press(/quero investir fora do meu perfil$/);
  await signFor(/^Investir R/);
  await see('Investimento feito');
  // One order was sent and the account is empty. Holding 5501 fell from 318_044 to 218_044, by
  // exactly the missing 100_000; redeeming twice would have left 118_044.
  expect([gateway.sent(confirmFundRequest), balance(), heldIn('5501'), heldIn('3030')]).toEqual([1, 0, 218_044, amount]);
  await pressLabel('Fechar');
  await seeStack('InvestmentFunds');
});

test("an answer to an order that doesn't say that it was carried out is no proof, so the bank is asked", async () => {
  // The order succeeds, but its answer lacks the document number that would prove it.
  gateway.at(confirmFundRequest, without('numeroDocumento'));
  await ask(3030, '10000');
  await press('Continuar');
  await press(/quero investir fora do meu perfil$/);
  await signFor(/^Investir R/);
  await see('Investimento feito');
  await see('Documento');
  // The order went out once and was then looked up once, rather than being sent again.
  expect([gateway.sent(confirmFundRequest), gateway.sent(findFundRequest)]).toEqual([1, 1]);
});

test('what the account lacks for an investment comes from other ones, but only if it is the first account', () => {
  // The second account is skipped; the test compares the first with the third.
  const [current, , salary] = sandbox.bank.customers.marina.accounts;
  // Asks for R$ 100,00 more than the account holds, whichever account it is.
  const invest = (account: typeof current) =>
    applyAll(sandbox.bank, account, [{ product: investing.findProduct('3020'), amount: account.balance + 10_000 }]);
  expect(() => invest(salary)).toThrow('Saldo insuficiente');
  invest(current);
  // The whole balance was used before the rest came from other investments.
  expect(current.balance).toBe(0);
});

test('if the connection breaks off during a redemption, the fund shows no balance from before, but the new one once the connection is back', async () => {
  // 1_200_000 cents are the R$ 12.000,00 that the fund shows first.
  const order = { product: investing.findProduct('3020'), account: sandbox.bank.customers.marina.accounts[0], amount: 1_200_000 };
  sandbox.bank.invest(order);
  await enter('Fund', { item: { codigoFundo: 3020 } });
  await see('R$ 12.000,00');
  await press('Resgatar');
  await type('Valor do resgate', '100000');
  await press('Continuar');
  // The bank still receives the order, but nothing gets through afterwards, so neither the result
  // nor the new balance can be fetched. The returned function restores the line.
  const mendLine = gateway.cutLineAfter(confirmFundRequest);
  // The call to hurry takes effect here; what it returns runs when the test is finished.
  onTestFinished(hurry());
  await signFor(/^Resgatar R/);
  await see(/^Ainda não sabemos se “Resgatar R\$ 1.000,00/);
  await press(/^ok$/i);
  await see('Não foi possível carregar');
  // The old amount may be wrong by now, so showing an error is right and showing the amount isn't.
  expect(screen.queryByText('R$ 12.000,00')).toBeNull();
  mendLine();
  // R$ 12.000,00 less the redeemed R$ 1.000,00: the order did arrive before the line was cut.
  await see('R$ 11.000,00');
});

test('a redemption reaches the account after the number of banking days, and can be cancelled until then', async () => {
  const [account] = sandbox.bank.customers.marina.accounts;
  const order = { product: investing.findProduct('3020'), account, amount: 50_000 };
  sandbox.bank.invest(order);
  const before = balance();
  // The customer has said the amount, so the bank needn't repeat it.
  for (const step of [validateRedemptionFund, confirmFundRequest]) gateway.at(step, without('valor'));
  // Money that can't be looked up must not look like none.
  gateway.at(getBalances, answering(500));
  await enter('Fund', { item: { codigoFundo: 3020 } });
  await see('Não foi possível obter a lista de investimentos.');
  gateway.at(getBalances);
  await press('Tentar de novo');
  await press('Resgatar');
  // One cent more than the 50_000 held.
  await type('Valor do resgate', '50001');
  await press('Continuar');
  await see('O valor é maior que o saldo disponível.');
  await press('Resgatar tudo');
  await press('Continuar');
  await see('Conta 45678-9');
  await signFor(/^Resgatar R/);
  await see('Resgate solicitado');
  // Thursday, four banking days after Friday the 15th; the weekend doesn't count.
  await see('21/05/2026');
  // The fund is empty at once, but the money hasn't reached the account yet.
  expect([balance(), heldIn('3020')]).toEqual([before, 0]);

  await pressLabel('Fechar');
  await seeStack('Fund');
  await press('Cancelar movimentação');
  await screen.findAllByText('Resgate');
  expect(screen.queryByText('Aplicação')).toBeNull(); // its money has been redeemed
  await press('Resgate');
  await press('Cancelar resgate');
  // Cancelling puts the full amount back into the fund.
  await waitFor(() => expect(heldIn('3020')).toBe(50_000));
  // A second redemption isn't cancelled, to compare with. Six days lead to the 21st, when both
  // would have been due, and just the 123 arrive.
  sandbox.bank.redeem({ ...order, amount: 123 });
  sandbox.bank.clock.advance(6);
  expect(account.entries.filter(({ description }) => description === 'Resgate').map(({ amount }) => amount)).toEqual([123]);
});

test('a phone that was released after the login can redeem', async () => {
  const rendered = vi.spyOn(KovRenderer, 'render').mockImplementation(() => {});
  const { marina } = sandbox.bank.customers;
  sandbox.bank.invest({ product: investing.findProduct('3020'), account: marina.accounts[0], amount: 50_000 });
  // The first attempt to redeem has to lead to the native authorisation screen.
  marina.device = 'NAO_AUTORIZADO';
  await enter('Fund', { item: { codigoFundo: 3020 } });
  await press('Resgatar');
  await waitFor(() => expect(rendered.mock.calls).toEqual([['tela/AutorizacaoParaTransacoesFinanceiras/entrada']]));
  // Changed at the bank while the fund stays open. The second press works only if the state is
  // asked for again instead of being remembered.
  marina.device = 'AUTORIZADO';
  await press('Resgatar');
  await see('Quanto você quer resgatar?');
});

test('paying from another bank: without a payment number no checkout opens, and after a payment nothing looks like an error', async () => {
  // R$ 999.999,00, to be paid at another bank.
  await ask(3001, '99999900');
  await press('Outra instituição');
  await press('Continuar');
  // An answer that succeeds but has no payment number must be treated as a failure, or the
  // checkout would open with nothing to pay.
  gateway.at(sendSolicitationNumberPaymentOpenBankingV1, answering(200, { outro: 1 }));
  await waitFor(() =>
    expect(screen.getByRole('button', { name: 'Ir para o pagamento' }).getAttribute('aria-disabled')).not.toBe('true'),
  );
  await press('Ir para o pagamento');
  await see('Não foi possível preparar o pagamento. Tente de novo.');
  await press('OK');
  gateway.at(sendSolicitationNumberPaymentOpenBankingV1);
  await press('Ir para o pagamento');
  // The checkout is told where to return to, and its route carries the number needed for the
  // payment below.
  await waitFor(() => expect(routes().at(-1)?.params).toMatchObject({ redirectTo: 'InvestOriginFeedBack', paymentType: 'OPB' }));

  const { solicitationNumber } = routes().at(-1)?.params ?? {};
  const before = balance();
  // Pays the charge from outside, as the other bank would, without going through the checkout
  // screen.
  payCharge(sandbox.bank, {
    charge: findCharge(sandbox.bank, solicitationNumber),
    kind: 'OPB',
    from: { outside: { name: 'Marina', document: '1' } },
  });
  // The customer's own account is untouched. The fund had 1_200_000 before and has gained the
  // payment.
  expect([balance(), heldIn('3001')]).toEqual([before, 1_200_000 + 99_999_900]);
  gateway.at(confirmPaymentOpenBanking, answering(500));
  // Stands in for the checkout's return by replacing it, so going back can't lead there again.
  KovNavigation.navigation?.replace('InvestOriginFeedBack', { solicitationNumber });
  await waitFor(() => expect(gateway.sent(confirmPaymentOpenBanking)).toBe(1));
  // The money has been paid, so a failed confirmation is shown as a payment received and not as an
  // error.
  await see('Pagamento recebido');
  // This time the bank gives a reason, which the customer should read; the check can still be
  // repeated.
  gateway.at(confirmPaymentOpenBanking, answering(422, { error: 'O fundo só aceita este valor amanhã' }));
  await press('Consultar de novo');
  await see(/só aceita este valor amanhã/);
  gateway.at(confirmPaymentOpenBanking);
  await press('Consultar de novo');
  await see('Investimento feito');
  await pressLabel('Fechar');
  await seeStack('InvestmentFunds');
});

test('a link: only digits identify a fund, and going back leads to the funds and then out', async () => {
  const events = spyOnEvents();
  // The code begins with a valid fund number, so reading just its leading digits would open fund
  // 3001.
  await enter('FundApplicationScreen', { codigoFundo: '3001/../x', origemLink: true }, 'bento');
  await see('Não encontramos este fundo.');
  // The malformed code is turned down before it can become part of a request.
  expect(gateway.sent(requestFundDetails)).toBe(0);
  pressBack();
  // A link opens the form with nothing below it, so going back has to put the list of funds there.
  await waitFor(() => expect(routes()).toMatchObject([{ name: 'InvestmentFunds', params: { flow: 1 } }]));

  await enter('InvestmentFunds', { smartLink: true }, 'bento');
  await see('Ops...');
  pressBack();
  await seeStack('HomeTabContainer');
  // Each visit gives a pair: begun, then given up. Their order shows that leaving the form doesn't
  // count as viewing the list by link.
  expect(events()).toEqual([
    'Iniciou a aplicação em fundos via link inteligente',
    'Desistiu da aplicação em fundos via link inteligente',
    'Acessou a lista de fundos sugeridos via link inteligente',
    'Desistiu de visualizar a lista de fundos sugeridos via link inteligente',
  ]);
});

test('young customers only invest in Kov Cash, whatever a link opens', async () => {
  const lia = await enter('KovCashIndexScene', {}, 'lia');
  // Even with a profile in place, age is what keeps the screens closed.
  giveProfile(lia, sandbox.bank, 4);
  // All three are opened on top of each other. The cast just satisfies the type of navigate.
  for (const adults of ['InvestmentFunds', 'GoalObjectivesScreen', 'InvestmentPortfolio'])
    KovNavigation.navigation?.navigate(adults as 'InvestmentFunds');
  // One message for each of the three screens in the stack.
  expect(await see('Este serviço é para maiores de 18 anos')).toHaveLength(3);
  // The list of goals itself opens, and offers something that is possible at this age.
  await enter('GoalsList', {}, 'lia');
  await press('Conhecer o Kov Cash');
  await seeStack('GoalsList', 'KovCashOnboarding');

  // The form opens from a link, and the refusal comes on continuing. Going back then leads to the
  // area meant for young customers rather than to the funds.
  await enter('FundApplicationScreen', { codigoFundo: 3020, origemLink: true }, 'lia');
  await type('Valor da aplicação', '5000');
  await press('Continuar');
  await see(/^Este investimento é para maiores de 18 anos/);
  await press('OK');
  pressBack();
  await seeStack('KovCashIndexScene');
});

// The two entries share the questionnaire but differ in where going back leads: to the tabs from
// the advisory service, home from a goal.
test('whoever came by a link and gives up the questionnaire leaves the area for a goal, but not for the advisory service', async () => {
  await enter(undefined, { smartLink: true }, 'bento');
  await press(/^Assessoria/);
  await see('Responder questionário');
  pressBack();
  await seeStack('InvestmentsTabsScreen');
  await press(/^Criar um objetivo/);
  await see('Responder questionário');
  pressBack();
  await seeStack('HomeTabContainer');
});

test('the simulator can be opened without a profile, and asks for it before it suggests anything', async () => {
  await enter(undefined, { tab: 'invest' }, 'bento');
  await press(/^Simulador de investimentos/);
  await type('Valor a investir', '500');
  await press('Simular');
  await see('Responder questionário');
  // The simulator stays below the questionnaire, so its entries are still there on going back.
  await seeStack('InvestmentsTabsScreen', 'AmountPeriodEntryScreen', 'KovInvestorProfileV2');
});

test('customers whose profile has expired are told so before they answer again', async () => {
  const { bank } = sandbox;
  // Given on 2 January 2024, more than two years before the day of the tests.
  giveProfile(bank.customers.marina, bank, 2, new Date(2024, 0, 2));
  await enter();
  await see('Venceu. Responda de novo');
  await enter('KovInvestorProfileV2');
  await see('Seu perfil de investidor venceu');
});

test('the bank gets the codes of its questions and answers back as it has sent them', async () => {
  const listaResposta = [{ codigoResposta: 'A', textoResposta: 'Até 1 ano' }];
  // The leading zero matters: turned into a number and back, the code would be 1.
  const pergunta = { codigoPergunta: '01', textoPergunta: 'Por quanto tempo?', listaResposta };
  gateway.at(getClientApi, answering(200, { perguntas: [pergunta] }));
  // Saving succeeds with an empty answer, so the profile shown next has to be fetched separately.
  gateway.at(saveAnswers, answering(200));
  await enter('KovInvestorProfileV2');
  await press('Responder questionário');
  await press('Até 1 ano');
  await press('Ver meu perfil');
  await see('Seu perfil de investidor é');
  expect(gateway.lastTo(saveAnswers).listaResposta).toEqual([{ codigoPergunta: '01', codigoResposta: 'A' }]);
});

test("a link shows nothing on a phone that hasn't been released", async () => {
  const events = spyOnEvents();
  // Calls enterInvestments directly because enter accepts just four customers and this isn't one
  // of them.
  await enterInvestments(() => sandbox.logIn('otavio'), 'FundApplicationScreen', { codigoFundo: 3001, origemLink: true });
  await waitFor(() => expect(routes().at(-1)?.name).not.toBe('FundApplicationScreen'));
  expect(screen.queryByText('Quanto você quer investir?')).toBeNull();
  // The link is stopped before the form begins: no event is recorded and the fund isn't requested.
  expect([events(), gateway.sent(requestFundDetails)]).toEqual([[], 0]);
});

test('a product: an action waits for its address; without one the other app opens with the token, or the error is shown', async () => {
  const rendered = vi.spyOn(KovRenderer, 'render').mockImplementation(() => {});
  const launched = vi.spyOn(ContainerAppLauncher, 'openContainerAppWithParameters').mockResolvedValue(true);
  vi.spyOn(KovRNPlatform, 'getPlatform').mockReturnValue('android');
  const { promise: arrival, resolve: arrive } = deferred();
  // Holds back the address until arrive is called, and then lets the bank's answer pass.
  gateway.at(requestRenderedScreenURL, (pass) => arrival.then(pass));
  await enter();
  await press(/^entendi$/i);
  await press('LCI Aplix');
  await see('Saldo total');
  // Pressed while the address is still on its way. The press must be kept, neither lost nor
  // answered with an error.
  await press('Investir');
  arrive();
  await waitFor(() => expect(rendered.mock.calls).toEqual([['tela/AplicacaoLCI/entrada', { hideDismissButton: true }]]));

  // A successful answer without a token is no use for opening the other app, so the error is shown
  // and nothing is launched.
  gateway.at(getToken, answering(200, {}));
  await press('Resgatar');
  await press('Avançar');
  await see(/^Não foi possível abrir o app de investimentos/);
  await press('OK');
  gateway.at(getToken, answering(200, { ssoToken: 'abc' }));
  await press('Resgatar');
  await press('Avançar');
  // The Android call uses names in capitals. Just one launch is recorded, so the failed attempt
  // didn't cause one.
  await waitFor(() => expect(launched.mock.calls).toEqual([['HOME_BROKER', { TOKEN: 'abc', PRODUCT: '354' }]]));
});

test('when the investments can not be listed, the customer is told and can try again', async () => {
  gateway.at(getBalances, answering(500));
  await enter('InvestmentPortfolio');
  await see('Ops... Não foi possível obter a lista de investimentos.');
  // Without the amounts, their total isn't R$ 0,00.
  gateway.at(getBalances, without('valorSaldoTotal'));
  await press('Tentar de novo');
  await see('Seus investimentos');
  expect(screen.queryByText('Total investido')).toBeNull();
});

test("without the balances, Kov Cash doesn't introduce itself as the first investment, but lists all funds", async () => {
  gateway.at(getBalances, answering(500));
  await enter(undefined, { tab: 'invest' });
  // Without the balances it is unknown whether the customer already invests, so the introduction
  // for newcomers would be a guess.
  await press('Kov Cash');
  await see('Não foi possível obter a lista de investimentos.');
  await press('Disponíveis');
  await see('Multimercado Equilíbrio');
});

test('what was redeemed elsewhere is shown on returning, and outdated balances are marked', async () => {
  const marina = await enter('InvestmentPortfolio');
  await press('LCI Aplix');
  await see('Saldo total');
  // Redeems the complete 318_044 cents at the bank, behind the app's back, while the product is
  // open.
  sandbox.bank.redeem({ product: investing.findProduct('5501'), account: marina.accounts[0], amount: 318_044 });
  laterOn();
  // Returning to the app is what makes it load the balances again.
  sandbox.phone.emit('OnResume');
  await waitFor(() => expect(screen.queryByText(/3\.180,44/)).toBeNull());

  pressBack();
  await seeStack('InvestmentPortfolio');
  // Now the refresh fails. The list from before stays visible, but with the warning that it may be
  // outdated.
  gateway.at(getBalances, answering(500));
  laterOn();
  sandbox.phone.emit('OnResume');
  await see(/podem estar desatualizados/);
  await see('Kov Cash Renda Fixa');
});

test('the hint about hiding the amounts never appears over another screen', async () => {
  await enter('InvestmentPortfolio');
  // The portfolio is left before the hint is due, so a timer that kept running would show it over
  // the product.
  await press('LCI Aplix');
  await see('Saldo total');
  await new Promise((resolve) => setTimeout(resolve, 600)); // it appears after half a second
  expect(screen.queryByText('Seus valores só para você')).toBeNull();
});

test("each investment shows its own balance, even if the bank's codes for product, modality and group are the same", async () => {
  // Both deposits share these codes, so the asset's code is all that tells them apart.
  const cdb = {
    codigoProdutoOperacao: 7,
    codigoModalidadeOperacao: 1,
    codigoGrupoAtivo: 12,
    codigoClasse: 1,
    nomeClasse: 'Renda fixa',
  };
  const saldoProdutos = [
    { ...cdb, codigoAtivo: 901, nomeProduto: 'CDB de março', valorSaldoTotal: '9000.00' },
    { ...cdb, codigoAtivo: 902, nomeProduto: 'CDB de abril', valorSaldoTotal: '500.00' },
  ];
  gateway.at(getBalances, answering(200, { saldoProdutos }));
  // Opens the second one on purpose: a search that stops at the first with matching codes would
  // show R$ 9.000,00.
  await enter('ModalityDetail', { detail: saldoProdutos[1] });
  const [total] = await see('Saldo total');
  expect(total.parentElement?.textContent).toMatch(/500,00/);
});

test('no fund is suggested while the registration is outdated', async () => {
  const declaration = declarationOf(sandbox.bank.customers.marina, sandbox.bank);
  // Expired on 1 January 2026, months before the day of the tests.
  declaration.until = new Date(2026, 0);
  await enter('InvestmentFunds');
  await press('Sugeridos');
  await see(/^Seu cadastro precisa ser atualizado/);
  expect(screen.queryByText('Multimercado Equilíbrio')).toBeNull();

  await press('Cadastro de investidor');
  await seeStack('InvestmentFunds', 'ICVMDetail');
  // Renewed at the bank while the registration screen is open. Going back must check again, or the
  // suggestions would remain blocked.
  declaration.until = new Date(2028, 0);
  KovNavigation.navigation?.goBack();
  await see('Multimercado Equilíbrio');
  // "Multimercado Macro" is too risky for a moderate profile.
  expect(screen.queryByText('Multimercado Macro')).toBeNull();
});

test('no checkout opens if the closing time has passed since the confirmation was opened', async () => {
  await ask(3001, '5000');
  await press('Outra instituição');
  await press('Continuar');
  await waitFor(() =>
    expect(screen.getByRole('button', { name: 'Ir para o pagamento' }).getAttribute('aria-disabled')).not.toBe('true'),
  );
  // Only the server's time moves to 23:56. The confirmation was opened at noon, so the closing
  // time has to be checked again on pressing, and by the server's clock.
  vi.spyOn(KovUser, 'serverNow').mockReturnValue(new Date(2026, 4, 15, 23, 56));
  await press('Ir para o pagamento');
  await see(/^O horário de hoje terminou/);
  // No payment number was requested, so no charge is left behind that can't be paid.
  expect(gateway.sent(sendSolicitationNumberPaymentOpenBankingV1)).toBe(0);
});

// Each case gives the pilot, the screen to start from, the row to press, the native screen
// expected and the events recorded on the way.
test.each([
  ['PILOTO_NOVO_FUNDOS', 'InvestmentsTabsScreen', 'Fundos de investimento', 'tela/AplicacaoInvestimento/entrada', []],
  [
    'PILOTO_MOVIMENTACOES_FUNDOS',
    'InvestmentFunds',
    'Cancelar movimentação',
    'tela/CancelamentoCDB/entrada',
    ['Iniciou um cancelamento de movimentação'],
  ],
])('in the pilot %s a native screen opens', async (pilot, route, row, action, sent) => {
  const rendered = vi.spyOn(KovRenderer, 'render').mockImplementation(() => {});
  const events = spyOnEvents();
  // Joined before the login, so the app knows of the pilot from the start.
  sandbox.bank.customers.marina.pilots.push(pilot);
  await enter(route, { tab: 'invest' });
  await press(row);
  await waitFor(() => expect(rendered.mock.calls).toEqual([[action]]));
  // One route means that no other screen was opened besides the native one.
  expect([routes().length, events()]).toEqual([1, sent]);
});

test('without the other app an iPhone offers the App Store, and the call names the shared group', async () => {
  const launched = vi.spyOn(ContainerAppLauncher, 'openContainerAppWithParameters').mockResolvedValue(true);
  // The missing app is what brings up the question about the store.
  vi.spyOn(ContainerAppLauncher, 'isAppInstalled').mockResolvedValue(false);
  vi.spyOn(KovRNPlatform, 'getPlatform').mockReturnValue('ios');
  gateway.at(getToken, answering(200, { ssoToken: 'abc' }));
  const events = spyOnEvents();
  await enter(undefined, { tab: 'invest' });
  await press('Falanx');
  await see(/^Baixe o app/);
  pressBack(); // the question has to be answered
  await press('Ir para a loja');
  // The iPhone call uses names in small letters and adds the group, unlike the Android call above.
  await waitFor(() =>
    expect(launched.mock.calls).toEqual([['HOME_BROKER', { product: 'FLX', token: 'abc', group: 'group.br.com.kovara' }]]),
  );
  // The event is recorded twice in this course of actions.
  expect(events()).toEqual(Array(2).fill('Iniciou_o_fluxo_Falanx_App_Investimentos'));
});

/**
 * Gives a promise that the test settles itself. A promise runs its function at once, so resolve
 * has its real value before it is returned.
 */
function deferred() {
  let resolve = () => {};
  const promise = new Promise<void>((done) => {
    resolve = done;
  });
  return { promise, resolve };
}

test('an investment earns a yield every month, and its statement adds up', async () => {
  sandbox.bank.clock.advance(31);
  // The rate is a percentage. One percent of 1_200_000 cents is 12_000, so a rate of 0.5 would
  // earn 6_000.
  const earned = Math.round(12_000 * investing.rateIn(investing.findProduct('3001'), new Date(2026, 5, 15)));
  expect(heldIn('3001')).toBe(1_200_000 + earned);
  await enter('Fund', { item: { codigoFundo: 3001 } });
  await press('Extrato');
  await see('Saldo anterior');
  await see('R$ 12.000,00');
  // The day on which the yield was booked, 31 days after 15 May.
  await see('15/06/2026');
});

test("the bank can tell a product's text and a fund's yield, because it gets the codes and days that it has told itself", async () => {
  gateway.at(
    getProfile,
    rewritten((name, value) => (name === 'codigoTipoPerfil' ? 7 : value)),
  );
  const detail = { codigoProdutoOperacao: 7, codigoModalidadeOperacao: 1, codigoGrupoAtivo: 12, codigoClasse: 1 };
  await enter('ModalityDetail', { detail: { ...detail, nomeProduto: 'CDB', nomeClasse: 'Renda fixa', valorSaldoTotal: '1.00' } });
  await see(/^Os valores são brutos/);
  expect(gateway.lastTo(requestParameterizedText)).toMatchObject({ codigoTipoPerfilPesquisa: 7 });

  gateway.at(
    requestFundDetails,
    rewritten((name, value) => (name === 'dataInicioOperacao' ? '18.05.2026' : value)),
  );
  await enter('Fund', { item: { codigoFundo: 3001 } });
  await see('No período');
  expect(gateway.lastTo(consultComplementaryDataForApplicationInInvestmentFund)).toEqual({
    codigoFundo: '3001',
    dataInicioAplicacao: '18.05.2026',
  });
});

test("in January, the yield of last year isn't called this year's", async () => {
  // The latest month reported is in 2025 while the clock stands in 2026. The label must follow the
  // reported month, not today's year.
  const mesReferencia = '2025-12';
  gateway.at(
    requestProfitabilityVolatility,
    answering(200, { listaRentabilidade: [{ mesReferencia, percentualRentabilidade: 1 }] }),
  );
  await enter('Fund', { item: { codigoFundo: 3001 } });
  await see('Em 2025');
});

test('what is invested later on the first day earns a yield from that day, too', () => {
  const { clock, customers } = sandbox.bank;
  const product = investing.findProduct('5502');
  // Both calls add to the same holding, which is why the first result shows the total later.
  const add = () => sandbox.bank.invest({ product, account: customers.bento.accounts[0], amount: 100_000 });
  const investment = add();
  // One hour later, still on the first day.
  clock.advance(1 / 24);
  add();
  clock.advance(31);
  // The yield is 1_720 cents, 0.86 percent of 200_000. If the later deposit earned nothing, it
  // would be 860.
  expect(investment.balance).toBe(200_000 + 20 * 86);
});
