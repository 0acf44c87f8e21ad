/*
 * Runs the insurance steps on real screens against a sandbox bank, from the guarantor check to the
 * concluded proposal. proceed logs a farmer in and opens the first step; the tests then press
 * through the pages. The gateway stands before the bank and replaces the answers of single
 * operations, which produces refusals, lost answers and offers that leave fields out. Many tests
 * compare the switch on the screen with the insurances in the sandbox, since the two can differ
 * after a failure.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import '@/bundles/qel-agronegocio-qelapp';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { KovNavigation } from '@/core/navigation';
import { renewAnswers } from '@/core/query';
import { prepareStage, press, pressLabel, routes, screenNow, see, type } from '@/journeys/flow/testing';
import { journeyScreens } from '@/journeys/screens';
import { answering, type Gateway, lostAfter, rewritten, standBefore, without } from '@/journeys/testing';
import { type Customer, startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { requestListGuarantors } from '../guarantors/operations';
import { requestCheckGuarantorNeeded, requestConcludeProposal } from '../operations';
import { ruralFlow } from '../proposal/flow';
import { proceedToGuarantorOrInsuranceScene } from '../proposal/proceedToGuarantorOrInsuranceScene';
import { findProposal } from '../register/sandbox';
import { enterRural } from '../testing';
import { coveragesOf } from './coverages';
import {
  type Insurance,
  requestDeleteInsurancePledgeOrLife,
  requestIncludeInsurancePledgeOrLife,
  requestItemsInsuranceAgricultural,
  requestItemsInsuranceLife,
  requestItemsInsurancePledge,
} from './operations';

defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
prepareStage(new Date(2027, 0, 10, 12));

const NUMBER = 60_104;
let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
// Each test gets a new bank and a new gateway, so neither insurances nor replaced answers carry
// over. The sandbox comes first because the gateway needs its bank.
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});

/**
 * Reads the bank's own record anew at each call, independently of what the draft or the screen
 * says.
 */
const insuranceNames = (farmer: Customer) =>
  (findProposal(sandbox.bank, farmer, NUMBER).insurances ?? []).map(({ name }) => name);

/** Does what the steps before the insurance do. */
async function proceed() {
  // Has to come first, because the navigation read below is asserted to exist.
  const farmer = await enterRural(() => sandbox.logIn('sebastiao'));
  // `keep` returns the key under which the draft is stored. The same key goes into the route
  // parameters, so the pages and this function share one draft.
  const flow = ruralFlow.keep({ numeroProposta: NUMBER, isPecuario: false, asksSoil: false, backToHome: true });
  const navigation = KovNavigation.navigation as NonNullable<typeof KovNavigation.navigation>;
  const draft = ruralFlow.drafts.getState()[flow];
  const { goTo } = ruralFlow.controls(flow, { navigation, route: { name: 'ScheduleScene', params: { flow } } });
  // Not awaited, so callers have to wait for the first page themselves. Answers that this step
  // should meet must be set at the gateway before proceed is called.
  if (draft) void proceedToGuarantorOrInsuranceScene({ draft, goTo });
  return farmer;
}

test('an empty entry in the coverage is skipped', () => {
  const coverage = (codigoCobertura: number, valorImportanciaSegurado: number) => ({
    ...{ codigoCobertura, valorImportanciaSegurado, textoDescricaoCoberturaSeguro: `Cobertura ${codigoCobertura}` },
  });
  // Three entries go in and two come out in the same order, because the middle one has code 0. The
  // cast is enough, as coveragesOf reads nothing but the list.
  const insurance = { listaCoberturaSeguro: [coverage(3, 1500.5), coverage(0, 0), coverage(7, 20)] } as Insurance;
  expect(coveragesOf(insurance)).toEqual([
    { label: 'Cobertura 3', value: 'R$ 1.500,50' },
    { label: 'Cobertura 7', value: 'R$ 20,00' },
  ]);
});

test.each(['S', '', undefined])('the guarantee "%s" opens the guarantors, who come before the insurance', async (answer) => {
  gateway.at(requestCheckGuarantorNeeded, answering(200, { response: { indicadorNecessidadeGarantiaPessoal: answer } }));
  gateway.at(requestListGuarantors, answering(404, { error: 'Nenhum avalista encontrado' }));
  await proceed();
  await see('Quem garante o financiamento?');
  await see('Nenhum avalista encontrado');
  // The guarantors must open for each of the three answers, but the longer path of adding and
  // removing one runs only for "S".
  if (answer !== 'S') return;
  await type('Informe o CPF', '123.456.789-09');
  await press('CONSULTAR');
  // Without a second argument the operation gets the sandbox's own answer again.
  gateway.at(requestListGuarantors);
  await press('INCLUIR AVALISTA');
  await see('CONTINUAR');
  // The removal succeeds but the list can't be read afterwards. CONTINUAR must disappear until the
  // list loads, and then a guarantor has to be added again.
  gateway.at(requestListGuarantors, answering(503));
  await pressLabel(/^Retirar /);
  await press('Retirar');
  await waitFor(() => expect(screen.queryByText('CONTINUAR')).toBeNull());
  gateway.at(requestListGuarantors);
  await press('Tentar de novo');
  await type('Informe o CPF', '123.456.789-09');
  await press('CONSULTAR');
  await press('INCLUIR AVALISTA');
  await press('CONTINUAR');
  await see('Kov Seguro Penhor Rural');
});

test('an insurance is added and removed, and stays if removing it fails', async () => {
  const farmer = await proceed();
  await see(/Os seguros são opcionais/);
  const turn = async () => fireEvent.click(await screen.findByRole('switch'));
  const names = () => insuranceNames(farmer);
  await turn();
  // choosePayment opens this choice only if there are two or more methods, so the test relies on
  // the sandbox offering several.
  await press('Junto com o financiamento');
  await waitFor(() => expect(names()).toEqual(['Kov Seguro Penhor Rural']));

  gateway.at(requestDeleteInsurancePledgeOrLife, answering(422, { error: 'Agora não deu' }));
  // The bank has the insurance before the switch shows it, because turn asks for the offers again
  // after the change. Clicking too early would start from the old state.
  await waitFor(() => expect(screen.getByRole<HTMLInputElement>('switch').checked).toBe(true));
  await turn();
  await press(/^ok$/i);
  // The bank refused, so `held` in turn is still the earlier inclusion.
  expect(screen.getByRole<HTMLInputElement>('switch').checked).toBe(true);

  gateway.at(requestDeleteInsurancePledgeOrLife);
  await turn();
  await waitFor(() => expect(names()).toEqual([]));

  // The assistant only explains this once.
  await press('CONTINUAR');
  await see('Proteger sua lavoura?');
  // The first step has set knowsInsurances in the draft, so the agricultural step must not add a
  // second match.
  expect(screen.getAllByText(/Os seguros são opcionais/)).toHaveLength(1);
});

test("an insurance that was added stays on when the customer comes back, even if the bank's offers don't repeat it", async () => {
  const items = [requestItemsInsurancePledge, requestItemsInsuranceAgricultural, requestItemsInsuranceLife];
  // Without these fields the query after the change finds nothing, and turn marks the insurance as
  // isUntold. From then on only the draft knows of it.
  for (const operation of items) gateway.at(operation, without('responseInclude', 'cotacao'));
  const farmer = await proceed();
  const isOn = () => screen.getByRole<HTMLInputElement>('switch').checked;
  for (const title of ['Proteger sua lavoura?', 'Proteger sua família?']) {
    await press('CONTINUAR');
    await see(title);
    fireEvent.click(await screen.findByRole('switch'));
    await press('Junto com o financiamento');
    await waitFor(() => expect(isOn()).toBe(true));
    // Going back and continuing loads the offer again. keeping and keepingQuotes must then carry
    // the inclusion over from the draft, or the switch would be off.
    KovNavigation.navigation?.goBack();
    await waitFor(() => expect(screen.queryByText(title)).toBeNull());
    await press('CONTINUAR');
    await see(title);
    expect(isOn()).toBe(true);
  }
  await press('CONTINUAR');
  await see('Seguros incluídos');
  await see('Seguro agrícola');
  KovNavigation.navigation?.goBack();
  await see('Proteger sua família?');
  fireEvent.click(screen.getByRole('switch'));
  // The offers still tell nothing, so the removal has to use the record from the draft. The other
  // insurance must stay.
  await waitFor(() => expect(insuranceNames(farmer)).toEqual(['Seguro agrícola']));
});

test("an insurance is shown with the bank's state even if the response was lost", async () => {
  const farmer = await proceed();
  // The bank carries out the change, but the phone gets a 504 instead of the result.
  const losing: Gateway = async (pass) => {
    await pass();
    return answering(504)(pass);
  };
  gateway.at(requestIncludeInsurancePledgeOrLife, losing);
  gateway.at(requestDeleteInsurancePledgeOrLife, losing);
  const isOn = () => screen.getByRole<HTMLInputElement>('switch').checked;
  fireEvent.click(await screen.findByRole('switch'));
  await press('Junto com o financiamento');
  await press(/^ok$/i);
  // The message comes first, since turn throws the failure again, but by then it has asked the
  // bank and found the inclusion.
  await waitFor(() => expect(isOn()).toBe(true));
  expect(insuranceNames(farmer)).toEqual(['Kov Seguro Penhor Rural']);

  fireEvent.click(screen.getByRole('switch'));
  await press(/^ok$/i);
  // The bank told of the insurance before the removal, so its absence now proves that the removal
  // worked.
  await waitFor(() => expect(isOn()).toBe(false));
  expect(insuranceNames(farmer)).toEqual([]);
});

test("an insurance that may not have been removed stays on if the bank's offers don't tell what is included", async () => {
  gateway.at(requestItemsInsurancePledge, without('responseInclude'));
  const farmer = await proceed();
  const isOn = () => screen.getByRole<HTMLInputElement>('switch').checked;
  fireEvent.click(await screen.findByRole('switch'));
  await press('Junto com o financiamento');
  await waitFor(() => expect(isOn()).toBe(true));
  // Unlike a lost answer, this request never reaches the bank, so the insurance is still there.
  // The phone can't tell the two cases apart.
  gateway.at(requestDeleteInsurancePledgeOrLife, answering(504));
  fireEvent.click(screen.getByRole('switch'));
  await press(/^ok$/i);
  // An offer without the inclusion proves nothing here, so turn keeps the earlier state.
  expect([isOn(), insuranceNames(farmer)]).toEqual([true, ['Kov Seguro Penhor Rural']]);
});

// An empty record leads to the page's own note, a refusal to the bank's text, which arrives as
// whyNoPledge.
test.each([
  ['Não há seguro para os bens deste financiamento.', answering(200, { response: {} })],
  ['Consulta de seguros indisponível', answering(422, { error: 'Consulta de seguros indisponível' })],
])('if the bank offers no insurance for the goods, the customer reads why and continues: %s', async (reason, none) => {
  gateway.at(requestItemsInsurancePledge, none);
  await proceed();
  await see(reason);
  expect(screen.queryByRole('switch')).toBeNull();
  await press('CONTINUAR');
  await see('Proteger sua lavoura?');
});

test("what can't be insured is skipped, and the finished proposal asks for its documents", async () => {
  const farmer = await proceed();
  const not = answering(200, { response: { indicadorEmpreendimentoSeguravel: 'N' } });
  gateway.at(requestItemsInsuranceAgricultural, not);
  // The crop is refused with "N", so the same press goes on to the life insurance. That answer has
  // no content and fails, and the customer must stay on the first step.
  gateway.at(requestItemsInsuranceLife, answering(200));
  await press('CONTINUAR');
  await see(/Algo deu errado/);
  expect(screenNow()).toBe('InsuranceInitScene');
  await press(/^ok$/i);
  gateway.at(requestItemsInsuranceLife, not);
  await press('CONTINUAR');
  await see('Você não incluiu seguros nesta proposta.');
  await see('Fazenda Boa Esperança'); // they can't change it any more, so they see what they have entered
  // Skipped means never opened: the step must not be in the navigation either, where going back
  // would reach it.
  expect(routes().map(({ name }) => name)).not.toContain('InsuranceAgriculturalScene');

  // The bank has nothing to tell but that it's done.
  gateway.at(
    requestConcludeProposal,
    rewritten((name, value) => (name === '' ? { info: value, response: null } : value)),
  );
  await press('CONCLUIR PROPOSTA');
  await see('Escritura ou arrendamento do imóvel');
  expect(findProposal(sandbox.bank, farmer, NUMBER).state).toBe(2);
  // The insurance steps are gone, so going back from the documents leads to the list.
  expect(routes().map(({ name }) => name)).toEqual(['ProposalListScene', 'ProposalDocumentsScene']);
});

test('the last page tells the insurance that the bank has, whatever was changed on another phone', async () => {
  const farmer = await proceed();
  fireEvent.click(await screen.findByRole('switch'));
  await press('Junto com o financiamento');
  await waitFor(() => expect(insuranceNames(farmer)).toEqual(['Kov Seguro Penhor Rural']));
  await press('CONTINUAR');
  await see('Proteger sua lavoura?');
  await press('CONTINUAR');
  await see('Proteger sua família?');
  const proposal = findProposal(sandbox.bank, farmer, NUMBER);
  const included = proposal.insurances;
  // Changes the bank behind the phone's back: the draft still has the inclusion. As the bank had
  // confirmed it, isUntold is false, and keeping trusts the new offer instead of the draft.
  proposal.insurances = [];
  await press('CONTINUAR');
  await see('Você não incluiu seguros nesta proposta.');
  proposal.insurances = included;
  // Makes the open page load its entries again, without leaving it.
  await renewAnswers();
  await see('Kov Seguro Penhor Rural');
  // A refused query must not look like "no insurance": lacksPledge replaces the note with a
  // message that the pledge insurance couldn't be read.
  gateway.at(requestItemsInsurancePledge, answering(422, { error: 'Consulta indisponível' }));
  await renewAnswers();
  await see('Não foi possível consultar o seguro dos bens em garantia agora.');
});

test("a proposal whose conclusion wasn't answered is looked up", async () => {
  await proceed();
  for (const title of ['Proteger sua lavoura?', 'Proteger sua família?', 'Tudo pronto para concluir']) {
    await press('CONTINUAR');
    await see(title);
  }
  // The page can move on only if lookUp finds the proposal awaiting its documents, as the sending
  // itself brings no answer.
  gateway.at(requestConcludeProposal, lostAfter);
  await press('CONCLUIR PROPOSTA');
  await see('Escritura ou arrendamento do imóvel');
});
