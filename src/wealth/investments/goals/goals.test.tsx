/*
 * Plays the goal journeys through the real screens against a sandbox bank, and checks both what
 * customers read and what the bank has booked. A gateway in front of the bank counts requests and
 * can refuse, alter or lose answers for one operation. A rule has to be set before the press that
 * sends the request, and calling `at` without a handler lets the bank answer again. Most amounts
 * are compared in cents. The last tests call the calculations directly.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import '@/bundles/qel-react-native-investimento';
import { KovRenderer } from '@/core/navigation';
import { prepareStage, press, pressLabel, see, seeStack, type } from '@/journeys/flow/testing';
import { answering, hurry, lostAfter, rewritten, standBefore, without, withoutContent } from '@/journeys/testing';
import { type Customer, type Investment, investing, startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { HOME_ITEMS_IDS } from '@/core/accounts';
import { BASE_BUNDLE, BUNDLES, BundleManager } from '@/core/bundles';
import { shift } from '@/core/date/shift';
import { defineBundle } from '@/core/define-bundle';
import { PreferencesPersistenceAS } from '@/core/storage';
import { KovUser } from '@/core/user';
import { cancelTransactionV5 } from '../funds/operations';
import {
  consultContractAsync,
  createGoalDraxel,
  createInvestmentDraxel,
  type LinkedAsset,
  listarSaldosContratoAssessoriaInvestimento,
  listClientGoals,
} from '../plan/contracts/operations';
import { contractsOf } from '../plan/contracts/sandbox';
import { createSimulation, type Level, listInvestorProducts } from '../plan/operations';
import { giveProfile, profileOf } from '../profile/sandbox';
import { declarationOf } from '../registration/sandbox';
import { enterInvestments, signFor } from '../testing';
import { loadGoalCards } from './create/objectives';
import { slicesOf } from './detail/slices';
import { progressOf, withWorth } from './goal';
import { closeContract, linkAsset, redeemFromGoal } from './operations';

// A small home screen, so that tests can recognise by “Início” that the investment journey has
// been left.
defineBundle({ name: BASE_BUNDLE, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
// Months count from 0, so this is 12 January 2027. The expected end of a plan depends on it.
prepareStage(new Date(2027, 0, 12, 11));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
// Each test gets its own bank and gateway, so bookings, counters and rules don't carry over.
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});

/**
 * Returns the bank's own record of the customer, so that tests can compare its balances after each
 * step.
 */
const enter = (route = 'GoalsList', params = {}) => enterInvestments(() => sandbox.logIn('marina'), route, params);
/**
 * Counts everything set aside for some purpose, whichever goal it belongs to.
 */
const inGoals = ({ investments }: Customer) => investments.reduce((sum, each) => sum + (each.purpose ? each.balance : 0), 0);

/**
 * Amounts are typed as cents, so the target of 800000 is R$ 8.000,00. The last press confirms the
 * summary: the acceptance term follows if the balance covers the amount, and otherwise the summary
 * stays with an alert.
 */
async function simulateTrip(amount: string) {
  await press('Criar objetivo');
  await press('Viagem');
  await type(/^Quanto quer juntar/, '800000');
  await type(/^Quanto investir agora/, amount);
  await type(/^Prazo em meses/, '24');
  await press('Simular');
  await see(/^Devem faltar|deve alcançar/);
  await press('Continuar');
}

test("if a goal's investment was refused, the goal isn't created twice and gets its money to the cent", async () => {
  const marina = await enter();
  // Kept as a number, because the record changes when the bank books the investment.
  const before = marina.accounts[0].balance;
  await simulateTrip('100001');
  await press('Li e aceito as condições de adesão');
  // Only the investment is refused. The goal has been created before it, which is the
  // half-finished state this test is about.
  gateway.at(createInvestmentDraxel, answering(422, { error: 'Fora do horário' }));
  await signFor(/^Investir R\$/);
  await see(/^Seu plano foi salvo, mas nada foi investido/);
  await press(/^OK$/i);

  // The bank may shorten the names of investments.
  const short = (name: string, value: unknown) =>
    name === 'nomeAtivoFinanceiroReduzidoAplicacao' ? String(value).slice(0, 3) : value;
  gateway.at(createInvestmentDraxel, rewritten(short));
  // The second signature has to go on with the saved goal and send only the investment.
  await signFor(/^Investir R\$/);
  await see('Objetivo criado');
  await see('Outros investimentos');
  // One request in total for both signatures.
  expect(gateway.sent(createGoalDraxel)).toBe(1);
  // What left the account and what arrived in the goal must both be R$ 1.000,01, with no cent lost
  // in dividing it among the products.
  expect([before - marina.accounts[0].balance, inGoals(marina)]).toEqual([100_001, 100_001]);
  expect(contractsOf(marina, sandbox.bank).at(-1)).toMatchObject({ name: 'Viagem', objective: 3, target: 800_000 });
  expect(await PreferencesPersistenceAS.getForceWidgetAppear(KovUser.mci, HOME_ITEMS_IDS.METAS)).toBe(true);

  await press('Ver meus objetivos');
  // 100001 of 800000 cents are 12.5 per cent and a little more, shown without rounding up.
  await see('12%');
  await seeStack('GoalsList');

  await press(/^Viagem/);
  await press('PROJEÇÃO');
  // January 2027 plus the 24 months chosen in the simulation.
  await see('jan/29');
});

test('an investment whose answer got lost is not made twice, even if everything is chosen again with another amount', async () => {
  const marina = await enter();
  const before = marina.accounts[0].balance;
  // The bank makes the investment, but the app doesn't get to know.
  gateway.at(createInvestmentDraxel, lostAfter);
  // The lookup fails as well, so the app can neither confirm nor rule out the investment.
  gateway.at(consultContractAsync, answering(503));
  await simulateTrip('100001');
  await press('Li e aceito as condições de adesão');
  const calm = hurry();
  await signFor(/^Investir R\$/);
  // `calm` runs in finally, so it ends the hurry even if the message never appears.
  await see(/^Ainda não sabemos se “Investir R\$\s1\.000,01 em Viagem” deu certo/).finally(calm);
  await press(/^OK$/i);
  // The lookup works again, but the customer starts from the list instead of going back to the
  // open order.
  gateway.at(consultContractAsync);
  await BundleManager.openBundle(BUNDLES.INVESTIMENTO, { params: {} }, 'GoalsList');
  // The amount differs on purpose: the warning must not depend on an identical order.
  await simulateTrip('200000');
  await press(/^Investir R\$/);
  await see('Você já confirmou algo parecido');
  await press('Não fazer de novo');
  await see('Início');
  // Only the first R$ 1.000,01 left the account, and the second journey created no goal.
  expect([before - marina.accounts[0].balance, gateway.sent(createGoalDraxel)]).toEqual([100_001, 1]);
});

test('a goal whose answer got lost is found again, and only then gets its money', async () => {
  const marina = await enter();
  await simulateTrip('100000');
  await press('Li e aceito as condições de adesão');
  // The list starts to fail only when the goal is being created, so that looking for the new goal
  // right afterwards can't succeed.
  gateway.at(createGoalDraxel, (pass) => {
    // The connection is away for a while.
    gateway.at(listClientGoals, answering(503));
    return lostAfter(pass);
  });
  await signFor(/^Investir R\$/);
  await see(/^Nada foi investido/);
  // Without the goal's code there is no contract to pay into, so the money must not have moved.
  expect(inGoals(marina)).toBe(0);
  await press(/^OK$/i);
  // Now the goal can be found in the list, and the second signature uses it instead of creating
  // another.
  gateway.at(listClientGoals);
  await signFor(/^Investir R\$/);
  await see('Objetivo criado');
  expect([gateway.sent(createGoalDraxel), inGoals(marina)]).toEqual([1, 100_000]);
});

test("whoever signs a colleague's investment reads for which goal it is, and it ends with the goal", async () => {
  const { bank, logIn } = sandbox;
  // The profile and a declaration valid for one more month are set up before the login, so that
  // the journey isn't held up by them.
  giveProfile(bank.customers.aurora, bank, 3);
  declarationOf(bank.customers.aurora, bank).until = shift(bank.clock.now(), 1, 'M');
  const aurora = await enterInvestments(() => logIn('aurora'), 'GoalsList', {});
  await simulateTrip('600000');
  await press('Li e aceito as condições de adesão');
  await signFor(/^Investir R\$/, '112233');
  await see('Falta uma assinatura');
  // The first signature leaves an order behind that waits for a second one.
  const [order] = aurora.unsigned;
  // The goal's name is among the conditions, which is how the colleague learns what the money is
  // for.
  expect(order).toMatchObject({ amount: 600_000, conditions: ['Objetivo: Viagem'] });
  // The same customer, now with the second user.
  await logIn('aurora', 2);
  const [{ code }] = contractsOf(aurora, bank);
  // The goal is closed while the order is still waiting.
  await closeContract({ codigoContratoAssessoriaInvestimento: code });
  // The call is wrapped in a function, because expect can check a thrown error only if it makes
  // the call itself.
  expect(() => bank.signOrder(aurora, order, aurora.users[1])).toThrow('já foi encerrado');
  // The waiting order is gone after the goals have been listed again, so this call has to come
  // before the check.
  await listClientGoals();
  expect(aurora.unsigned).not.toContain(order);
});

test('an amount above the balance stops at the summary, and cancelling closes the whole journey', async () => {
  await enter();
  // R$ 990.000,01 is more than the customer has available.
  await simulateTrip('99000001');
  await see(/^O seu investimento R\$\s990\.000,01 não pode ser maior que o saldo disponível\.$/);
  await press(/^OK$/i);
  // The alert leaves the flow on the summary, and the term hasn't been opened.
  await seeStack('GoalsList', 'GoalObjectivesScreen', 'GoalCreateScene', 'GoalSummaryScene');
  await pressLabel('Fechar');
  await press('DESISTIR');
  // Giving up removes all steps of the journey at once, including the choice of the objective.
  await seeStack('GoalsList');
});

test('an investment is linked to a goal, partly redeemed, and available again when the goal is deleted', async () => {
  const marina = await enter();
  // This is the bank's own object, so the checks at the end see its changed purpose and balance.
  const holding = marina.investments.find(({ name }) => name === 'CDB Liquidez Diária');
  // Both numbers are copied before anything is booked.
  const [held, before] = [holding?.balance ?? 0, marina.accounts[0].balance];
  // As long as nothing is invested, the bank needn't answer anything.
  gateway.at(listarSaldosContratoAssessoriaInvestimento, withoutContent);
  await press('Minha reserva');
  expect(screen.queryByText('Trocar de carro')).toBeNull();
  await press('Clique aqui');
  // From here on the bank's own list is needed, since the linked investment has to appear in it.
  gateway.at(listarSaldosContratoAssessoriaInvestimento);
  await press('CDB Liquidez Diária');
  await press('Vincular');
  await waitFor(() => expect(inGoals(marina)).toBe(held));
  await pressLabel('Voltar');
  await see('Composição');

  await press('Resgatar');
  // One cent more than is held must be refused.
  await type(/^CDB Liquidez Diária/, String(held + 1));
  await see(/^Você tem R\$/);
  // R$ 250,50, which is a part of the holding, so the rest stays in the goal.
  await type(/^CDB Liquidez Diária/, '25050');
  await press('Continuar');
  await see('Imposto de Renda');
  await signFor(/^Resgatar R\$\s250,50/);
  await press('Voltar ao objetivo');
  const tax = holding?.movements.at(-1)?.tax ?? 0;
  // The fallback to 0 above would hide a missing movement, so a real tax is demanded before it's
  // used.
  expect(tax).toBeGreaterThan(0);
  // The account receives the amount after tax, while the goal loses the full 25050 cents.
  expect([marina.accounts[0].balance - before, inGoals(marina)]).toEqual([25_050 - tax, held - 25_050]);
  await seeStack('GoalsList', 'GoalDetailScene');

  await pressLabel('Desistir do objetivo');
  await press('Encerrar objetivo');
  await see('Vamos começar a guardar dinheiro?');
  await see(/^Objetivo encerrado/);
  // Closing the goal only takes the purpose away. The rest of the investment stays as it was after
  // the redemption.
  expect(holding).toMatchObject({ purpose: undefined, balance: held - 25_050, redemptionCode: '302' });
});

test("an investment that is linked to another goal on another phone isn't taken for one of this goal", async () => {
  const marina = await enter();
  const holding = marina.investments.find(({ name }) => name === 'CDB Liquidez Diária') as Investment;
  await press('Minha reserva');
  await press('Clique aqui');
  gateway.at(linkAsset, (pass) => {
    // The asset leaves the linkable list without arriving in this goal. A lookup that checked only
    // the first would report success.
    investing.setAside(marina, holding, 'another goal');
    return answering(504)(pass);
  });
  // The request is answered with 504 and never reaches the bank, so the app must stay undecided.
  await press('CDB Liquidez Diária');
  await press('Vincular');
  await see(/^Ainda não sabemos/);
});

test('a redemption from a goal can be cancelled until it arrives, even if the goal has ended since', async () => {
  const { marina } = sandbox.bank.customers;
  const product = investing.findProduct('3020');
  // The same order is invested and then redeemed, which leaves a redemption of R$ 500,00 that can
  // still be cancelled.
  const order = { product, account: marina.accounts[0], amount: 50_000, purpose: 'goal 81002' };
  sandbox.bank.invest(order);
  sandbox.bank.redeem(order);
  await enter('CancelTransactions');
  await see('Resgate');
  // The redemption came from this goal, and cancelling it must still work after the goal is
  // closed.
  await closeContract({ codigoContratoAssessoriaInvestimento: 81_002 });
  // On another phone, the same amount is invested again.
  gateway.at(cancelTransactionV5, (pass) => {
    // The holding grows by exactly the redeemed amount, although the cancellation hasn't reached
    // the bank. A balance that fits is therefore no proof.
    sandbox.bank.invest({ ...order, purpose: undefined });
    return answering(504)(pass);
  });
  const cancel = async () => {
    fireEvent.click((await see('Resgate'))[0]);
    await press('Cancelar resgate');
  };
  await cancel();
  await see(/^Ainda não sabemos/);
  await press(/^OK$/i);
  // This time the bank does cancel, and only its answer is lost, so the lookup has to find it.
  gateway.at(cancelTransactionV5, lostAfter);
  await cancel();
  await see('Movimentação cancelada.');
  // 50000 cents from the other phone and 50000 from the one cancellation. A second cancellation
  // would show here.
  expect(investing.holdingOf(marina, product)?.balance).toBe(100_000);
});

// With a total of 0 the refusal is taken as an empty goal, which invites to link something. With
// 50 reais there must be investments, so the bank's message is shown instead.
test.each([
  [0, 'Clique aqui'],
  [50, 'Tente mais tarde'],
])(
  'if the bank refuses to tell the investments of a goal with %i reais, the list shows it, and its screen “%s”',
  async (total, shown) => {
    gateway.at(listarSaldosContratoAssessoriaInvestimento, answering(422, { error: 'Tente mais tarde' }));
    gateway.at(
      consultContractAsync,
      answering(200, { DadosRespostaListarSaldosContratoAssessoriaEmInvestimentos: { valorTotalVinculadoContrato: total } }),
    );
    await enter();
    // The list leaves the amounts out if they can't be read, whatever the total is.
    await see('—');
    await press('Minha reserva');
    await see(shown);
  },
);

test('everything in a goal is redeemed to the cent, even if the bank rounds shares and the answer gets lost', async () => {
  // The redemption is made, but its answer is lost, so the success at the end comes from a lookup.
  gateway.at(redeemFromGoal, lostAfter);
  gateway.at(listarSaldosContratoAssessoriaInvestimento, async (pass) => {
    const reply = await pass();
    // JSON.parse calls this for each value, and only the shares are changed, to whole per cents.
    const rounded = (key: string, value: unknown) =>
      key === 'percentualAlocacaoAtivoContrato' ? Math.round(Number(value)) : value;
    return { ...reply, text: JSON.stringify(JSON.parse(reply.text, rounded)) };
  });
  const marina = await enter();
  await press('Minha reserva');
  await press('Clique aqui');
  for (const name of ['CDB Liquidez Diária', 'Kov Cash Renda Fixa']) {
    await press(name);
    await press('Vincular');
    // Waits until the bank has booked one link before the next investment is pressed.
    await waitFor(() => expect(marina.investments.find((each) => each.name === name)?.purpose).toBeTruthy());
  }
  await see(/R\$\s17\.400,00/);
  await pressLabel('Voltar');
  await press('Resgatar');
  // 69 per cent of R$ 17.400,00, so the limit on the screen comes from the rounded share.
  await see(/^Até R\$\s12\.006,00/);
  await press('Resgatar tudo');
  await press('Continuar');
  await signFor(/^Resgatar R\$\s17\.400,00/);
  await see('Resgate solicitado');
  // Not a cent may be left over, although the amounts on the screen were calculated from rounded
  // shares.
  expect(inGoals(marina)).toBe(0);
});

test('another payment is added to the same contract, and planned for what the customer saves for', async () => {
  const marina = await enter();
  // The objective is changed directly at the bank, so the number in the request can be traced to
  // this contract.
  Object.assign(contractsOf(marina, sandbox.bank)[1], { objective: 3 });
  await press('Minha reserva');
  await press('Investir');
  // Nothing has been typed yet, which must be refused before a simulation is requested.
  await press('Simular');
  await see('Informe um valor maior que zero.');
  await type(/^Quanto você quer investir/, '2000');
  // The journey also has to work if the plan comes without its list of risks.
  gateway.at(createSimulation, without('listaRiscoPlano'));
  await press('Simular');
  await press('Continuar');
  await signFor(/^Investir R\$/);
  await see('Investimento realizado');
  // No goal was created, and the 2000 cents went into the contract that already existed.
  expect([gateway.sent(createGoalDraxel), inGoals(marina)]).toEqual([0, 2000]);
  // The bank's recorded calls are searched by path, because the objective is visible only in the
  // request that was sent.
  const simulated = vi.mocked(sandbox.bank.handle).mock.calls.find(([{ url }]) => url.includes(createSimulation.path));
  expect(simulated?.[0].text).toContain('"codigoObjetivoPlanoInvestimento":3');
});

test("the customer signs for the plan's amount, and a plan without products can't be signed", async () => {
  const marina = await enter();
  const before = marina.accounts[0].balance;
  // Changes each level of the simulated plan. Parsing works from the inside out, so the levels are
  // complete objects when their list is reached. A later call replaces the earlier change.
  const planWith = (change: (level: Level) => Level) =>
    gateway.at(createSimulation, async (pass) => {
      const reply = await pass();
      const text = JSON.stringify(JSON.parse(reply.text), (key, value) => (key === 'listaNivel' ? value.map(change) : value));
      return { ...reply, text };
    });
  await press('Minha reserva');
  await press('Investir');
  await type(/^Quanto você quer investir/, '2000');
  // A product code of 0 leaves the plan without anything to buy.
  planWith((level) => ({ ...level, codigoAtivoFinanceiro: 0 }));
  await press('Simular');
  await see(/^Não há investimentos sugeridos/);
  await press(/^OK$/i);

  // The bank suggests 21 reais although 20 were entered. The signature and the booking must both
  // follow the plan.
  planWith((level) => ({ ...level, valorSugestaoAplicacaoAtivo: 21 }));
  await press('Simular');
  await press('Continuar');
  await signFor(/^Investir R\$\s21,00/);
  await see('Investimento realizado');
  // 21 reais are 2100 cents, and the existing goal was used.
  expect([gateway.sent(createGoalDraxel), before - marina.accounts[0].balance]).toEqual([0, 2100]);
});

test('nothing is invested in a goal without a code from the bank', async () => {
  await enter();
  await simulateTrip('100000');
  await press('Li e aceito as condições de adesão');
  // The answer succeeds but has no contract code, so there is nothing the money could be assigned
  // to.
  gateway.at(createGoalDraxel, answering(200, { status: 'recebido' }));
  await signFor(/^Investir R\$/);
  await see(/^Nada foi investido/);
  // The investment request isn't even sent.
  expect(gateway.sent(createInvestmentDraxel)).toBe(0);
});

// Objectives 5 and 4 have simulations of their own, while 1 stands for those that use the general
// loan.
test.each([
  [5, 'SimulacaoCreditoVeiculo'],
  [4, 'SimulacaoCreditoImobiliario'],
  [1, 'CreditoSimplificado'],
])('customers who need the money for objective %i sooner are sent to %s', async (objective, screenName) => {
  // The call is only recorded, so the credit screen isn't opened in the test.
  const render = vi.spyOn(KovRenderer, 'render').mockImplementation(() => {});
  await enter('GoalCreateScene', { objective });
  await press('Preciso do dinheiro antes');
  await press('Simular crédito');
  await waitFor(() => expect(render).toHaveBeenLastCalledWith(`tela/${screenName}/entrada`));
});

test("a list that can't be loaded isn't shown as empty", async () => {
  // A failed request has to show an error with a retry, not the invitation to start saving.
  gateway.at(listClientGoals, answering(500));
  await enter();
  await see('Não foi possível carregar');
  gateway.at(listClientGoals);
  await press('Tentar de novo');
  await see('Minha reserva');
});

test("the portfolio's cards are loaded once, and only with an investor profile", async () => {
  const profile = profileOf(await enter(), sandbox.bank);
  // Answered without a request, so it adds nothing to the count at the end.
  expect(await loadGoalCards({ ...profile, codigoPerfilInvestidor: 0 })).toEqual([]);
  // The first call asks the bank and stores the cards, and the next one must find them.
  await loadGoalCards(profile);
  // Descending codes, except that the customer's own objective, here 2, comes last.
  expect((await loadGoalCards(profile)).map((card) => card.codigoObjetivoPlanoInvestimento)).toEqual([6, 5, 4, 3, 1, 2]);
  expect(gateway.sent(listInvestorProducts)).toBe(1);
});

test('progress can exceed 100, and is 0 without a target', () => {
  // With 300 saved, a target of 200 gives 150 per cent, and a target of 0 must not lead to a
  // division by zero.
  const progress = (valorObjetivoContrato: number) => progressOf({ valorObjetivoContrato, valorTotalVinculadoContrato: 300 });
  expect([progress(200), progress(0)]).toEqual([150, 0]);
});

test('products of the same class are combined in one slice, and slices are sorted by code', () => {
  // Only the fields that the calculation reads are given, hence the cast.
  const asset = (code: number, percentualAlocacaoAtivoContrato: number) =>
    ({
      codigoClasseAtivoFinanceiro: code,
      textoClasseAtivoFinanceiro: `Classe ${code}`,
      percentualAlocacaoAtivoContrato,
    }) as LinkedAsset;
  const goal = { valorObjetivoContrato: 0, valorTotalVinculadoContrato: 300.01 };
  // 300.01 reais are 30001 cents. The shares of 50 and 30 belong to class 4 and get 24001
  // together, the 20 of class 1 get 6000, and so the odd cent is kept.
  const { listaOcorrenciaTabela } = withWorth({ ...goal, listaOcorrenciaTabela: [asset(4, 50), asset(1, 20), asset(4, 30)] });
  expect(listaOcorrenciaTabela[0].nomeAtivoFinanceiro).toBe('Classe 4'); // the bank hasn't sent its own
  expect(slicesOf(listaOcorrenciaTabela, 'class', (code) => `colour ${code}`)).toMatchObject([
    { name: 'Classe 1', value: 6000, percent: 20, color: 'colour 1' },
    { name: 'Classe 4', value: 24_001, percent: 80, color: 'colour 4' },
  ]);
});
