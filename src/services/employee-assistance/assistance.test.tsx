/*
 * Runs the assistance screens against a sandbox bank and checks both what the employee sees and
 * what the bank's accounts and payrolls then contain. `gateway` stands between the two: tests use
 * it to make single operations fail, lose their answer or leave out fields, and to count what was
 * sent. `enter` opens a screen with a draft that is ready to send, so a test can start in the
 * middle of the flow. The tests at the end call the rules and document helpers directly, without
 * screens.
 */
import { screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { Money } from '@/core/text';
import '@/bundles/qel-react-native-tervida';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { bankChanged } from '@/core/query';
import { prepareStage, press, pressEnter, see, type } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';
import { journeyScreens } from '@/journeys/screens';
import { answering, lostAfter, rewritten, standBefore, without } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { listImpediments, listPositionImpediments } from '../employee-access/operations';
import { findPayslip } from '../employee-income/operations';
import { firstDocumentFieldsByType, getSumValueFromReceipts, toSend, withDocument } from './documents';
import { type AssistanceDraft, assistanceFlow, newDraft } from './flow';
import { ASEDocumentType, ASERequestType } from './kinds';
import {
  findAccount,
  findMargin,
  findRequest,
  includeDossier,
  includeRequest,
  listByRegistration,
  listDependants,
  listTerms,
  payOffRequest,
  undoRequest,
} from './operations';
import { leastAmount } from './request/parcels';
import { filterParcelsByYear, generateParcels, getDateLimitByDate, treatmentProblem } from './rules';

defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
// Months count from 0, so this is 25 May 2026. The payslip for June and the date limit of
// 21/11/2026 below depend on it.
prepareStage(new Date(2026, 4, 25, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
// Each test gets a new bank, so no balance or request carries over. The gateway has to be made
// second because it stands before that very bank.
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});

/**
 * `Money.cents` takes reais and gives cents, so 1200 becomes 120_000. The value is exactly what
 * the draft asks for, and a higher amount would no longer be covered by this estimate.
 */
const budget = {
  id: 'first',
  object: { base64: 'AABB', type: ASEDocumentType.Budget },
  date: '20/05/2026',
  value: Money.cents(1200),
};
/**
 * These amounts are in reais, unlike the draft's `value`. At R$ 50 for the smallest instalment, R$
 * 1.200 can be split into 24 at most.
 */
const terms = {
  codigoTipoAssistenciaSocial: ASERequestType.Dental,
  valorMaximo: 20_000,
  quantidadeMaximaParcela: 24,
  valorMinimoParcela: 50,
};
/**
 * Twelve instalments of R$ 1.200 make R$ 100 a month, the figure that the margin and the payslip
 * are checked against.
 */
const draft: AssistanceDraft = {
  ...newDraft(),
  terms,
  value: Money.cents(1200),
  quantity: 12,
  beneficiary: { codigo: 1, nome: 'Davi', parentesco: 'Filho' },
  treatment: { startDate: '20/05/2026', endDate: '30/06/2026' },
  professional: { number: '40512', state: 'DF' },
  firstDocument: budget,
};

/** Opens a screen of the module, with a request that is ready to be sent. */
async function enter(screen: string, who: 'teresa' | 'marina' = 'teresa', changes: Partial<AssistanceDraft> = {}) {
  const params: { flow?: string } = {};
  const logIn = async () => {
    const customer = await sandbox.logIn(who);
    // `params` is handed to `enterBundle` while it is still empty. The flow's key is added to the
    // same object here, once the login is done.
    params.flow = assistanceFlow.keep({ ...draft, ...changes });
    return customer;
  };
  return enterBundle(BUNDLES.SEGUROS, logIn, screen, params);
}

async function sign() {
  await type('Senha de 8 dígitos', '11223344');
  await pressEnter();
}

test('an approved request is paid out, and its instalments are deducted from the salary', async () => {
  const { accounts } = await enter('RequestReview');
  const before = accounts[0].balance;
  // The margin is in reais, while the balances of the accounts are in cents.
  const marginNow = async () => (await findMargin({ matricula: '8140275' })).valorMargemConsignavel;
  const margin = await marginNow();
  await press('Pedir R$ 1.200,00');
  await sign();
  await see('Pedido enviado');
  // Sending the request moves no money yet. The payment comes only after the bank's clock has
  // advanced.
  expect(accounts[0].balance).toBe(before);
  // Two requests can't use the same part of the salary, even while both are still being examined.
  expect(await marginNow()).toBe(margin - 100);
  sandbox.bank.clock.advance(1);
  expect(accounts[0].balance - before).toBe(120_000);
  bankChanged(); // as with the message about the money
  await see('O dinheiro está na sua conta');
  // Once the money has been paid out, the request can no longer be undone.
  expect(screen.queryByText('Desfazer pedido')).toBeNull();

  sandbox.bank.clock.advance(30);
  const { listaVerba, valorLiquido } = await findPayslip({ matricula: '8140275', mes: 6, ano: 2026 });
  // The payslip counts in reais and shows deductions as negative: 1200 / 12 = 100.
  expect(listaVerba?.find(({ detail }) => detail === 'Parcela 1 de 12')?.value).toBe(-100);
  // The salary that reaches the account must equal the payslip's net amount. It is rounded because
  // reais times 100 may not come out as a whole number.
  expect(accounts[0].entries.findLast(({ description }) => description === 'Salário')?.amount).toBe(
    Math.round(valorLiquido * 100),
  );
});

test("an employee can ask for themselves even if the bank can't say who depends on them", async () => {
  gateway.at(listDependants, answering(422));
  await enter('SetBeneficiary');
  await see('Erro ao consultar dependentes.');
  await press(/^Teresa/);
  await press('Continuar');
  await see('Quando é o tratamento?');
});

test("an employee can ask for money even if the bank can't say what speaks against it or how much fits the salary", async () => {
  for (const operation of [listPositionImpediments, findMargin]) gateway.at(operation, answering(422));
  await enter('EmployeeAssistance');
  await see('Erro ao verificar impedimentos do cargo.');
  await press('Pedir adiantamento');
  await press('Tratamento odontológico');
  await see('Erro ao consultar margem consignável.');
  // The field is typed in cents, so this is R$ 1.200,00. Split into 24 it gives the R$ 50,00
  // expected below, where `\s` also matches a non-breaking space.
  await type('Valor do adiantamento', '120000');
  await press('Continuar');
  await screen.findByRole('radio', { name: /^24 parcelas: R\$\s50,00/ });
});

test('whoever goes back and asks for more than the cost estimate is told so before signing', async () => {
  // R$ 1.500 is more than the R$ 1.200 of the cost estimate in the draft.
  await enter('SetFirstDocument', 'teresa', { value: Money.cents(1500) });
  await press('Continuar');
  await see(/^O orçamento precisa chegar aos R\$\s1\.500,00/);
});

test('an impediment stops the request', async () => {
  gateway.at(listImpediments, answering(200, { impedimentos: [{ codigo: 1, mensagem: 'Você está de licença.' }] }));
  await enter('EmployeeAssistance');
  await see('Você está de licença.');
  expect(screen.getByRole('button', { name: 'Pedir adiantamento' }).getAttribute('aria-disabled')).toBe('true');
});

test("a request can be sent even if the bank can't say to which account it will pay", async () => {
  gateway.at(findAccount, answering(422));
  await enter('RequestReview');
  await see(/^Não foi possível consultar em que conta/);
  await press('Pedir R$ 1.200,00');
  await sign();
  await see('Pedido enviado');
});

test('a request whose answer got lost is found in the list, and so is a repayment', async () => {
  for (const operation of [includeRequest, payOffRequest]) gateway.at(operation, lostAfter);
  const { accounts } = await enter('RequestReview');
  await press('Pedir R$ 1.200,00');
  await sign();
  await see('Pedido enviado');
  const before = accounts[0].balance;
  await enter('EmployeeAssistance');
  await press(/^em andamento$/i);
  await press('Tratamento odontológico');
  await press('Liquidar agora');
  await press(/^Pagar R\$/);
  await sign();
  await press(/^solicitados$/i);
  await see('Liquidado');
  // The balance shows that the repayment took effect although its answer was lost. The count of 1
  // shows that it was found by looking, not by paying again.
  expect([accounts[0].balance < before, gateway.sent(payOffRequest)]).toEqual([true, 1]);
});

test("in a state that we don't know, nothing is withheld from the employee", async () => {
  // Puts 42 into every field called `state` or starting with `codigoEstado`, both in the list and
  // in the single request, so that the two agree.
  const unknown = rewritten((name, value) => (/^(state|codigoEstado.*)$/.test(name) ? 42 : value));
  for (const operation of [listByRegistration, findRequest]) gateway.at(operation, unknown);
  await enter('EmployeeAssistance');
  await press('Tratamento odontológico');
  for (const action of ['Enviar comprovantes', 'Liquidar agora', 'Cancelar pedido']) await see(action);
});

test('a cost estimate reaches the bank with its date and amount', async () => {
  await sandbox.logIn('teresa');
  const [{ codigoTipoAssistenciaSocial: dental }] = await listTerms();
  // The bank gets the amount in reais, so 1200 and not 120_000.
  expect(firstDocumentFieldsByType(dental, budget)).toMatchObject({ dataOrcamento: '20/05/2026', valorOrcamento: 1200 });
});

test("without its documents a request can't be sent, and an error without a message gets ours", async () => {
  await enter('RequestReview');
  // The documents are sent before the request itself. When they fail, `includeRequest` must not be
  // sent at all, which the count of 0 confirms.
  gateway.at(includeDossier, answering(422));
  await press('Pedir R$ 1.200,00');
  await sign();
  await see('Erro ao incluir Dossiê.');
  expect(gateway.sent(includeRequest)).toBe(0);
});

test('an answer without content is a failure, not an empty list, account or success', async () => {
  for (const operation of [listByRegistration, findAccount, undoRequest]) gateway.at(operation, answering(200));
  await enter('EmployeeAssistance');
  await see('Erro ao listar ASE por matrícula.');
  await expect(findAccount({ matricula: '8140275' })).rejects.toThrow('Erro ao consultar conta.');
  const request = { codigoMatriculaFuncionarioTitular: '8140275', numeroSequencialAssistenciaSocial: 3001 };
  await expect(undoRequest(request)).rejects.toThrow('Erro ao desfazer inclusão de ASE.');
});

test('the rest can be repaid at once, and no further instalment is deducted', async () => {
  const { accounts, employee } = await enter('EmployeeAssistance');
  const before = accounts[0].balance;
  // Counted before the repayment, because afterwards no instalment is open any more.
  const left = employee?.advances[0].instalments.filter(({ paidOn }) => !paidOn).length ?? 0;
  await press(/^em andamento$/i);
  await press('Tratamento odontológico');
  await see('Parcelas (24)');
  // Without the list of instalments their heading has to disappear. `bankChanged` makes the screen
  // load again, and `waitFor` bridges the time until the new answer is shown.
  gateway.at(findRequest, without('parcels'));
  bankChanged();
  await waitFor(() => expect(screen.queryByText(/^Parcelas/)).toBeNull());
  // Nobody may agree to an amount that contains what they have already paid.
  gateway.at(findRequest, without('indicadorPaga'));
  bankChanged();
  await waitFor(() => expect(screen.queryByText(/^Faltam/)).toBeNull());
  await press('Liquidar agora');
  await see('É o que falta pagar do adiantamento.');
  expect(screen.queryByText(/^Pagar R\$/)).toBeNull();
  // Without a second argument the sandbox answers again as usual, and the button with the amount
  // comes back.
  gateway.at(findRequest);
  bankChanged();
  await press(/^Pagar R\$/);
  await sign();
  await waitFor(() => expect(gateway.sent(payOffRequest)).toBe(1));
  await press(/^solicitados$/i);
  await see('Liquidado');
  // Each open instalment is R$ 200, which is 20_000 cents.
  expect(before - accounts[0].balance).toBe(left * 20_000);
  sandbox.bank.clock.advance(31);
  expect(employee?.payrolls.at(-1)?.items.some(({ kind }) => kind === 'advance')).toBe(false);
});

test.each(['EmployeeAssistance', 'Home', 'RequestReview', 'CancelRequest'])('%s is only for employees', async (screen) => {
  await enter(screen, 'marina');
  await see('Só para quem trabalha no Kovara');
  // The list must not even be requested for someone who isn't an employee. Hiding it after loading
  // wouldn't be enough.
  expect(gateway.sent(listByRegistration)).toBe(0);
});

test('the registration number must be the one from the login', async () => {
  await sandbox.logIn('teresa');
  await expect(listByRegistration({ codigoMatriculaFuncionarioTitular: '1' })).rejects.toThrow('não é a sua');
});

test('instalments are listed from the highest number down, and none is too small', () => {
  // The smallest instalment is the limit here, not the 24: 1000 / 100 allows 10.
  expect(generateParcels(1000, 24, 100)).toEqual([10, 9, 8, 7, 6, 5, 4, 3, 2, 1]);
  // 50 can't be split into instalments of at least 100, and a maximum of 0 leaves nothing to
  // offer.
  expect([generateParcels(50, 24, 100), generateParcels(50, 0, 1)]).toEqual([[], []]);
  // Yearly instalments need whole years, so 13 is dropped while 12, 24 and 36 stay.
  expect(filterParcelsByYear([36, 24, 13, 12])).toEqual([36, 24, 12]);
  const terms = { codigoTipoAssistenciaSocial: ASERequestType.PWD, valorMaximo: 900, quantidadeMaximaParcela: 24 };
  const least = (indicadorParcelaAnual: 'S' | 'N') => leastAmount({ ...terms, valorMinimoParcela: 50, indicadorParcelaAnual });
  // The result is in cents. Monthly instalments need at least one of R$ 50, so 5000. Yearly ones
  // need twelve, so 12 * 50 = R$ 600 or 60_000.
  expect([least('N'), least('S')]).toEqual([5000, 60_000]);
});

// The end may lie up to 180 days after the start. 2024 is a leap year, so 29/06 is exactly 180
// days after 01/01 and 30/06 is 181. Starting and ending on the same day is allowed.
test.each([
  ['01/01/2024', '29/06/2024', undefined],
  ['01/01/2024', '30/06/2024', /180 dias/],
  ['01/01/2024', '31/12/2023', /antes de começar/],
  ['01/01/2024', '01/01/2024', undefined],
])('a treatment from %s to %s: %s', (start, end, problem) => {
  const found = treatmentProblem(start, end);
  if (problem) expect(found).toMatch(problem);
  else expect(found).toBeUndefined();
});

test('a changed receipt keeps its place and gets the new file, date and amount', () => {
  const [one, two] = ['1', '2'].map((id) => ({ ...budget, id }));
  const changed = { ...one, date: '21/05/2026', value: Money.cents(0.05), object: { ...one.object, base64: 'CC' } };
  expect(withDocument([one, two], changed)).toEqual([changed, two]);
  // A document with an unknown `id` is added at the end.
  expect(withDocument([one], two)).toEqual([one, two]);
  // 5 cents plus 120_000 cents.
  expect(getSumValueFromReceipts([changed, two])).toBe(120_005);
  expect(toSend(budget)).toMatchObject({ conteudo: 'AABB', format: '', valor: 1200 });
  // Without a date the limit counts from today: 180 days after 25/05/2026.
  expect(getDateLimitByDate('')).toBe('21/11/2026');
});

// The type decides where the document's date goes: into the cost estimate together with the
// amount, into the medical report without it, or nowhere. Unused dates are sent as empty texts and
// unused amounts as 0.
test.each([
  [ASERequestType.Dental, ['20/05/2026', '', 1200]],
  [ASERequestType.Ophthalmological, ['', '20/05/2026', 0]],
  [ASERequestType.Trousseau, ['', '', 0]],
])('the first document of a request of type %i', (kind, fields) => {
  const { dataOrcamento, dataLaudoMedico, valorOrcamento } = firstDocumentFieldsByType(kind, budget);
  expect([dataOrcamento, dataLaudoMedico, valorOrcamento]).toEqual(fields);
});
