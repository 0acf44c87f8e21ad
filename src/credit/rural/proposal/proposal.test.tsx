/*
 * Drives the rural credit journey through its rendered screens, with a sandbox bank behind a
 * gateway that can fake single answers. Some tests ask for new credit from the start; others put a
 * draft into `ruralFlow` and open one step directly, mostly for the sample proposal 60104. They
 * then compare what the screen shows with what the sandbox has kept or what the gateway has sent.
 * The sandbox and gateway are replaced before each test, so changes to a proposal or to an answer
 * don't reach the next one.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import '@/bundles/qel-agronegocio-qelapp';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { SESSION_ERROR_MESSAGE } from '@/core/errors';
import { KovNavigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { field, prepareStage, press, pressLabel, screenNow, see, type } from '@/journeys/flow/testing';
import { journeyScreens } from '@/journeys/screens';
import { answering, standBefore, without } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { requestBudget } from '../budget/operations';
import { requestIncludeCharges, requestIncludeRiskCalculation } from '../due/operations';
import { requestConsultBankableVenture, requestSaveProposal } from '../funding/operations';
import { requestListFarmhouses } from '../land/operations';
import { requestEditSoilAndSeed, requestPlantingCalendar } from '../planting/operations';
import type { Proposal } from '../records';
import { findProposal, ruralCreditOf } from '../register/sandbox';
import { enterRural } from '../testing';
import { ruralFlow } from './flow';

defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
// Months count from 0, so this is noon on 10 January 2027. The expected planting dates depend on
// it.
prepareStage(new Date(2027, 0, 10, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});
const enter = () => enterRural(() => sandbox.logIn('sebastiao'));
const down = answering(503, { error: 'Serviço indisponível' });

/**
 * Picks an option from a list that opens as a dialog. If a label or dialog occurs more than once,
 * the last one counts.
 */
async function choose(label: string, option: string | RegExp) {
  // Lists that depend on another choice load a moment later.
  await waitFor(() => expect(screen.getAllByText(label).at(-1)?.closest('button')?.disabled).toBe(false));
  await press(label);
  const sheet = (await screen.findAllByRole('dialog')).at(-1) as HTMLElement;
  fireEvent.click(await within(sheet).findByText(option));
}

/**
 * Waits until the property is ticked, because the next step may only be tried once the amount has
 * been accepted.
 */
async function confirmAmount() {
  await press('Confirmar');
  await waitFor(() => expect(screen.getByLabelText('Fazenda Boa Esperança').getAttribute('aria-checked')).toBe('true'));
}

/**
 * Goes from the proposal list to the end of the yield step. Crop sizes are typed in hundredths, so
 * "4000" means 40,00 ha, but animals are whole: "30" means 30. `expected` is the yield to choose.
 */
async function ask(item: string, size: string, expected: string | RegExp) {
  await press('Pedir novo custeio');
  if (item.startsWith('Bovinos')) await press('Pecuária');
  await choose(item.startsWith('Bovinos') ? 'Rebanho' : 'Cultura', item);
  await type(/^(Área a plantar|Quantos animais)/, size);
  await press('Continuar');
  await press(expected);
  await press('Continuar');
}

test('for a crop with risk zoning, the soil comes before the budget', async () => {
  const farmer = await enter();
  await ask('Soja', '4000', '58,00 sc/ha');
  await choose('Tipo de solo', /argiloso/);
  await choose('Ciclo da cultivar', 'Médio');
  await choose('Clima', 'Sequeiro');
  await choose('Período de plantio', /outubro/i);
  await press('Continuar');

  // October was chosen and it's January 2027, so planting starts that year; the soya harvest ends
  // in April of the next.
  await see('01/10/2027 a 30/04/2028');
  const codes = { codigoTipoSolo: 3, codigoCicloCultivoKovara: 2, codigoClima: 1, codigoPeriodoPlantio: 10 };
  expect(gateway.lastTo(requestEditSoilAndSeed)).toMatchObject(codes);
  await press('Continuar');

  await press('Fazenda Boa Esperança');
  // This is 120,01 ha, one hundredth more than the property has.
  await type('Quantidade', '12001');
  await press('Confirmar');
  await see(/o máximo deve ser 120,00 ha/);
  await type('Quantidade', '4000');
  await confirmAmount();
  expect(screen.getAllByText('40,00 ha').length).toBeGreaterThan(1);
  await press('CONTINUAR');

  await see('Quanto vai custar o seu empreendimento?');
  // The phases of soya add up to 381.540 cents per hectare, and 40 hectares make 15.261.600 cents.
  await see('R$ 152.616,00');
  // There is nothing to restore until the customer changes an amount.
  expect(screen.queryByText('Restaurar Orçamento')).toBeNull();
  // Each phase has a field with this label. The first belongs to sowing, where goods cost R$
  // 1.480,00 per hectare.
  const [goods] = await screen.findAllByLabelText('Insumos (R$/Ha)');
  fireEvent.change(goods, { target: { value: '150000' } });
  // Goods now cost R$ 1.500,00, which is R$ 20,00 more per hectare and R$ 800,00 more for 40
  // hectares.
  await see('R$ 153.416,00');
  await press('CONTINUAR');
  await see('Quem dá assistência técnica?');
  await pressLabel('Voltar');
  // The amounts on the screen are those that will be saved, whether or not the bank's have arrived.
  gateway.at(requestBudget, down);
  await press('Restaurar Orçamento');
  await see(/^Serviço indisponível/);
  await press(/^ok$/i);
  await see('R$ 153.416,00');
  // Without a second argument, the faked answer is dropped and the sandbox replies again.
  gateway.at(requestBudget);
  await press('Restaurar Orçamento');
  await see('R$ 152.616,00');
  await press('CONTINUAR');
  const draft = () => Object.values(ruralFlow.drafts.getState()).at(-1);
  await waitFor(() => expect(draft()?.defaultEstimate).toBe(true));
  // A restored budget isn't kept as the customer's own: `budget` stays undefined, and the sandbox
  // works out the cost from the item.
  expect(findProposal(sandbox.bank, farmer, draft()?.numeroProposta ?? 0)).toMatchObject({ size: 40, budget: undefined });
});

test('if the session expires before the zoning is loaded, farmers have to log in again, and are not asked to try again', async () => {
  await enter();
  gateway.at(requestConsultBankableVenture, answering(401));
  await ask('Café arábica', '1000', '34,00 sc/ha');
  await see(SESSION_ERROR_MESSAGE);
});

test("trying again after a failure doesn't save a second proposal, and if the zoning can't be loaded it can be requested again", async () => {
  const farmer = await enter();
  const { currentClient: client, account } = KovUser;
  // The phone also knows another account of his.
  if (client && account) client.accounts = [{ ...account, accountPF: { ...account.accountPF, number: 90_002 } }, account];
  // Counted before asking, so that the end of the test can prove that exactly one proposal was
  // added.
  const { length } = ruralCreditOf(sandbox.bank, farmer).proposals;
  // Both requests fail, so that each failure can be lifted separately and the customer has to
  // retry twice.
  gateway.at(requestConsultBankableVenture, down);
  gateway.at(requestPlantingCalendar, down);
  await ask('Café arábica', '1000', '34,00 sc/ha');
  await see('Não conseguimos consultar o zoneamento agrícola');
  // Only the first request works again, so the retry gets as far as the planting calendar and
  // fails there.
  gateway.at(requestConsultBankableVenture);
  await press('Tentar de novo');
  await see(/Serviço indisponível/);
  await press(/^ok$/i);
  gateway.at(requestPlantingCalendar);
  await press('Continuar');
  await waitFor(() => expect(screenNow()).toBe('CalendarScene'));
  // Nor does coming back to this step.
  await pressLabel('Voltar');
  await press('Continuar');
  await waitFor(() => expect(screenNow()).toBe('CalendarScene'));
  // With another yield it's another proposal, so farmers are asked.
  await pressLabel('Voltar');
  await press('28,00 sc/ha');
  await press('Continuar');
  await press('Agora não');
  expect(screenNow()).toBe('ProductivityScene');
  // Counts the whole test, including the retries, the return to this step and the declined new
  // proposal.
  expect(gateway.sent(requestSaveProposal)).toBe(1);
  // The other account, 90002, was put first in the list, so taking the first one instead of the
  // current one would show here.
  expect(gateway.lastTo(requestSaveProposal).numeroConta).toBe(72_405);
  expect(ruralCreditOf(sandbox.bank, farmer).proposals).toHaveLength(length + 1);
});

test('livestock has no planting calendar, and leaving a new proposal requires a confirmation', async () => {
  await enter();
  // The list knows the new proposal's number.
  gateway.at(requestSaveProposal, without('numeroProposta'));
  await ask('Bovinos de leite', '30', /^19,00/);
  await see('Onde está o rebanho?');
  await press('Fazenda Boa Esperança');
  await confirmAmount();
  await pressLabel('Voltar');
  await see('Caso volte, será gerada uma nova proposta.');
  await press('Ficar aqui');
  await press('CONTINUAR');
  await see('Alimentação');
  // No calendar step came in between, and livestock gets the budget with one total per phase.
  expect(screenNow()).toBe('EstimatePecuarioScene');
  // Feed, health and handling cost 345.500 cents per animal, which makes 10.365.000 cents for 30.
  expect(((await field('TOTAL')) as HTMLInputElement).value).toMatch(/103\.650,00/);
});

test('a smaller area can be raised again, also when the proposal is continued later', async () => {
  const farmer = await enter();
  const proposal = findProposal(sandbox.bank, farmer, 60_104);
  const area = async () => ((await field('Área a financiar')) as HTMLInputElement).value;
  // Reads the size anew at each call, as the list would: 40 hectares the first time, 10 the
  // second.
  const open = () => {
    const saved = { numeroProposta: 60_104, quantidadeAreaUnidade: proposal.size } as Proposal;
    const draft = { numeroProposta: 60_104, proposal: saved, isPecuario: false, asksSoil: false, backToHome: true };
    KovNavigation.navigation?.navigate('LocationScene', { flow: ruralFlow.keep(draft) });
  };
  open();
  await type('Área a financiar', '1000');
  await press('CONTINUAR');
  await see('Quanto vai custar o seu empreendimento?');
  expect(proposal.size).toBe(10);
  // Unlike a new proposal, a continued one can be left from its first step without a confirmation.
  await pressLabel('Voltar');
  await waitFor(() => expect(screenNow()).toBe('LocationScene'));
  await pressLabel('Voltar');
  await waitFor(() => expect(screenNow()).toBe('ProposalListScene'));

  open();
  expect(await area()).toMatch(/^10,00/);
  // The limit is the 40 hectares asked for at first, not the 10 saved since. 40,01 is just too
  // much, and 40,00 is accepted below.
  await type('Área a financiar', '4001');
  await press('CONTINUAR');
  await see(/o máximo deve ser 40 HA/);
  await type('Área a financiar', '4000');
  await press('CONTINUAR');
  await waitFor(() => expect(proposal.size).toBe(40));
});

test("whoever has no mapped plots doesn't have to fill in the rest for nothing: the proposal stays in the list until there are some", async () => {
  await enter();
  const flow = ruralFlow.keep({ numeroProposta: 60_104, isPecuario: false, asksSoil: false, backToHome: true });
  KovNavigation.navigation?.navigate('LocationScene', { flow });
  // A failed request says nothing about the plots, so the customer may go on. Only an answer that
  // requires plots and lists none stops the journey.
  gateway.at(requestListFarmhouses, down);
  await press('CONTINUAR');
  await see('Quanto vai custar o seu empreendimento?');
  await pressLabel('Voltar');
  gateway.at(requestListFarmhouses, answering(200, { response: { indicadorNecessidadeGleba: 'S', listaGleba: [] } }));
  await press('CONTINUAR');
  await see(/^Você não possui gleba cadastrada/);
  await press(/^continuar depois$/i);
  await waitFor(() => expect(screenNow()).toBe('ProposalListScene'));
});

test('in the pilot a crop also has the short budget', async () => {
  // Added before logging in, so the session starts with the pilot.
  sandbox.bank.customers.sebastiao.pilots.push('CAMPOS_ZONEAMENTO');
  await enter();
  const flow = ruralFlow.keep({ numeroProposta: 60_104, isPecuario: false, asksSoil: false, backToHome: true });
  KovNavigation.navigation?.navigate('LocationScene', { flow });
  // The land chosen earlier is still selected.
  await see('Área Disponível');
  await press('CONTINUAR');
  await see('Quanto vai custar o seu empreendimento?');
  // Both budget steps show the same question, so only the scene's name tells them apart.
  expect(screenNow()).toBe('EstimatePecuarioScene');
});

test("wheat requires an insurance that isn't available here, and its proposal stays in the list", async () => {
  const farmer = await enter();
  const proposal = findProposal(sandbox.bank, farmer, 60_104);
  // Copies the item instead of changing it, because the sandbox's `items` are shared by all tests
  // in this file.
  Object.assign(proposal, { item: { ...proposal.item, needsProagro: true } });
  const flow = ruralFlow.keep({ numeroProposta: 60_104, isPecuario: false, asksSoil: false, backToHome: true });
  KovNavigation.navigation?.navigate('EstimateScene', { flow });
  await press('CONTINUAR');
  await see(/precisa de um seguro PROAGRO/);
  await press('Ver minhas propostas');
  await see('Proposta 60104');
});

test('the payment date is saved with risk and charges, and all of them again after a failure; then come the plots', async () => {
  const farmer = await enter();
  const proposal = findProposal(sandbox.bank, farmer, 60_104);
  const flow = ruralFlow.keep({ numeroProposta: 60_104, isPecuario: false, asksSoil: false, backToHome: true });
  KovNavigation.navigation?.navigate('ScheduleScene', { flow });
  await see(/Verifique no resumo da proposta/);
  await choose('Data de pagamento', '29');
  await press(/^confirmar$/i);
  await press('CONTINUAR');
  await see('O dia selecionado deve estar entre 01 e 28.');
  // Day 29 was refused before anything reached the bank.
  expect(proposal.due).toBeUndefined();
  await press(/^ok$/i);
  await choose('Data de pagamento', '28');
  await press(/^confirmar$/i);

  // An empty answer counts as a failure. By then the risk has already been sent once.
  gateway.at(requestIncludeCharges, answering(200, {}));
  await press('CONTINUAR');
  await press(/^ok$/i);
  gateway.at(requestIncludeCharges);
  await press('CONTINUAR');
  await see('Talhão da Serra: 64,50 Ha');
  // The second attempt starts from the beginning instead of resuming at the charges.
  expect(gateway.sent(requestIncludeRiskCalculation)).toBe(2);
  expect(proposal.due?.getDate()).toBe(28);

  await press('CONTINUAR');
  await see('Selecione ao menos uma gleba.');
  await press(/^ok$/i);
  await press('Talhão da Serra: 64,50 Ha');
  await see('64,50 ha');
  await press('CONTINUAR');
  // 1 is the code of the chosen plot.
  await waitFor(() => expect(proposal.plots).toEqual([1]));
});

test("nobody reads that there are no plots if they can't be listed, and livestock needs none", async () => {
  await enter();
  // An error must appear as itself, not as the message about missing plots.
  gateway.at(requestListFarmhouses, answering(422, { error: 'Consulta de glebas indisponível' }));
  const flow = ruralFlow.keep({ numeroProposta: 60_104, isPecuario: true, asksSoil: false, backToHome: true });
  KovNavigation.navigation?.navigate('ScheduleScene', { flow });
  await press('CONTINUAR');
  await see('Consulta de glebas indisponível');
  await press(/^ok$/i);
  gateway.at(requestListFarmhouses, answering(200, { response: { indicadorNecessidadeGleba: 'N' } }));
  await press('CONTINUAR');
  // Which of the two follows depends on whether the bank wants a guarantor, and that doesn't
  // matter here.
  await waitFor(() => expect(screenNow()).toMatch(/^(Guarantors|Insurance)/));
});
