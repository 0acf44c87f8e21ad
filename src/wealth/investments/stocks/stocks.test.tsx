/*
 * Plays customers' journeys through the stock screens against a sandbox bank, and checks both what
 * they read and what the bank has done. The helper enter logs a customer in on a chosen first
 * screen, and hands back the bank, the gateway and a way to value the shares. The gateway can
 * replace the answer to an operation until it is reset by a call without an answer, which is how
 * refusals, lost answers and odd data come about. Balances are counted in cents. A few tests call
 * calculations directly, with values at their limits.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import '@/bundles/qel-react-native-investimento';
import { AnalyticsCentral } from '@/core/analytics';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { KovNavigation } from '@/core/navigation';
import { KovRNNotificationManager } from '@/core/shell';
import { Money } from '@/core/text';
import { prepareStage, press, pressLabel, see, seeStack, type } from '@/journeys/flow/testing';
import { answering, hurry, lostAfter, standBefore, without, withoutContent } from '@/journeys/testing';
import '@/ui-kit/register';
import { startSandbox } from '@/sandbox';
import { getBalance } from '../order/operations';
import { giveProfile } from '../profile/sandbox';
import { enterInvestments, signFor } from '../testing';
import { getAdhesion, putAdhesion } from './adhesion/operations';
import { linkTextOf } from './adhesion/terms';
import {
  activateNotification,
  buySuggestion,
  getLastMonthsProfitability,
  getRadar,
  getRecomendationHistoric,
  recomendationRequest,
} from './radar/operations';
import { totalOf } from './radar/suggestions';
import { adhesionOf, marketOf } from './shared/sandbox';
import {
  confirmWallet,
  getMyWallet,
  getProfileAlocation,
  type StockOrder,
  type SuggestedWallet,
  sendSale,
} from './wallet/operations';
import { GROUPS, isPurchaseAfter, OrderState, ordersIn, RequestState, saleTextOf } from './wallet/orders';
import { readMaximum } from './wallet/queries';

// Months count from zero, so this is noon on 20 May 2026, a Wednesday and inside the trading hours
// of 10:00 to 17:00.
prepareStage(new Date(2026, 4, 20, 12));
defineBundle({ name: BASE_BUNDLE, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });

/**
 * The bank's data is changed before the login, so that the session starts with the wanted adhesion
 * and profile. Without hasProfile the customer gets a profile from 1 January 2020, which counts as
 * outdated on the stage's date in 2026.
 */
async function enter(first: string, { hasAdhered = true, hasProfile = true, params = {} } = {}) {
  const { bank, logIn } = startSandbox();
  adhesionOf(bank.customers.marina).hasAdhered = hasAdhered;
  if (!hasProfile) giveProfile(bank.customers.marina, bank, 2, new Date(2020, 0));
  const gateway = standBefore(bank);
  const customer = await enterInvestments(() => logIn('marina'), first, params);
  // A function and not a number, so that each call adds up the balances as they are after
  // purchases and sales.
  const shares = () =>
    customer.investments.filter(({ kind }) => kind === 'stocks').reduce((sum, { balance }) => sum + balance, 0);
  return { bank, gateway, customer, account: customer.accounts[0], shares };
}

// Buys 100 shares of each suggestion, lets the clock run and compares the sales with the sell
// flags of the first list. Comparing sorted lists also catches a share that is sold twice, because
// its code would then appear twice.
test('shares that were bought with stops are sold once when their price reaches one, and others are kept', async () => {
  const { bank, logIn } = startSandbox();
  const { accounts } = await logIn('marina');
  adhesionOf(bank.customers.marina).hasAdhered = true;
  const { listaRecomendacoes = [] } = await getRadar();
  for (const { codigoTitulo, precoLimite: valorLimite, numeroRecomendacao: numeroIdentificador } of listaRecomendacoes)
    await buySuggestion({ numeroIdentificador, codigoTitulo, quantidade: 100, valorLimite }, '11223344');
  // Taken after the purchases and before the clock advances, so the filter below keeps just the
  // entries that the advance has caused.
  const since = bank.clock.now();
  bank.clock.advance(700);
  const isFor =
    (wanted: string) =>
    ({ codigoTitulo }: { codigoTitulo: string }) =>
      listaRecomendacoes.some((each) => each.codigoTitulo === codigoTitulo && each.indicadorAcionamentoVenda === wanted);
  const sold = accounts[0].entries.filter(({ date, description }) => date > since && description === 'Resgate');
  const wanted = listaRecomendacoes.filter(isFor('S'));
  expect(sold.map(({ counterpart }) => counterpart).sort()).toEqual(wanted.map(({ codigoTitulo }) => codigoTitulo).sort());
  for (const { counterpart, amount } of sold) {
    // Entries are in cents and prices in reais. If 100 shares at 20.00 are sold for 220,000 cents,
    // this is 2,200 divided by 2,000, or 1.1, just enough for the upper stop. A result between
    // 0.95 and 1.1 would mean a sale without a stop.
    const rise = amount / 100 / (100 * (wanted.find(({ codigoTitulo }) => codigoTitulo === counterpart)?.precoLimite ?? 0));
    expect(rise >= 1.1 || rise <= 0.95).toBe(true);
  }
  const { listaPosicoes: [left] = [], listaRecomendacoes: offers } = await getRadar();
  const price = offers?.find(({ codigoTitulo }) => codigoTitulo === left.codigoTitulo)?.precoLimite ?? 0;
  expect([isFor('N')(left), listaRecomendacoes.some(({ precoLimite }) => precoLimite === price)]).toEqual([true, false]);
  // A share is worth what the next one costs.
  expect(left.valorTotal / left.quantidade).toBeCloseTo(price, 1);
});

/**
 * The operation's path has a placeholder for the strategy. The gateway needs the path as it is
 * sent, here with the radar's code 3.
 */
const notification = { path: activateNotification.path.replace('{strategyCod}', '3') };

async function askForWallet() {
  await press('Investir nesta carteira');
  await type('Valor do investimento', '60000');
  await press('Continuar');
}

test('a customer joins, buys whole shares of the portfolio, and sells it, to the cent', async () => {
  const { account, shares } = await enter('AdhesionEntryScreen', { hasAdhered: false, params: { strategyCod: 1 } });
  const before = account.balance;
  await press('Começar');
  await see(/ciência de inadequação/);
  await press('Li e aceito os termos');
  await press('Aderir');
  await askForWallet();
  await signFor(/^Investir até/);
  await see('Ordens de compra enviadas');
  // The account loses exactly what the shares are worth. That is less than the amount entered,
  // because only whole shares are bought.
  expect([before - account.balance, shares()]).toEqual([50_973, 50_973]);

  vi.setSystemTime(Date.now() + 60_000);
  await press('Ver minha carteira');
  await see('Negociadas');
  await press('Vender carteira');
  await see('O que você vende');
  await press('Continuar');
  await signFor('Vender toda a carteira');
  await see('Ordens de venda enviadas');
  await press('Ver minha carteira');
  await see('Venda solicitada');
  // The shares are gone at once, but the money is only scheduled for the account, so the proceeds
  // are looked for there and not in the balance.
  const due = account.scheduled.filter(({ description }) => description === 'Resgate');
  expect([shares(), due.reduce((sum, { amount }) => sum + amount, 0)]).toEqual([0, 50_973]);
});

test('after a refused purchase the password is requested again, and one without a response is looked up and never repeated', async () => {
  const { gateway, shares } = await enter('SuggestedWalletScreen');
  await askForWallet();
  gateway.at(confirmWallet, answering(422, { error: 'Ordem recusada' }));
  await signFor(/^Investir até/);
  await see('Não foi possível investir');
  // The bank carries out this purchase, and only then the answer turns into a 504. Sending it
  // again would buy twice.
  gateway.at(confirmWallet, (pass) => pass().then(() => answering(504)(pass)));
  await signFor('Tentar de novo');
  await see('Ordens de compra enviadas');
  // The two requests are the refused one and the one with the lost answer. A repeated one would
  // make it three and double the shares.
  expect([gateway.sent(confirmWallet), shares()]).toEqual([2, 50_973]);
  await seeStack('StockOrderResult');
});

test('customers can invest without knowing their balance, and a sale without a response is looked up and never repeated', async () => {
  const { gateway, shares } = await enter('CorvaneTerms');
  gateway.at(getBalance, answering(503));
  KovNavigation.navigation?.navigate('SuggestedWalletScreen');
  await askForWallet();
  await signFor(/^Investir até/);
  await see('Ordens de compra enviadas');
  expect(shares()).toBe(50_973);

  vi.setSystemTime(Date.now() + 60_000);
  await press('Ver minha carteira');
  gateway.at(sendSale, (pass) => pass().then(() => answering(504)(pass)));
  await press('Vender carteira');
  await see('LUMI3 - Lumiara Energia');
  await press('Continuar');
  await signFor('Vender toda a carteira');
  await see('Ordens de venda enviadas');
  expect([gateway.sent(sendSale), shares()]).toEqual([1, 0]);
});

test('after a lost answer, only a new purchase for the same amount counts', () => {
  // One share of each costs 80.00 together. What is left of the amount must be less than that, so
  // a purchase for 1000.00 has to cost more than 920.00 and at most 1000.00.
  const wallet = { listaTitulos: [{ valorCotacao: 30 }, { valorCotacao: 50 }] } as SuggestedWallet;
  const isFound = (numeroSolicitacao: number, valorSolicitacao?: number) =>
    isPurchaseAfter({ numeroSolicitacao: 1 }, { numeroSolicitacao, valorSolicitacao }, Money.cents(1000), wallet);
  expect([isFound(2, 1000), isFound(2, 920.01)]).toEqual([true, true]);
  // In order: the number that was known before, a value exactly on the lower limit, one cent over
  // the amount, and a missing value.
  expect([isFound(1, 950), isFound(2, 920), isFound(2, 1000.01), isFound(2)]).toEqual([false, false, false, false]);
});

test("an empty portfolio doesn't mean that a purchase without a response was successful", async () => {
  const { gateway } = await enter('SuggestedWalletScreen');
  gateway.at(getMyWallet, answering(200, { numeroSolicitacao: 4 }));
  // From the moment of the purchase, the portfolio has neither a number nor any orders, so nothing
  // proves that a new request exists. The message must leave the outcome open.
  gateway.at(confirmWallet, (pass) => {
    gateway.at(getMyWallet, answering(200, { listaOrdens: [] }));
    return answering(504)(pass);
  });
  await askForWallet();
  const calm = hurry();
  await signFor(/^Investir até/);
  await see(/^Ainda não sabemos se “Investir até/).finally(calm);
  expect(screen.queryByText('Ordens de compra enviadas')).toBeNull();
});

test("customers read why they can't join, or join and reach their portfolio afterwards", async () => {
  const { gateway } = await enter('CorvaneTerms', { hasAdhered: false });
  gateway.at(getAdhesion, answering(422, { error: 'Atualize seu cadastro' }));
  gateway.at(getMyWallet, answering(404, { error: 'Nada encontrado' }));
  KovNavigation.navigation?.navigate('CorvaneRoot');
  await pressLabel('Fechar');
  await see('Atualize seu cadastro');
  expect(screen.queryByText(/^Carteira sugerida/)).toBeNull();
  gateway.at(getAdhesion);
  await press('Voltar');
  KovNavigation.navigation?.navigate('CorvaneRoot');
  await press(/^Carteira sugerida/);
  await press('Começar');
  await press('Li e aceito os termos');
  gateway.at(putAdhesion, withoutContent);
  await press('Aderir');
  await see('Investir nesta carteira');
  await pressLabel('Fechar');
  KovNavigation.navigation?.navigate('CorvaneRoot');
  await press('Minha carteira');
  await see('Nada encontrado');
  await press('Ver a sugerida');
  // The portfolio keeps failing until the purchase is sent, so the confirmation has no earlier
  // request number to compare with. That must not keep the customer from buying.
  gateway.at(confirmWallet, (pass) => {
    gateway.at(getMyWallet);
    return pass();
  });
  await askForWallet();
  await signFor(/^Investir até/);
  await see('Ordens de compra enviadas');
  await pressLabel('Fechar');
  await see('Minha carteira');
});

async function declineQuestionnaire() {
  await press('Prefiro não responder');
  await press('Seguir sem responder');
}

test('customers with an outdated investor profile answer the questionnaire before joining', async () => {
  const { customer } = await enter('AdhesionEntryScreen', { hasAdhered: false, hasProfile: false, params: { strategyCod: 3 } });
  await press('Começar');
  await press('OK');
  await declineQuestionnaire();
  await see(/recusa de perfil/);
  await see('Não informado');
  await press('Li e aceito os termos');
  await press('Aderir');
  await seeStack('RadarFollowUpScreen');
  expect(adhesionOf(customer).hasAdhered).toBe(true);
});

// Having adhered isn't enough. The profile from 2020 brings up the questionnaire, and the screen
// for the amount only opens after it has been declined.
test('a profile that has expired since joining must be renewed before entering an amount', async () => {
  await enter('SuggestedWalletScreen', { hasProfile: false });
  await press('Investir nesta carteira');
  await declineQuestionnaire();
  await seeStack('SuggestedWalletScreen', 'WalletInvestmentScreen');
});

test("the radar shows what couldn't be loaded, and reports it", async () => {
  const events = vi.spyOn(AnalyticsCentral.getInstance(), 'sendPiwikEvent');
  const { gateway } = await enter('CorvaneTerms');
  await see('Termos');
  gateway.at(notification, answering(500));
  gateway.at(getLastMonthsProfitability, answering(500));
  KovNavigation.navigation?.navigate('RadarFollowUpScreen');
  await see('Não foi possível consultar.');
  // While the bank's setting is unknown there must be no switch, because one that is off would
  // claim something.
  expect(screen.queryByRole('switch')).toBeNull();
  gateway.at(notification);
  await press('Tentar de novo');
  await screen.findByRole('switch');

  await press('Rentabilidade');
  await press('OK');
  await seeStack('CorvaneTerms', 'RadarFollowUpScreen');
  expect(events.mock.calls.filter(([category]) => category === 'CORVANE').map(([, path]) => path)).toEqual([
    'corvane/radar/sugestoes',
    'corvane/radar/rentabilidade',
  ]);
});

test('an overdrawn class has no money available, and a purchase stops if the market has closed in the meantime', async () => {
  const { bank, gateway, shares } = await enter('SuggestedWalletScreen');
  gateway.at(getProfileAlocation, answering(500));
  // Null means that the limit isn't known, and 0 that nothing is available. The two must stay
  // apart, and a negative value from the bank counts as 0.
  expect(await readMaximum()).toBeNull();
  gateway.at(getProfileAlocation, answering(200, { listaClasses: [{ codigoClasse: 4, valorMaximoDisponivel: -5000 }] }));
  expect(await readMaximum()).toBe(0);
  await see('Investir nesta carteira');
  marketOf(bank).isOpen = false;
  await press('Investir nesta carteira');
  await see(/das 10:00 às 17:00/);
  await press('OK');
  await waitFor(() => expect(screen.queryByText('Mercado fechado')).toBeNull());
  marketOf(bank).isOpen = true; // the screen stayed open until then
  await askForWallet();
  // The class still answers with -5000, so the limit is 0 and the amount exceeds it. The customer
  // can go on after reading the warning.
  await see('Investimento fora do seu perfil');
  await press('ENTENDI');
  // Closes the market once the amount has been entered. The check before that has already passed,
  // so the refusal comes with the signed order.
  marketOf(bank).isOpen = false;
  await signFor(/^Investir até/);
  await see(/Envie sua ordem no próximo pregão\.$/);
  expect(shares()).toBe(0);
});

test("the radar only turns on the phone's notifications after the bank has, and a suggestion is bought once even if the answer gets lost", async () => {
  const { gateway, shares } = await enter('RadarFollowUpScreen');
  const phone = vi.spyOn(KovRNNotificationManager, 'setNotificationStatus');
  await screen.findByRole('switch');
  gateway.at(notification, answering(422, { error: 'Inválido', errorCode: '52000' }));
  await press('Avisos do Radar');
  await press('Ir para o app de investimentos');
  // After a 504 it is unknown what the bank has stored, so the phone must stay unchanged as well.
  gateway.at(notification, answering(504));
  await press('Avisos do Radar');
  await see(/^Ainda não sabemos/);
  await press(/^ok$/i);
  expect(phone).not.toHaveBeenCalled();
  gateway.at(notification);
  await press('Avisos do Radar');
  await waitFor(() => expect(phone).toHaveBeenCalledWith(true, expect.anything()));

  await press('VITL3 - Vitalume Saúde');
  await type(/^Quantidade de ações/, '7');
  gateway.at(buySuggestion, lostAfter);
  await signFor(/^Comprar por até R/);
  await see('Ordem de compra enviada');
  // Seven shares at 17.30 make 12,110 cents. A repeated order would make it 24,220.
  expect(shares()).toBe(7 * 1730);

  // The date and the code contain slashes, which must be sent as %2F, or they would split the path
  // into more segments. Just the path matters here, so an error of the call is swallowed.
  await recomendationRequest({
    dataRecomendacaoCompra: '20/05/2026',
    codigoTitulo: 'A/B',
    vigenciaTitulo: '5',
    numeroIdentificador: 9,
  }).catch(() => {});
  expect(gateway.sent({ path: '/qor-tsb/api/radartrade/v2/recomendacoes/20%2F05%2F2026/A%2FB/5/9/compraRadar' })).toBe(1);
});

// A partly traded order belongs to two groups. While the rest can still be traded it is also open,
// and once the order has ended the rest is untraded.
test.each([
  ['ORDER_INCLUDED', ['open']],
  ['PARTIALLY_TRADED_ORDER', ['open', 'traded']],
  ['ORDER_PARTIALLY_CONCLUDED', ['traded', 'untraded']],
  ['CANCELED_ORDER', ['untraded']],
] as const)('an order with the status %s is listed under %s', (state, groups) => {
  const orders = [{ codigoEstadoOrdem: OrderState[state] } as StockOrder];
  expect(GROUPS.filter((group) => ordersIn(group, orders).length > 0)).toEqual(groups);
});

// A sale only counts if it came after the purchase. The dates must be compared as days: as text,
// 29/04/2026 would come after 20/05/2026 and 02/06/2026 before it, and both results would be
// reversed.
test.each([
  ['29/04/2026', undefined],
  ['02/06/2026', 'Venda solicitada'],
])('a portfolio bought in May and last sold on %s: %s', (dataSolicitacaoOrdemVenda, text) => {
  const listaOrdens = [{ dataSolicitacaoOrdemVenda }, { dataSolicitacaoOrdemCompra: '20/05/2026' }] as StockOrder[];
  expect(saleTextOf({ codigoEstadoSolicitacaoCarteira: RequestState.SALES_REQUEST, listaOrdens })).toBe(text);
});

test('the radar says whether its notices are on, and its history is shown even if the bank refuses half of it', async () => {
  const { gateway } = await enter('CorvaneTerms');
  gateway.at(notification, answering(200, { indicadorNotificacao: 'S' }));
  gateway.at(getRadar, without('descricaoTitulo'));
  gateway.at(getRecomendationHistoric, answering(422, { error: 'Nenhuma recomendação' }));
  KovNavigation.navigation?.navigate('RadarFollowUpScreen');
  await screen.findByRole('switch', { checked: true });
  await see('VITL3');
  await press('Histórico de sugestões');
  await see('Sem stops');
  await see(/^Não foi possível consultar as sugestões com stops/);
});

test('a total is only rounded once, and the link contains the other declared values', () => {
  // 7 times 0.333 is 2.331 and gives 233 cents, while rounding the price to 0.33 first would give
  // 231. In binary, 1.005 times 100 ends up just below 100.5, so plain rounding would give 100 and
  // not 101.
  expect([totalOf(7, 0.333), totalOf(1, 1.005), totalOf(0, 5)]).toEqual([233, 101, 0]);
  expect([7, 2, 1].map((kind) => linkTextOf(kind).split(' e ').pop())).toEqual([
    'recusa de perfil',
    'ciência de manutenção da inadequação',
    'riscos envolvidos',
  ]);
});
