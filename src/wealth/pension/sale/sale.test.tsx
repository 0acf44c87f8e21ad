/*
 * Plays whole sales of pension plans through the screens, against a sandbox bank whose answers a
 * gateway can replace, spoil or lose. A test enters the bundle as a customer, follows the steps
 * with the helpers below, and then compares what the screens say with the customer's accounts and
 * plans. Amounts are typed as digits of cents, so '12000' means R$ 120,00, while replaced answers
 * hold reais. The helpers rely on the screen that the one before them leaves open, so their order
 * matters. The last test checks small functions without any screen.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import '@/bundles/qel-react-native-rodudoz';
import { BASE_BUNDLE, BUNDLES, KovApplicationContext } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { KovRenderer } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { hire as sell } from '@/insurance';
import { field, prepareStage, press, pressEnter, pressLabel, see, seeScreen, type } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';
import { journeyScreens } from '@/journeys/screens';
import { answering, hurry, lostAfter, rewritten, standBefore, without, withoutContent } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { getProfile } from '../../investments/profile/operations';
import { giveProfile } from '../../investments/profile/sandbox';
import { downloadPdfRequest } from '../funds/operations';
import { files } from '../funds/sandbox';
import { balanceOf } from '../shared/sandbox';
import { coverTitle, readCover } from './covers/cover';
import { getBestEducationDebitDay, postFrameProductJuniorEducation } from './education/operations';
import { disclaimerOf } from './hiring/disclaimer';
import {
  consultEligibilityRiskRequest,
  getRulesEligibilitySurvivalProductRequisition,
  getSimulationIndividualFutureIncome,
  getTimeFrames,
  simulateBeneficyRiskRequisition,
} from './individual/operations';
import {
  getBestDebitDay,
  postChooseRiskJunior,
  postCustomizeJuniorWallet,
  postFrameJunior,
  postGetJuniorProjection,
  postSimulateJunior,
  postSimulateRiskJunior,
} from './junior/operations';
import { juniorSale } from './junior/product';
import { checkClientPensionPlan, getSummaryData, hirePensionPlanRequisition, postCards } from './operations';
import { getYear, isFullName } from './people';

// The sale is entered from this bundle and returns to it, which is how `seeClosed` recognises the
// end. The journey screens are registered here too, next to a minimal home.
defineBundle({ name: BASE_BUNDLE, scenes: { HomeTabContainer: { screen: () => <p>Início</p> }, ...journeyScreens } });

// Months count from 0, so this is 15 May 2026 at noon. The expected first debit on day 15 and the
// amounts that depend on the child's age follow from this date.
prepareStage(new Date(2026, 4, 15, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
// Each test gets a new bank and a new gateway, so neither sold plans nor replaced answers pass
// from one test to the next.
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});

/**
 * Returns the customer of the sandbox, whose accounts and plans a test can then read while the
 * sale changes them.
 */
const enter = (screen: string, who: 'marina' | 'bento' = 'marina') =>
  enterBundle(BUNDLES.PREVIDENCIA, () => sandbox.logIn(who), screen);
const seeClosed = () => waitFor(() => expect(KovApplicationContext.currentBundle).toBe(BASE_BUNDLE));

async function chooseEssential() {
  await press('Rodudoz Essencial');
  await press('Simular');
}

/**
 * Goes from the choice of the tax type to the question about covers. `monthly` is in cents.
 * Waiting for the estimated balance before going on matters, because the simulation has to be
 * answered first.
 */
async function simulate(monthly: string) {
  await press('AVANÇAR');
  await see('Ele depende de como você declara o Imposto de Renda.');
  await press('ENTENDI');
  await press('VGBL');
  await press('AVANÇAR');
  await type('Valor por mês', monthly);
  await see(/^Saldo estimado/);
  await press('AVANÇAR');
  await see('Por quanto tempo quer receber?');
  await press('AVANÇAR');
  await see('Quer incluir uma proteção?');
}

async function describeChild() {
  await type('Nome completo da criança', 'Nina Alves');
  await type('CPF da criança', '935.411.347-80');
  await type('Data de nascimento', '10/03/2020');
  await press('AVANÇAR');
}

/**
 * Answers no to all the questions at once. `findAllByText` waits until they are there, and the
 * clicks then use the elements already found.
 */
async function declareHealth() {
  await see('Seguro de vida');
  for (const no of await screen.findAllByText('Não')) fireEvent.click(no);
  await press('AVANÇAR');
}

/**
 * `action` is the label of the final button. Tests put the price in it, so pressing it also proves
 * the total that the customer agrees to.
 */
async function confirm(action: RegExp) {
  await see('Confira antes de contratar');
  await press(action);
  await type(/^Senha de 8 dígitos/, '11223344');
  await pressEnter();
}

/**
 * For plans whose day of debit is chosen on the summary itself. The children's plans ask for it in
 * an earlier step, so their tests call `confirm` directly.
 */
async function hire(action: RegExp) {
  await see('Confira antes de contratar');
  await pressLabel('Dia 20');
  await confirm(action);
}

test('a plan takes its contribution and its cover from the account, today and on the chosen day of every month', async () => {
  const marina = await enter('SaleProductList');
  const [account] = marina.accounts;
  // Read before the sale, as a plain number, because the sale changes the balance of the same
  // account object.
  const before = account.balance;
  // The rules and the time frames only add details.
  for (const detail of [getRulesEligibilitySurvivalProductRequisition, getTimeFrames]) gateway.at(detail, answering(503));
  gateway.at(getSummaryData, without('listaEndereco'));
  // The proof of the contract is enough.
  gateway.at(hirePensionPlanRequisition, without('numeroProposta', 'textoMatricula', 'numeroDiaDebito'));
  await chooseEssential();
  await simulate('12000');
  await press('Pecúlio');
  await press('AVANÇAR');
  await see(/^Falta o preço da proteção Pecúlio/);
  await press(/^OK/i);
  await type('Valor mensal da proteção', '2000');
  await see('R$ 50.000,00');
  // The customer may not have finished the next amount, so it stays whatever the company answers.
  gateway.at(simulateBeneficyRiskRequisition, answering(500));
  await type('Valor mensal da proteção', '3000');
  await see(/^Tentar de novo$/i);
  expect(await field('Valor mensal da proteção')).toHaveProperty('value', '30,00');
  gateway.at(simulateBeneficyRiskRequisition, withoutContent);
  await type('Valor mensal da proteção', '4000');
  await see(/^Nenhum benefício para este valor/);
  // Without a second argument the replaced answer is dropped and the bank answers again.
  gateway.at(simulateBeneficyRiskRequisition);
  // The second amount follows without waiting for a price for the first. Until the benefit for R$
  // 25,00 arrives the customer mustn't go on, or the order could carry a price that belongs to
  // another amount.
  await type('Valor mensal da proteção', '999');
  await type('Valor mensal da proteção', '2500');
  expect(screen.getAllByRole('button', { name: 'AVANÇAR' }).at(-1)?.getAttribute('aria-disabled')).toBe('true');
  await see('R$ 62.500,00');
  await press('AVANÇAR');
  await see('Seguro de vida');
  await press('AVANÇAR');
  await see('Responda as questões.');
  await press(/^Entendi/i);
  await declareHealth();
  await hire(/^Contratar por R\$\s145,00/);
  await see('Plano contratado');
  await see('R$ 145,00 no dia 20');
  await press('Salvar ou compartilhar');
  await see('Salvar em PDF');

  const plan = marina.pensionPlans.at(-1);
  // The account pays 12,000 + 2,500 = 14,500 cents, but only the 12,000 become savings. The price
  // of the cover isn't part of the plan's balance.
  expect([before - account.balance, plan && balanceOf(plan)]).toEqual([14_500, 12_000]);
  expect(account.scheduled.find(({ counterpart }) => counterpart === 'Rodudoz Essencial')).toMatchObject({ amount: 14_500 });
  // Only the proposal says later what the cover costs and pays.
  await downloadPdfRequest({ numero: Number(plan?.number) });
  expect([...files(sandbox.bank).values()].at(-1)?.[1]).toContainEqual(
    expect.stringMatching(/^Pecúlio: R\$\s62\.500,00, .*R\$\s25,00/),
  );
  // From 15 May, 37 days lead to 21 June and pass the 20th twice. Only one debit on a 20th is
  // expected besides the one on the day of purchase.
  sandbox.bank.clock.advance(37);
  const paid = account.entries.filter(({ counterpart }) => counterpart === 'Rodudoz Essencial');
  expect(paid.map(({ date, amount }) => [date.getDate(), amount])).toEqual([
    [15, -14_500],
    [20, -14_500],
  ]);
});

test('customers read the contribution that the company charges, even if they have entered another one', async () => {
  await enter('SaleProductList');
  // The customer enters R$ 120,00 and the company answers 130 reais. The screen has to follow the
  // answer, since that simulation is what would be bought.
  const raised = { numeroSimulacao: 1, valorContribuicaoMensal: 130, valorReservaProjetado: 90_000 };
  gateway.at(getSimulationIndividualFutureIncome, answering(200, { textoRespostaSimular: raised }));
  gateway.at(getSummaryData, without('dataNascimento')); // which only says when the income can begin
  await chooseEssential();
  await press('VGBL');
  await press('AVANÇAR');
  await type('Valor por mês', '12000');
  await see('R$ 130,00');
});

// The final value of R$ 100.000,00 needs R$ 354,42 a month. The initial R$ 1.000,00 is added to
// that contribution without lowering it, and the cover adds R$ 25,00, which makes R$ 1.379,42 on
// the final button.
test("a child's plan costs what its final value, its initial value and its cover need, once even if the answer gets lost", async () => {
  const marina = await enter('JuniorEntry');
  const [account] = marina.accounts;
  const before = account.balance;
  // The company may suggest no funds.
  gateway.at(postFrameJunior, answering(200, { textoRespostaEnquadramento: {} }));
  await press('Rodudoz Júnior');
  await describeChild();
  await see(/^Saldo estimado/);
  await press('Escolher o valor final');
  await type('Valor final do plano', '10000000');
  await see('R$ 354,42');
  await press('Usar este valor');
  await press('Começar com um valor inicial');
  await type('Valor inicial', '100000');
  await see('R$ 1.000,00');
  await press('Usar este valor');
  await press('AVANÇAR');
  await see('A Rodudoz escolhe os fundos');
  await press('AVANÇAR');
  await press('Pecúlio');
  // Only the benefit is set to 0 and the other values stay as the bank sent them. A cover that
  // costs something but pays nothing must not be accepted.
  gateway.at(
    postSimulateRiskJunior,
    rewritten((name, value) => (name === 'valorBeneficioRisco' ? 0 : value)),
  );
  await type('Valor mensal da proteção', '1000');
  await see(/^Nenhum benefício para este valor/);
  gateway.at(postSimulateRiskJunior);
  await type('Valor mensal da proteção', '2500');
  await see('R$ 62.500,00');
  await press('AVANÇAR');
  // A suggested day is already selected when the step opens, so going on without a choice keeps
  // it. The plan's `debitDay` at the end confirms that 31 reaches the order.
  gateway.at(getBestDebitDay, answering(200, { numeroMelhorDiaDebito: 31 }));
  await declareHealth();
  await see('Sugerimos o dia 31.');
  await screen.findByRole('radio', { name: 'Dia 31', checked: true });
  await press('AVANÇAR');
  // The bank carries out the order, but its answer doesn't arrive. The sale still has to end in
  // success, and the balance below shows that the account was charged a single time.
  gateway.at(hirePensionPlanRequisition, lostAfter);
  await confirm(/^Contratar por R\$\s1\.379,42/);
  await see('Plano contratado');

  const plan = marina.pensionPlans.at(-1);
  // 35,442 + 100,000 + 2,500 = 137,942 cents leave the account. Without the cover's 2,500, the
  // plan holds 135,442.
  expect([before - account.balance, plan && balanceOf(plan)]).toEqual([137_942, 135_442]);
  expect(plan).toMatchObject({ participant: 'Nina Alves', debitDay: 31 });
});

test('if the connection breaks off while a plan is hired, the list of plans stays open until it can show them', async () => {
  await enter('JuniorEntry');
  const mendLine = gateway.cutLineAfter(hirePensionPlanRequisition);
  onTestFinished(hurry());
  // The order is started without its screens, so the draft holds just what this path reads, and
  // `as never` lets the incomplete object through the type check.
  const simulation = { id: 1, monthly: 10_000, initial: 0 };
  const draft = { card: { textoTitulo: 'Rodudoz Júnior' }, personalData: {}, clientPensionPlan: {}, simulation };
  // Not awaited, because the order waits for the password that the next lines type.
  void sell({ product: juniorSale.product, draft } as never);
  await type(/^Senha de 8 dígitos/, '11223344');
  await pressEnter();
  await see(/^Ainda não sabemos se .+ Confira aqui/);
  await press(/^ok$/i);
  await see('Não foi possível carregar');
  // Nothing is pressed after the line is mended, so the list has to try again by itself until it
  // can show the plans.
  mendLine();
  await see('Seus planos');
});

// Also covers a change of mind: the customer starts to distribute the funds, goes back two screens
// and picks another type of plan. `JuniorContribution` depends on that type, so the simulation is
// made again and the funds are asked for anew.
test("a child's plan can be bought without a cover, a suggested day for the debit or a forecast", async () => {
  await enter('JuniorEntry');
  for (const detail of [getBestDebitDay, postGetJuniorProjection]) gateway.at(detail, answering(503));
  await press('Rodudoz Júnior');
  await describeChild();
  await see(/^Saldo estimado/);
  await press('AVANÇAR');
  await press('Distribuir do meu jeito');
  // Another type of plan needs another simulation, and may have other funds.
  gateway.at(
    postFrameJunior,
    rewritten((name, value) => (name === 'id' ? Number(value) + 100 : value)),
  );
  await pressLabel('Voltar');
  await seeScreen('JuniorContribution');
  await pressLabel('Voltar');
  await press('PGBL');
  await press('AVANÇAR');
  await see(/^Saldo estimado/);
  await press('AVANÇAR');
  await see('Distribuir do meu jeito');
  // One entry for each of the two covers for children, both refused. The step stays open with a
  // message and the sale goes on without a cover.
  const noCover = { listaEletivo: [{ codigoEletivo: 'N' }, { codigoEletivo: 'N' }], quantidadeListaEletivo: 2 };
  gateway.at(postChooseRiskJunior, answering(200, { textoRespostaEletivoRisco: noCover }));
  await press('AVANÇAR');
  await see('Nenhuma proteção disponível');
  // The distribution begun for the first type of plan was dropped, so nothing about it may reach
  // the company.
  expect(gateway.sent(postCustomizeJuniorWallet)).toBe(0);
  await press('AVANÇAR');
  // The suggestion failed with 503, so the customer has to choose a day here.
  await pressLabel('Dia 20');
  await press('AVANÇAR');
  await confirm(/^Contratar por/);
  await see(/no dia 20$/);
});

// R$ 20.000,00 in 10 years, paid at once, becomes an initial contribution with nothing monthly.
// The plan must begin with exactly the amount that the simulator showed.
test('a simulated goal begins a plan with the contribution that it needs', async () => {
  await enter('JuniorGoalSimulator');
  await type('Objetivo', 'Intercâmbio');
  await type('Quanto custa', '2000000');
  await type('Daqui a quantos anos', '10');
  await press('De uma vez só');
  await press('Simular');
  await see('De uma vez só, para chegar lá');
  // Takes the first amount on the screen and cuts off the currency sign, because the input field
  // shows its value without one.
  const [needed] = (await see(/^R\$\s[\d.]+,\d\d$/)).map((each) => each.textContent?.replace(/^R\$\s/, ''));
  await press('Começar o plano');
  await describeChild();
  expect(await field('Valor da contribuição')).toHaveProperty('value', needed);
});

test("only the pension company decides whether an amount for a child's plan is too low", async () => {
  await enter('JuniorEntry');
  await press('Rodudoz Júnior');
  await describeChild();
  await see(/^Saldo estimado/);
  // R$ 30,00 is sent even though it is too low, and the message with the minimum of R$ 50,00 comes
  // back as the answer.
  await type('Valor por mês', '3000');
  await see(/^A contribuição precisa ser de pelo menos R\$\s50,00/);
  // Without an answer, or a number for the order, there is no plan to go on with.
  for (const lacking of [withoutContent, without('numeroSimulacao', 'numeroIdentificarSimulacao')]) {
    gateway.at(postSimulateJunior, lacking);
    await type('Valor por mês', '20000');
    await see('Não foi possível carregar');
    gateway.at(postSimulateJunior);
    // Another amount causes another simulation, so the screen recovers from the error without
    // being opened again.
    await type('Valor por mês', '10000');
    await see(/^Saldo estimado/);
  }
});

// The same refusal is read twice, first where the funds are chosen and then where the covers are,
// and neither stops the sale. Here the cover is priced from its benefit: R$ 1.000,00 costs R$
// 25,00, which leaves R$ 314,14 of the final R$ 339,14 for the plan.
test('a plan for studies can be bought if the company suggests neither funds nor a day, and the customer reads why', async () => {
  const marina = await enter('JuniorEntry');
  gateway.at(getBestEducationDebitDay, answering(200, { numeroMelhorDiaDebito: 0 }));
  // The covers are always the same two, even if the company doesn't list them.
  const refusal = { quantidadeOcorrenciaErro: 1, listaErro: [{ textoDescricaoErro: 'Enquadramento indisponível' }] };
  gateway.at(postFrameProductJuniorEducation, answering(200, refusal));
  await press('Planejar os estudos');
  await describeChild();
  await press('Rodudoz Faculdade');
  await press('AVANÇAR');
  await type('Mensalidade do curso', '150000');
  await see(/^Saldo estimado/);
  await press('AVANÇAR');
  await see('Enquadramento indisponível');
  await press(/^OK/i);
  await see('A Rodudoz escolhe os fundos');
  await press('AVANÇAR');
  await see('Enquadramento indisponível');
  await press(/^OK/i);
  await press('Incluir pensão ao menor');
  await press('Quanto quero garantir');
  await type('Valor do benefício', '100000');
  await see('R$ 25,00');
  await press('AVANÇAR');
  await declareHealth();
  await see('Erro ao obter sugestão de melhor dia de débito.');
  await press('AVANÇAR');
  await see('Como a Rodudoz fala com você?');
  await press('AVANÇAR');
  await confirm(/^Contratar por R\$\s339,14/);
  await see('Plano contratado');
  expect(marina.pensionPlans.at(-1)).toMatchObject({ name: 'Rodudoz Faculdade', participant: 'Nina Alves' });
});

// Two kinds of failure are told apart: an error that the company explains in its answer leads back
// to the values, while a failed request closes the bundle.
test('a plan that can have no cover leads back to its values, but a request that fails ends the sale', async () => {
  await enter('SaleProductList');
  // The path contains the simulation's number, so the answers below are replaced for that
  // simulation alone. The number has to match the one that the sandbox gives in this sale.
  const path = consultEligibilityRiskRequest.path.replace('{numeroSimulacao}', '9100002');
  gateway.at({ path }, answering(200, { quantidadeErro: 1, listaErro: [{ textoDescricaoErro: 'Plano sem riscos' }] }));
  await chooseEssential();
  await simulate('12000');
  await see('Plano sem riscos');
  await press(/^OK/i);
  await seeScreen('FutureIncomeSimulation');
  // A cover that we don't know isn't sold as “Filho menor”.
  gateway.at(
    { path },
    rewritten((name, value) => (name === 'codigoCobertura' && value === 7 ? 9 : value)),
  );
  await press('AVANÇAR');
  // `coverTitle` also gives code 9 the title “Filho menor”, so a second match would mean that the
  // unknown cover was offered under it.
  expect(await screen.findAllByText('Filho menor')).toHaveLength(1);
  // The price of this cover depends on the partner's sex.
  await press('Companheiro(a)');
  await see('Sexo do(a) companheiro(a)');
  await pressLabel('Voltar');
  await seeScreen('FutureIncomeSimulation');
  gateway.at({ path }, answering(503));
  await press('AVANÇAR');
  await press(/^OK/i);
  await seeClosed();
});

// The first case has no answer to replace, because `admit` looks at the kind of account before it
// asks the company. The others fail in its answer: one through the indicator, one through the list
// of errors.
test.each([
  ['a savings account', undefined, /^Não permitido para Conta Poupança/],
  ['a refusal by the pension company', { indicadorConformidade: 'N' }, /^Não é possível contratar um plano agora/],
  ['an error', { quantidadeErro: 1, listaErro: [{ textoDescricaoErro: 'Cadastro vencido' }] }, 'Cadastro vencido'],
])('no product is offered because of %s, and the bundle closes', async (_who, answer, text) => {
  if (answer) gateway.at(checkClientPensionPlan, answering(200, answer));
  else vi.spyOn(KovUser, 'isContaPoupanca').mockReturnValue(true);
  await enter('SaleProductList');
  await see(text);
  await press(/^OK/i);
  await seeClosed();
  // The product cards are asked for only after the checks, so none may have been requested.
  expect(gateway.sent(postCards)).toBe(0);
  // The replaced `isContaPoupanca` belongs to a shared object and would otherwise turn the
  // customers of later tests into holders of a savings account.
  vi.restoreAllMocks();
});

// The company accepts the customer in both cases, so `admit` passes and a single indicator is
// enough to send the customer to a branch.
test.each(['indicadorFatca', 'indicadorCorrespondente'])('with %s the plan can only be bought at a branch', async (indicator) => {
  gateway.at(checkClientPensionPlan, answering(200, { indicadorConformidade: 'S', [indicator]: 'S' }));
  await enter('SaleProductList');
  await see('Contrate na sua agência');
  expect(gateway.sent(postCards)).toBe(0);
});

// The missing profile stays in place for both visits. The first leaves the sale at the
// questionnaire, the second declines it twice and still reaches the type of plan.
test('customers without an investor profile leave, or refuse to answer the questionnaire', async () => {
  gateway.at(getProfile, answering(400, { error: 'C006-020 Cliente sem perfil' }));
  await enter('SaleProductList');
  await chooseEssential();
  await press('Agora não');
  await seeClosed();

  await enter('SaleProductList');
  await chooseEssential();
  await press('Prefiro não responder');
  await press('Seguir sem responder');
  await see('Tipo de plano');
});

test('a plan can be bought with an investor profile that has expired', async () => {
  // The profile dates from January 2020, more than six years before the day of the test. The sale
  // goes straight on without asking for a new one.
  giveProfile(sandbox.bank.customers.marina, sandbox.bank, 2, new Date(2020, 0, 1));
  await enter('SaleProductList');
  await chooseEssential();
  await see('Tipo de plano');
});

test("a phone that hasn't been released must be released first, and cancelling closes the bundle", async () => {
  // Replaced so that the call is recorded and no screen is opened. The expected list holds one
  // call, so the customer is led to the release exactly once.
  const rendered = vi.spyOn(KovRenderer, 'render').mockImplementation(() => {});
  const marina = await enter('SaleProductList');
  const count = marina.pensionPlans.length;
  gateway.at(hirePensionPlanRequisition, answering(422, { error: 'Sem privilégio para acessar o recurso.' }));
  await chooseEssential();
  await simulate('20000');
  await press('AVANÇAR');
  await hire(/^Contratar por R\$\s200,00/);
  await waitFor(() => expect(rendered.mock.calls).toEqual([['tela/AutorizacaoParaTransacoesFinanceiras/entrada']]));
  await seeClosed();
  // The order was refused, so the customer has as many plans as before the sale.
  expect(marina.pensionPlans).toHaveLength(count);

  await enter('SaleProductList');
  await chooseEssential();
  await see('Tipo de plano');
  await pressLabel('Fechar');
  await press(/^Sim, cancelar$/i);
  await seeClosed();
});

test('people, covers and terms', () => {
  const today = new Date(2026, 4, 15);
  // Someone whose birthday is today has already reached the new age, 26. One day later in the year
  // it is still 25, and a birth in the future gives 0, not a negative age.
  expect(['15/05/2000', '16/05/2000', '01/01/2030'].map((day) => getYear(day, today))).toEqual([26, 25, 0]);
  const names = [' Lia Alves ', 'LIA COSTA E SILVA', 'Lia', 'Lia  Alves', 'Lia A', 'Lia e'];
  // Outer spaces and a joining “E” are accepted. A single name, a double space (which leaves an
  // empty part), an initial and a final “e” are not.
  expect(names.filter(isFullName)).toEqual(names.slice(0, 2));
  expect([1, 3, 5, 7, 9].map(coverTitle)).toEqual(['Pecúlio', 'Companheiro(a)', 'Filho menor', 'Prazo certo', 'Filho menor']);
  // Either amount being 0 is enough to refuse a cover, whichever of the two the customer entered.
  for (const [valorContribuicaoRisco, valorBeneficioRisco] of [
    [30, 0],
    [0, 30],
  ])
    expect(() => readCover(1, { valorContribuicaoRisco, valorBeneficioRisco, numeroProcessoSusep: '' })).toThrow(
      'Nenhum benefício para este valor',
    );
  const text = { textoNomeCampo: 'disclaimer_lgpd', textoDescricao: 'Veja https://www.a.test e www.b.test/lgpd.' };
  // Of the two addresses in the text the second is taken, completed with its scheme and without
  // the full stop that ends the sentence. With no texts the link is empty.
  expect([disclaimerOf([text]).link, disclaimerOf([]).link]).toEqual(['https://www.b.test/lgpd', '']);
});
