/*
 * Tests the home loan area against a sandbox bank, mostly by pressing what the customer sees and
 * then checking the screen, the routes and the requests that were sent. Before each test a new
 * sandbox starts and a gateway is put in front of its bank. `enter` logs a customer in and opens
 * the bundle. With `gateway.at` a test replaces the answer to one operation, and calling it again
 * without an answer brings the sandbox's own back. Some tests skip the screens and call the
 * functions or the sandbox's register directly.
 */
import { screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import '@/bundles/qel-credito-imobiliario-qelapp';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { KovNavigation, KovRenderer, type Navigation, NavigationTypes } from '@/core/navigation';
import { open } from '@/core/open';
import { field, prepareStage, press, routes, see, seeScreen, type } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';
import { journeyScreens } from '@/journeys/screens';
import { answering, standBefore, without } from '@/journeys/testing';
import { fundAccountsOf, noted, startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { figuresOf } from '../contracts/sandbox';
import { financedFigures } from '../shared/figures';
import { faseList, stateList } from './constants';
import { useEntry } from './entry';
import { purposes } from './fgts/draft';
import { includeNewAmortizationFGTS, requestProposal } from './fgts/operations';
import { financingsOf } from './financings/sandbox';
import { getSimulationValues } from './hiring/operations';
import { contractingAction } from './homes/contracting';
import { consultIfCanhandle, getBuildProgress, getSimulateParcel, listHomes, ParcelSimulationResult } from './homes/operations';
import { ProposalPhase } from './records';
import { analysePhase, proposalsOf, setPhase, simulationsOf, situationOf, termsFor } from './register/sandbox';
import { hireSelectedSujestion } from './simulation/operations';
import { situationView } from './situations';

defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
// Months count from zero, so this is 10 January 2027 at noon.
prepareStage(new Date(2027, 0, 10, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
// Proposals and simulations are kept in the sandbox, so a new one for each test keeps a changed
// phase or an added simulation out of the next test.
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});

/**
 * Resolves to the customer who was logged in, which tests pass to `proposalsOf` and
 * `simulationsOf` to look at what the bank keeps.
 */
const enter = (screen?: string, params = {}, who: 'marina' | 'bento' = 'marina') =>
  enterBundle(BUNDLES.IMOBILIARIO, () => sandbox.logIn(who), screen, params);
const down = answering(503, { error: 'Serviço indisponível' });

// Zero and the empty string are values that the server sent, so they must survive: `??` replaces
// only null and undefined, where `||` would also replace a real 0.
test('default values are only used for missing fields', () => {
  expect(ProposalPhase()).toEqual({ faseCode: 0, faseStateCode: 0 });
  expect(ProposalPhase({ codigoFase: 3 })).toEqual({ faseCode: 3, faseStateCode: 0 });
  expect(ParcelSimulationResult({ prazo: 0, taxaJuros: '' })).toMatchObject({ months: 0, tax: '', numeroSimulacao: 0 });
});

test('the contracting screen gets the values as they are shown, and only on the external path whose simulation it is', () => {
  // The amount contains "&" and "=" on purpose: an unescaped "&" would end the parameter early and
  // start a new one called "x".
  const result = ParcelSimulationResult({
    numeroSimulacao: 7,
    numeroCpf: '12345678909',
    valorFinanciamento: 'R$ 1&x=2',
    prazo: 360,
  });
  const start = 'aparelho:menu?acao=tela/PossoContratarFinancImob/entradaMeuImovel?numeroSimulacao=7';
  const end = '&vlImovParaAnalise=R$ 1%26x=2&prazoFinMaximo=360';
  expect(contractingAction(result)).toBe(start + end);
  useEntry.setState({ externalPath: true });
  // The CPF goes between the simulation number and the other values, and only while `externalPath`
  // is set.
  expect(contractingAction(result)).toBe(`${start}&cpf=12345678909${end}`);
  // The store belongs to its module and outlives the test, so the flag is put back for the tests
  // that follow.
  useEntry.setState({ externalPath: false });
});

test("a proposal can be signed after the bank and the customer have completed everything else, and a missing code isn't an approval", async () => {
  const marina = await enter();
  const [proposal] = proposalsOf(marina);
  // Takes the two phases out by name, so `others` holds the rest of the phases, whatever their
  // number.
  const { HIRING, CREDIT_ANALYSIS, ...others } = faseList;
  for (const phase of Object.values(others)) setPhase(proposal, phase, stateList.COMPLETED);
  analysePhase(sandbox.bank, marina, proposal, CREDIT_ANALYSIS, () => stateList.COMPLETED);
  // Hiring stays at NOT_STARTED because `setPhase` opens it only when every other phase is
  // COMPLETED, and credit analysis is still with the bank.
  expect([situationOf(proposal), proposal.phases[HIRING]]).toEqual(['Em análise', stateList.NOT_STARTED]);
  // The decision is due four seconds after the phase went to the bank. Advancing the clock runs
  // it, credit analysis becomes COMPLETED, and that same `setPhase` call moves hiring to
  // IN_PROGRESS.
  sandbox.bank.clock.advance(1);
  expect([situationOf(proposal), proposal.phases[HIRING]]).toEqual(['Pronta para contratar', stateList.IN_PROGRESS]);
  // A text that the app doesn't know counts as waiting, and a missing one gets a label of its own,
  // so neither can pass for an approval.
  expect([situationView('Outra').tone, situationView('').label]).toEqual(['waiting', 'Situação não informada']);
});

test('the key from an outside link is sent as a header, never put in a route, and only used on the screens that the link opened', async () => {
  // Finds the latest request to an operation by the end of its URL, because the header isn't part
  // of the body that `gateway.lastTo` is compared with elsewhere.
  const heard = ({ path } = getBuildProgress as { path: string }) =>
    vi
      .mocked(sandbox.bank.handle)
      .mock.calls.map(([letter]) => letter)
      .findLast(({ url }) => url.endsWith(path));
  await enter('RealEstateCredit', { externalPath: true, keyToken: 'k1' });
  await press('Residencial Ipê Branco');
  await see('Obra concluída');
  expect(heard()?.headers.authorization).toBe('HffHFY k1');
  // A second link is opened while the area is already open.
  const params = { externalPath: true, keyToken: 'k2' };
  const link = { type: NavigationTypes.SCREEN, target: 'ZUDFinancing', targetBundle: BUNDLES.IMOBILIARIO, params };
  await open(link, KovNavigation.navigation as Navigation);
  await seeScreen('ZUDFinancing');
  expect(screen.queryByText('Quem financia')).toBeNull();
  expect(useEntry.getState().keyToken).toBe('k2');
  // The optional backslash also finds a key inside JSON that was itself stored as a string, where
  // the closing quote is escaped.
  expect(JSON.stringify(routes())).not.toMatch(/"k[12]\\?"|externalPath/);
  // Until here the store held k2. Back on the screen that the first link opened, the next request
  // must carry k1 again.
  KovNavigation.goBack();
  await press('Diminua sua parcela');
  await see('Quero contratar');
  expect(heard(getSimulateParcel)?.headers.authorization).toBe('HffHFY k1');

  // Entering without a link must leave no key behind from the earlier visit, so the header is
  // missing altogether.
  await enter();
  await press('Residencial Ipê Branco');
  await see('Obra concluída');
  expect(heard()?.headers.authorization).toBeUndefined();
});

test('a home under construction opens the contracting screen, but only with a simulation', async () => {
  const render = vi.spyOn(KovRenderer, 'render').mockImplementation(() => {});
  await enter();
  // Without this answer the home still opens with its other actions, and only the offer of a lower
  // instalment is left out.
  gateway.at(consultIfCanhandle, down);
  await press('Residencial Ipê Branco');
  await see('Apartamento 804 - Torre B');
  expect(gateway.lastTo(getBuildProgress)).toMatchObject({ nomeEmpreendimento: 'Residencial Ipê Branco' });
  await see('Simular outro financiamento');
  await see('Como funciona o contrato com a construtora');
  expect(screen.queryByText('Diminua sua parcela')).toBeNull();

  gateway.at(consultIfCanhandle);
  gateway.at(getSimulateParcel, down);
  // What is still owed mustn't be told as nothing, and nobody has said to whom.
  gateway.at(getBuildProgress, without('valorSaldoPagar'));
  // Without this indicator the explanation of the contract with the builder must disappear, since
  // it would claim to know who is owed.
  gateway.at(listHomes, without('indicadorFinanciamento'));
  await enter();
  await press('Residencial Ipê Branco');
  await see('Parcela atual');
  expect(screen.queryByText('Como funciona o contrato com a construtora')).toBeNull();
  expect(screen.queryByText('Quanto falta pagar')).toBeNull();
  await press('Diminua sua parcela');
  await see('Não foi possível carregar');
  // The simulation is asked for with the same body as the progress of the work, so both are about
  // the same home.
  expect(gateway.lastTo(getSimulateParcel)).toEqual(gateway.lastTo(getBuildProgress));
  expect(screen.queryByText('Quero contratar')).toBeNull();
  gateway.at(getSimulateParcel);
  await press('Tentar de novo');
  await press('Quero contratar');
  await press('Cancelar');
  // Cancelling the notice must not open the contracting screen; only "OK, entendi" does.
  expect(render).not.toHaveBeenCalled();
  await press('Quero contratar');
  await press('OK, entendi');
  // The number comes from the sandbox, so the pattern accepts any digits. It also shows that no
  // CPF follows them, as this customer didn't come by an outside link.
  await waitFor(() => expect(render).toHaveBeenCalledWith(expect.stringMatching(/numeroSimulacao=\d+&vlImovParaAnalise=/)));
  expect(routes().at(-1)?.name).toBe('ZUDSimulation');
});

test('customers with a home loan find its instalments in the same bundle', async () => {
  await enter(undefined, {}, 'bento');
  await press('Casa em Águas Claras');
  await see('Obra concluída');
  expect(screen.queryByText('Simular outro financiamento')).toBeNull();
  await press('Contrato de financiamento');
  await press('Parcelas e boletos');
  await press('Parcelas vencidas');
  await waitFor(() => expect(routes().map(({ name }) => name)).toContain('GeneratedSlip'));
  // The area's first screen is still at the bottom of the stack, so the slip was reached without
  // leaving the bundle.
  expect(routes()[0].name).toBe('RealEstateCredit');
});

test('a simulation asks for missing data, and choosing an option several times only creates one simulation', async () => {
  const marina = await enter();
  await press('Simular financiamento');
  // Typed digits are cents: this is R$ 500.000,00, and the next amount is R$ 450.000,00.
  await type('Valor do imóvel', '50000000');
  await type('Quanto você quer financiar', '45000000');
  await press('Continuar');
  await press('Ver opções');
  await see('O campo UF é obrigatório');
  // The city can't be chosen before the state, so only the state is reported as missing at first.
  expect(screen.queryByText('O campo Cidade é obrigatório')).toBeNull();
  await press('UF');
  await press('Minas Gerais');
  // The city field stays disabled for a while after the state is chosen, and a press before that
  // would do nothing.
  await waitFor(async () => expect((await field(/^Cidade/)).getAttribute('aria-disabled')).not.toBe('true'));
  await press('Ver opções');
  await see('O campo Cidade é obrigatório');
  await press('Cidade');
  await press('Jacutinga');
  await press('Ver opções');
  // The bank lends at most 80% of the value, here R$ 400.000,00, so R$ 450.000,00 is refused and
  // the R$ 350.000,00 typed below is accepted.
  await see(/financiamos até/);
  await press('Mudar valores');
  await type('Quanto você quer financiar', '35000000');
  await press('Continuar');
  await see(/Jacutinga/);
  await press('Ver opções');
  await see('Jacutinga, MG');
  await press('360 meses');

  gateway.at(hireSelectedSujestion, down);
  await press('Avançar');
  await press(/^ok$/i);
  expect(routes().at(-1)?.name).toBe('HiringSuggestionDetail');
  gateway.at(hireSelectedSujestion);
  await press('Avançar');
  await see('Preencher proposta');
  // Goes back to the same option to choose it a second time after it has already succeeded.
  KovNavigation.navigation?.goBack();
  await press('Avançar');
  await waitFor(() => expect(gateway.sent(hireSelectedSujestion)).toBe(3));
  // Three requests were sent: one failed, one created the simulation and one repeated it. New
  // simulations go to the front, so the list is the new one followed by the sample that Marina
  // starts with.
  expect(simulationsOf(marina).map(({ terms }) => terms.amount)).toEqual([35_000_000, 24_000_000]);
  // The bank gets the option back as it suggested it.
  expect(gateway.lastTo(hireSelectedSujestion)).toMatchObject({ codigoSugestao: '1', quantidadeParcelas: 360 });
});

test('a location that is already known is selected, and can be changed', async () => {
  await enter('SimulationLocation', { userData: { UF: 'MG', cityCode: 3134905 } });
  await see('Jacutinga');
  await press('Ver opções');
  await see('Conte mais sobre o imóvel');
  // Only the code was passed in; the name of the city must have been looked up and handed to the
  // next screen.
  expect(routes().at(-1)?.params).toMatchObject({ userData: { UF: 'MG', city: 'Jacutinga' } });
});

test('the amounts can be changed before the bank examines them, and belong to the proposal', async () => {
  await enter('HiringCreditAnalysis', { proposalNumber: '6912' });
  // This is the value of the home in the sample simulation, 32.000.000 cents.
  await see('R$ 320.000,00');
  await press('Editar dados');
  await type('Quanto você quer financiar', '10000000');
  gateway.at(getSimulationValues, answering(422, { error: 'Prazo acima do permitido' }));
  await press('Recalcular');
  await see('Prazo acima do permitido');
  await press(/^ok$/i);
  gateway.at(getSimulationValues);
  await press('Recalcular');
  await see('R$ 100.000,00');
  await see('Confirmar');
  // New amounts have to be confirmed before they can be edited again.
  expect(screen.queryByText('Editar dados')).toBeNull();
});

test('a contract names the insurance and the other expenses as the simulation did, and FGTS that has paid a part is announced', async () => {
  const { bank } = sandbox;
  await sandbox.logIn('bento');
  // Insurance is 1% of 35.000.000 cents, which is R$ 3.500,00. The expenses are 310.000 + 140.000
  // cents, or R$ 4.500,00, and together with the loan they make R$ 358.000,00.
  const figures = figuresOf(termsFor(35_000_000, 360, '1'), bank.clock.now());
  expect(financedFigures(figures).map(({ label, value }) => [label, value])).toEqual([
    ['Valor solicitado', 'R$ 350.000,00'],
    ['Seguro', 'R$ 3.500,00'],
    ['Outras despesas', 'R$ 4.500,00'],
    ['Total financiado', 'R$ 358.000,00'],
  ]);
  const [{ contract: numeroOperacao }] = financingsOf(bank.customers.bento);
  const [{ account }] = fundAccountsOf(bank.customers.bento);
  const request = {
    civilState: '',
    propertyRegime: '',
    haveStableUnion: false,
    numeroOperacao,
    finalidade: purposes.AMORTIZE,
    listaSaqueConta: [{ numeroConta: account.code, valorConta: '5000' }],
  };
  const asked = request as unknown as Parameters<typeof includeNewAmortizationFGTS>[0];
  // The answer to the first operation is spread over the request, so its fields win where both
  // have the same name.
  await requestProposal({ ...asked, ...(await includeNewAmortizationFGTS(asked)) }, '11223344');
  // The account value '5000' is in reais, not cents. The pattern stops after the first digits of
  // the new instalment, so its exact amount isn't fixed here.
  expect(noted(bank).at(-1)?.mensagem).toMatch(/^R\$ 5\.000,00 foram para o financiamento\. As parcelas agora são de R\$ 1\.3/);
});
