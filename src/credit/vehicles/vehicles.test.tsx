/*
 * Exercises vehicle financing against a sandbox bank, partly by calling the operations directly
 * and partly by pressing through the screens. Tests that need a customer call enter first, and
 * propose then posts a proposal and moves the bank's clock, because the bank decides as days pass.
 * gateway.at replaces the answer of one operation, and the same call without an answer lifts the
 * replacement, which is how a test lets a retry succeed. gateway.sent counts requests, to prove
 * that something was sent once, again or not at all.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { KovLinking } from '@/core/files';
import { KovNavigation, pressBack, routeTo } from '@/core/navigation';
import { Money, OWN_BANK } from '@/core/text';
import { field, press, pressLabel, routes, see, seeScreen, type } from '@/journeys/flow/testing';
import { answering, gateway, sandbox, silent, withoutContent } from '@/journeys/testing';
import { MANAGER, VEHICLE_MAKERS } from '@/sandbox';
import { KovDocumentSelector } from '@/ui-kit/document/KovDocumentSelector';
import { getPaymentQuestionsV2 } from '../authorisation/operations';
import { postListCreditOperations } from '../contracts/operations';
import { trackingOf } from '../shared/events';
import { enterCredit, preparePersonalCredit } from '../testing';
import { ProposalStatus as Status } from './constants';
import { loadInformationCET, loadProposal, numbered } from './follow-up/proposal';
import { findManager, findManagerAsBefore, USAR_SERVICOS_QOR_HOME } from './help/operations';
import * as pve from './operations';
import { canContinue, namesOf, sendDocuments, setVehicleDocument, stepsOf, useDocuments } from './papers/documents';
import { vehicleFlow } from './proposal/flow';
import { choosing, pickers } from './proposal/pickers';

preparePersonalCredit();

const PASSWORD = '11223344';
const enter = (route = 'VehicleFinancing') => enterCredit('marina', route);
const file = (base64: string) => ({ base64, type: 'image', mimetype: 'image/png' });
const down = answering(503, { error: 'Serviço indisponível' });
const manager = { nome: MANAGER.name, telefone: MANAGER.phone };
/**
 * An account at another bank. The test that follows the money overrides everything but the bank's
 * name with the account of a sandbox customer, whose balance it can read.
 */
const shop = { agency: '318', account: '77120-4', document: '45723174000110', bankCode: 341, bankName: 'Outro' };

/** Proposes a used car from 2019. The credit is approved if at least one day passes. */
async function propose(days = 1) {
  const vehicle = { category: '1', yearManufacture: '2019', modelYear: '2019', manufacture: '1', model: '1', uf: '1' };
  // These amounts are in reais, while the sandbox keeps balances in cents: the 30_000 financed
  // here reach the seller as 3_000_000.
  const conditions = {
    isNewVehicle: false,
    vehicleValue: 50_000,
    financingValue: 30_000,
    firstDueDate: '09.02.2027',
    monthsJumps: [],
  };
  const debits = { usesOverdraft: false, paysOverdue: false };
  const proposal = await pve.postProposal(
    { ...conditions, vehicle, debits, simulationNumber: 1, installmentAmount: 24 },
    PASSWORD,
  );
  // The clock moves only after the proposal is posted. With 0 days it is still under analysis,
  // which the test of the status update relies on.
  sandbox.bank.clock.advance(days);
  const { proposalNumber } = proposal;
  // Each call of now loads the proposal again, so details taken from an earlier call are a
  // snapshot and don't follow the clock.
  return { proposalNumber, now: () => loadProposal(proposal) };
}

test('a changed choice only clears what depends on it', () => {
  const one = { id: '1', label: 'um' };
  const all = { category: one, yearManufacture: one, modelYear: one, manufacture: one, model: one, uf: one };
  // Returns the names of the choices that are still filled after the change; a cleared one is
  // falsy and drops out.
  const left = (...change: [keyof typeof all, typeof one]) =>
    Object.entries(choosing(all, ...change)).flatMap(([name, choice]) => (choice ? name : []));
  // Another year of manufacture clears the model year, the make and the model. Another category,
  // in the next line, clears only the make and the model and keeps both years.
  expect(left('yearManufacture', { id: '2', label: 'dois' })).toEqual(['category', 'yearManufacture', 'uf']);
  expect(left('category', { id: '2', label: 'dois' })).toEqual(['category', 'yearManufacture', 'modelYear', 'uf']);
  // A copy with the same id is a new object but not a new choice, so all six stay. Comparing by
  // reference would clear some of them.
  expect(left('category', { ...one })).toHaveLength(6);
});

test('if the bank finances no such model, the list is empty and has not failed', async () => {
  await enter();
  // An answer without content has to resolve to an empty list; a rejection would make the
  // expectation below fail.
  gateway.at(pve.getModel, withoutContent);
  const chosen = { category: '1', yearManufacture: '2019', modelYear: '2019', manufacture: '1', model: '', uf: '' };
  const [model] = pickers.filter(({ name }) => name === 'model');
  expect(await model.load({ ...chosen, isNewVehicle: false })).toEqual([]);
});

test('the history counts down and keeps existing ids', () => {
  const entry = { code: 1, date: '' };
  // Ids count down from the length minus one: the first of three entries gets 2 and the last 0.
  // The middle one keeps its 7, and the 1 of its position stays unused.
  expect(numbered([entry, { ...entry, id: 7 }, entry]).map(({ id }) => id)).toEqual([2, 7, 0]);
});

test("a status that we don't know isn't an approval, but the proposal can go on with what it lacks", async () => {
  await enter();
  const { now, proposalNumber } = await propose();
  const { details } = await now();
  const seller = { ...shop, name: 'Loja' };
  // What is lacking decides the next screen: without a seller it is the seller's, with a seller
  // and documentResend it is the documents', and with a seller and nothing to resend it is the
  // contract.
  for (const [statusProposal, documentResend, known, next] of [
    [97, undefined, {}, 'VehicleCreditSeller'],
    [98, 'CRV', { seller }, 'VehicleCreditSendDocuments'],
    [99, undefined, { seller }, 'VehicleCreditContract'],
  ] as const) {
    // The same unknown status goes into the route and into the bank's answer, so neither of them
    // can supply a known one.
    const unknown = { proposalNumber, statusProposal };
    gateway.at(pve.getDetailsProposal, answering(200, { ...known, details: { ...details, ...unknown, documentResend } }));
    // Resetting the routes starts each round on the proposal, not on top of the screen where the
    // round before ended.
    KovNavigation.reset(0, [routeTo('VehicleCreditProposal', { ...unknown, ...trackingOf() })], KovNavigation.navigation);
    await see('Situação não informada');
    await press('Continuar proposta');
    await seeScreen(next);
  }
});

test("if the bank has no questions about the debit of a vehicle's instalments, the proposal goes on with the usual ones", async () => {
  await enter();
  gateway.at(getPaymentQuestionsV2, answering(422, { error: 'Linha de crédito não encontrada' }));
  const one = { id: '1', label: 'um' };
  const year = { id: '2019', label: '2019' };
  const vehicle = { category: one, yearManufacture: year, modelYear: year, manufacture: one, model: one, uf: one };
  const amounts = { vehicleValue: Money.cents(50_000), financingValue: Money.cents(30_000), firstDue: '20/02/2027', skipped: [] };
  // Without vehicleChosen the flow opens on the values and asks for the vehicle after the
  // instalments. The vehicle is already complete here, so that step is passed with Continuar
  // alone.
  if (KovNavigation.navigation) vehicleFlow.begin({ isNewVehicle: false, vehicle, ...amounts }, KovNavigation.navigation);
  await press('Ver parcelas');
  await press('24 parcelas');
  await press('Continuar');
  await see('Qual é o veículo?');
  await press('Continuar');
  // This question can't come from the bank, which has just refused to send any, so it shows that
  // the fallback is in use.
  await see('Usar o cheque especial se faltar saldo');
  await press('Autorizar e continuar');
  await see('Resumo da proposta');
});

test('another vehicle has another price, and the same one registered elsewhere has not', async () => {
  await enter();
  const one = { id: '1', label: 'um' };
  const year = { id: '2019', label: '2019' };
  const vehicle = { category: one, yearManufacture: year, modelYear: year, manufacture: one, model: one, uf: one };
  const nothing = { vehicleValue: Money.cents(0), financingValue: Money.cents(0), firstDue: '', skipped: [] };
  // With vehicleChosen the vehicle step comes first and the values follow, so going back from the
  // values leads to the pickers.
  const start = { isNewVehicle: false, vehicleChosen: 'chosen', vehicle, ...nothing };
  if (KovNavigation.navigation) vehicleFlow.begin(start, KovNavigation.navigation);
  // Goes back from the values to the vehicle, changes one choice, continues and returns what the
  // value field then holds. It must start on the values step and ends there too, so calls can
  // follow one another.
  const typedAfter = async (list: string, option: string) => {
    KovNavigation.navigation?.goBack();
    await press(list);
    await press(option);
    await press('Continuar');
    return ((await field('Valor do veículo')) as HTMLInputElement).value;
  };
  await press('Continuar');
  // The field reads digits as cents: 5000000 becomes 50.000,00.
  await type('Valor do veículo', '5000000');
  // The state has to be changed first, since the change of model in the next line clears the value
  // that this one expects to find.
  expect(await typedAfter('Estado do emplacamento', 'AL')).toMatch(/50\.000,00/);
  // The pattern accepts an empty field as well as a zero amount; only a digit from 1 to 9 would
  // mean that the old price was kept.
  expect(await typedAfter('Modelo', Object.keys(VEHICLE_MAKERS[0].models)[1])).not.toMatch(/[1-9]/);
});

test('each file goes to the right side, only a failed one is sent again, and the proposal continues to its contract', async () => {
  const marina = await enter();
  const { proposalNumber, now } = await propose();
  const {
    accounts: [sellers],
    mainHolder: { document },
  } = sandbox.bank.customers.aurora;
  // The seller is another sandbox customer with an account at the own bank, so the payment can be
  // seen in the balance. The code is converted because the operation is given bankCode as a
  // number.
  const here = { bankCode: Number(OWN_BANK.code), agency: sellers.branch, account: sellers.number, document };
  await pve.postSeller({ proposalNumber, ...shop, ...here });
  expect((await now()).details).toMatchObject({ documentResend: 'NF_CRV' });
  await pve.postConfirmValidateInvoice({ numberProposal: proposalNumber, noteNumber: '35'.repeat(22) });

  const steps = stepsOf('NF_CRV');
  // The two steps yield three names: the first step holds the invoice, the second both sides of
  // the CRV.
  const [invoice, front, back] = steps.flatMap(namesOf);
  // Reads the store at each call, because an object taken earlier might not show later changes.
  // Before the first file there is no entry for the proposal, hence the empty object.
  const kept = () => useDocuments.getState()[proposalNumber] ?? {};
  setVehicleDocument(proposalNumber, invoice, file('AABB'));
  setVehicleDocument(proposalNumber, back, file('back'));
  // The first step has its invoice and may continue. The second has only the back so far, and one
  // side isn't enough.
  expect(steps.map((step) => canContinue(step, kept()))).toEqual([true, false]);
  setVehicleDocument(proposalNumber, front, file('front'));
  // The back is kept under verse, and the key of the front contains a hyphen and a space. Both
  // spellings must stay exactly like this.
  expect(kept()).toMatchObject({ invoice: { base64: 'AABB' }, front: { key: 'frente-do crv' }, verse: { base64: 'back' } });

  // Only the request that finds the counter at 2 gets the 503; the others pass through to the
  // sandbox.
  gateway.at(pve.postDocumentSeller, (pass) => (gateway.sent(pve.postDocumentSeller) === 2 ? down(pass) : pass()));
  await expect(sendDocuments(proposalNumber, 'NF_CRV')).rejects.toThrow();
  await sendDocuments(proposalNumber, 'NF_CRV');
  // Three files and one repetition make four. Sending everything again after the failure would
  // give at least five.
  expect(gateway.sent(pve.postDocumentSeller)).toBe(4);

  sandbox.bank.clock.advance(1);
  // A day later the bank returns the documents and asks for the CRV alone, so the invoice isn't
  // sent a second time.
  expect((await now()).details).toMatchObject({ statusProposal: Status.DOCUMENT_RETURNED, documentResend: 'CRV' });
  setVehicleDocument(proposalNumber, namesOf(stepsOf('CRV')[0])[0], file('front'));
  await sendDocuments(proposalNumber, 'CRV');
  sandbox.bank.clock.advance(1);

  // After three days the instalment has changed, and the bank only accepts the one that the customer sees now.
  const { details, recalculation } = await now();
  await expect(pve.postContract({ proposalNumber, installmentValue: details.installment.value }, PASSWORD)).rejects.toThrow(
    /mudou/,
  );
  // sellers is the live account, so its balance has to be copied before the contract is signed.
  const before = sellers.balance;
  await pve.postContract({ proposalNumber, installmentValue: recalculation?.value ?? 0 }, PASSWORD);
  expect(sellers.balance - before).toBe(3_000_000);
  // The loan keeps its instalment in cents and the recalculation is in reais, hence the division
  // by 100.
  expect((marina.loans.at(-1)?.instalment ?? 0) / 100).toBe(recalculation?.value);
  KovNavigation.navigation?.navigate('VehicleCreditAccompanyProposal', trackingOf());
  await see('Crédito Veículo Usado');
  // The new loan was added at the end of the customer's loans. Her first one must not turn up in
  // this list.
  expect(screen.queryByText(marina.loans[0].line.name)).toBeNull();
});

test("the vehicle's full value can be financed but not more, after a customer check that can be repeated", async () => {
  await enter();
  await press('Simular sem escolher');
  await type('Valor do veículo', '5000000');
  await type('Valor a financiar', '5000001');
  await press('Ver parcelas');
  await see('O valor do financiamento deve ser menor que o valor do veículo');
  // The amounts are compared before anything is requested: one cent too much, 50.000,01 against
  // 50.000,00, never reaches the simulation.
  expect(gateway.sent(pve.postSimulation)).toBe(0);
  await press(/^ok$/i);
  // Equal amounts pass, so the limit itself is allowed.
  await type('Valor a financiar', '5000000');
  await press('Vencimento da primeira parcela');
  await press('20');
  await press(/^confirmar$/i);
  await press('Ver parcelas');
  await press('24 parcelas');
  gateway.at(pve.getCustomerlValidate, down);
  gateway.at(pve.getListYearsManufacture, down);
  await press('Continuar');
  await see('Serviço indisponível');
  // Only the customer check recovers. The list of years stays down, and the categories are made
  // silent before the retry opens the vehicle step.
  gateway.at(pve.getCustomerlValidate);
  gateway.at(pve.getCategory, silent);
  await press('Tentar de novo');
  await see('Qual é o veículo?');
  // While a list is loading, nobody reads that it is empty.
  fireEvent.click(screen.getByText('Categoria'));
  expect(screen.queryByText('Não há nada para escolher agora.')).toBeNull();
  // Two lists have been kept from loading, yet the message must appear exactly once.
  expect(await see('A lista não está disponível agora.')).toHaveLength(1);

  // What was typed is still there after leaving and coming back.
  KovNavigation.navigation?.popToTop();
  // Waiting for the old field to disappear ensures that the value read below belongs to the newly
  // opened screen.
  await waitFor(() => expect(screen.queryByLabelText('Valor a financiar')).toBeNull());
  await press('Simular sem escolher');
  expect(((await field('Valor a financiar')) as HTMLInputElement).value).toMatch(/50\.000,00/);
  await see('20/02/2027');
});

test('a cancellation requires a confirmation, stays on the proposal if it fails, and otherwise returns to the list', async () => {
  await enter();
  const { now } = await propose();
  KovNavigation.navigation?.navigate('VehicleCreditAccompanyProposal', trackingOf());
  await press('Crédito aprovado');
  await press('Cancelar proposta');
  await press(/^não$/i);

  const { proposalNumber } = (await now()).details;
  // The number is filled into the path so that the replaced answers and the count concern this
  // proposal's cancellation only.
  const cancelling = { path: pve.putCancelProposal.path.replace('{proposalNumber}', String(proposalNumber)) };
  gateway.at(cancelling, answering(422, { error: 'Agora não deu' }));
  await press('Cancelar proposta');
  await press(/^sim$/i);
  await see(/Agora não deu/);
  // This failure has no message from the bank and leaves the outcome open, so the customer is told
  // that repeating is harmless.
  gateway.at(cancelling, answering(503));
  await press('Tentar de novo');
  await see(/tente de novo: nada será feito duas vezes/);
  // The two requests are the 422 and the 503. Answering não sent none, and a failure isn't
  // repeated without a press.
  expect([gateway.sent(cancelling), routes().at(-1)?.name]).toEqual([2, 'VehicleCreditProposal']);
  gateway.at(cancelling);
  await press('Tentar de novo');
  // The list is the only route left, so going back can't lead to the cancelled proposal.
  await waitFor(() => expect(routes().map(({ name }) => name)).toEqual(['VehicleCreditAccompanyProposal']));
  await see('Cancelada');
});

test("if the terms or the letter can't be loaded, customers can try again, or leave the proposal", async () => {
  await enter();
  gateway.at(pve.getTextTermosConditions, down);
  await press('Termos e condições');
  await see('Serviço indisponível');
  gateway.at(pve.getTextTermosConditions);
  await press('Tentar de novo');
  await see(/valem por 10 dias\. O veículo/);
  await press('Ok, entendi');

  const { proposalNumber } = await propose();
  const proposal = { proposalNumber, statusProposal: Status.APPROVED, ...trackingOf() };
  KovNavigation.navigation?.navigate('VehicleCreditProposal', proposal);
  gateway.at(pve.getApprovalLetter, down);
  await press('Carta de crédito');
  // Declining the retry leaves the proposal for the start of vehicle financing, so the proposal
  // has to be opened again to test the retry.
  await press('Agora não');
  await waitFor(() => expect(routes().at(-1)?.name).toBe('VehicleFinancing'));
  KovNavigation.navigation?.navigate('VehicleCreditProposal', proposal);
  await press('Carta de crédito');
  await see('Serviço indisponível');
  gateway.at(pve.getApprovalLetter);
  await press('Tentar de novo');
  await waitFor(() => expect(routes().at(-1)?.name).toBe('VehicleCreditDownloadDocuments'));
});

test("if the loans can't be loaded, both tabs say so, and the proposals are shown", async () => {
  await enter();
  await propose();
  // Proposals come from another operation and still load; therefore the first tab shows the
  // approved one next to the message about the loans.
  gateway.at(postListCreditOperations, down);
  KovNavigation.navigation?.navigate('VehicleCreditAccompanyProposal', trackingOf());
  await see('Crédito aprovado');
  await see('A lista não está disponível agora.');
  await press('Empréstimos');
  await see('A lista não está disponível agora.');
});

test("if a status can't be updated it isn't shown as current, and the list matches the proposal", async () => {
  await enter();
  const { proposalNumber } = await propose(0);
  KovNavigation.navigation?.navigate('VehicleCreditAccompanyProposal', trackingOf());
  await press('Em análise');
  await see('Estamos analisando seu crédito.');
  // The expression cuts the path at its first brace, and the number and status take the place of
  // all that follows. Only requests made with the analysis status fail.
  const details = { path: pve.getDetailsProposal.path.replace(/\{.*/, `${proposalNumber}/${Status.CREDIT_ANALYSIS}`) };
  gateway.at(details, down);
  await press('Atualizar situação');
  await press(/^ok$/i);

  gateway.at(details);
  // The credit is approved only now, after the failed update, so the next press has a new status
  // to find.
  sandbox.bank.clock.advance(1);
  await press('Atualizar situação');
  await see('Informar vendedor');
  KovNavigation.navigation?.goBack();
  // The list was loaded while the credit was under analysis and must not keep that status when the
  // customer returns to it.
  await waitFor(() => expect(screen.queryByText('Em análise')).toBeNull());
});

test('if the bank refuses an invoice the customer stays on the screen; files are only sent with the button of the ten-day notice', async () => {
  // The picker hands over its content at once and no file dialog opens. Replacing the method on
  // the prototype covers every selector on the screens.
  vi.spyOn(KovDocumentSelector.prototype, 'beginPicker').mockImplementation((_, keep) => keep('foto', 'image', 'image/png'));
  await enter();
  const { proposalNumber, now } = await propose();
  await pve.postSeller({ proposalNumber, ...shop });
  KovNavigation.navigation?.navigate('VehicleCreditProposal', {
    proposalNumber,
    statusProposal: Status.AWAITING_DOCUMENTS,
    ...trackingOf(),
  });
  await press('Enviar documentos');
  await press('Ler código de barras');
  // The invoice screen must be gone before going back, or the press would leave that screen
  // instead of the camera.
  await waitFor(() => expect(screen.queryByText('Conferir nota')).toBeNull());
  pressBack(); // from the camera to the field
  // Both keys have 44 digits, so their length can't explain why this one is refused and the one
  // starting with 35 is accepted.
  await type('Chave de acesso', '05'.repeat(22));
  await press('Conferir nota');
  await see(/Nota fiscal não encontrada/);
  await press(/^ok$/i);
  expect(routes().at(-1)?.name).toBe('VehicleCreditInvoiceReading');
  await type('Chave de acesso', '35'.repeat(22));
  await press('Conferir nota');
  await press('Sim, é esta');
  await press('Nota fiscal');
  await press('Continuar');
  await press('Frente do CRV');

  const notice = 'Você tem até 10 dias para aproveitar esta oferta';
  await press('Enviar para análise');
  await see(notice);
  await pressLabel('Fechar');
  // Once the notice has closed, a count of zero shows that closing it doesn't send the files.
  await waitFor(() => expect(screen.queryByText(notice)).toBeNull());
  expect(gateway.sent(pve.postDocumentSeller)).toBe(0);
  await press('Enviar para análise');
  await press(/^ok$/i);
  await see('Documentos enviados');
  expect((await now()).details.statusProposal).toBe(Status.DOCUMENTS_ANALYSIS);
});

test("a contract can't be signed as long as nobody knows its instalments, and names everything that is financed", async () => {
  await enter();
  const { details } = await (await propose()).now();
  const installment = { ...details.installment, number: 0, value: 0 };
  gateway.at(pve.getDetailsProposal, answering(200, { details: { ...details, installment } }));
  // The route carries details with a valid instalment, but the screen has to go by the answer it
  // loads, where number and value are 0.
  KovNavigation.navigation?.navigate('VehicleCreditContract', { proposal: details, ...trackingOf() });
  await see('O banco não enviou as parcelas deste contrato.');
  // Without the checkbox the customer has no way to accept the contract.
  expect(screen.queryByRole('checkbox')).toBeNull();

  gateway.at(pve.getDetailsProposal, answering(200, { details: { ...details, safeValue: 870, tariffValue: 640 } }));
  await press('Tentar de novo');
  await see('R$ 870,00');
  await see('R$ 640,00');
});

test("a cost that can't be loaded is left empty, and if the history can't be loaded the customer can try again or leave", async () => {
  await enter();
  const { proposalNumber, now } = await propose();
  gateway.at(pve.postInformationCET, down);
  // The failure resolves to an empty object, so a caller can still show the proposal and leave the
  // costs blank.
  expect(await loadInformationCET((await now()).details)).toEqual({});

  const open = (number: number) =>
    KovNavigation.navigation?.navigate('VehicleCreditHistory', { proposalNumber: number, statusProposal: 1, ...trackingOf() });
  // The sandbox has no proposal with the next number, so its own error is tested without replacing
  // an answer.
  open(proposalNumber + 1);
  await see(/Proposta não encontrada/);
  await press('Voltar');
  await waitFor(() => expect(routes().at(-1)?.name).toBe('VehicleFinancing'));

  // A 401 offers to log in again, unlike the error above, which leads back.
  gateway.at(pve.getDetailsProposal, answering(401));
  open(proposalNumber + 2);
  await see('Entrar de novo');
});

// The two services answer in different shapes: one puts the manager in response, the other leaves
// that null and fills list.
test.each([
  [[], findManagerAsBefore, { response: manager, quantidade: 1 }],
  [[USAR_SERVICOS_QOR_HOME], findManager, { response: null, list: [manager] }],
])('with the pilots %j the help shows the manager from the corresponding service', async (pilots, service, found) => {
  gateway.at(service, answering(200, found));
  sandbox.bank.customers.marina.pilots.push(...pilots);
  const open = vi.spyOn(KovLinking, 'openURL').mockResolvedValue();
  await enter('VehicleCreditHelp');
  await see('0800 404 0722');
  await see(MANAGER.name);
  // The count shows that the newer service is called once with the pilot and not at all without
  // it.
  expect(gateway.sent(findManager)).toBe(service === findManager ? 1 : 0);
  await press('WhatsApp');
  expect(open).toHaveBeenCalledWith('https://wa.me/556140040001');
});
