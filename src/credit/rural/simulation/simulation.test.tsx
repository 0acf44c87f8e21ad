/*
 * Checks the credit simulation from the customer's side, with the sandbox as the bank. Three short
 * tests cover the rules for the entry, the instalments and the phone numbers; the others walk
 * through the screens. For these, every test gets a new sandbox, and the gateway in front of it
 * replaces single answers to bring about failures. The helpers fill in the first steps, so that
 * each test can begin where its own subject does.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { Money } from '@/core/text';
import '@/bundles/qel-agronegocio-qelapp';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { field, goBackTo, prepareStage, press, screenNow, see, type } from '@/journeys/flow/testing';
import { journeyScreens } from '@/journeys/screens';
import { answering, lostAfter, standBefore, withoutContent } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { ruralCreditOf } from '../register/sandbox';
import { requestlistProposalSummaryData } from '../signing/operations';
import { enterRural } from '../testing';
import { paymentBy, problemOfEntry, problemOfPayment } from './conditions';
import { listPhones, requestCities, requestCredit, requestPropertyLocation, requestSuggestionCredit } from './operations';
import { phonesOf } from './phones';
import * as texts from './texts';

// A plain text is enough as the home screen, because no test looks further into it.
defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
// Months count from 0, so today is 10 January 2027 at noon. The due date expected at the end of
// the application test follows from this day.
prepareStage(new Date(2027, 0, 10, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
// Proposals and replaced answers change the sandbox and the gateway, so sharing them would make
// the tests depend on their order.
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});
const enter = () => enterRural(() => sandbox.logIn('sebastiao'), 'FinancingObjectScene');

/**
 * Opens the selection with this label and clicks an option in the dialog.
 */
async function choose(label: string, option: string) {
  // The button can be disabled at first, and a press would then do nothing. The label can occur
  // more than once, so the last one counts.
  await waitFor(() => expect(screen.getAllByText(label).at(-1)?.closest('button')?.disabled).toBe(false));
  await press(label);
  // More than one dialog can be in the document; the option is looked for in the last.
  fireEvent.click(await within((await screen.findAllByRole('dialog')).at(-1) as HTMLElement).findByText(option));
}

/**
 * Fills in the first two steps. `enterprise` can be left out if the purpose has only one, since
 * `chooseDestination` selects it. The digits of the price are read as cents, so 70000000 is R$
 * 700.000,00.
 */
async function describe(destination: string, enterprise?: string) {
  await choose('Para que é o crédito?', destination);
  if (enterprise) await choose('Empreendimento', enterprise);
  await choose('Garantia', 'Aval');
  await press('Continuar');
  await press('Já plantei');
  await type('Quanto custa ao todo?', '70000000');
  await press('Continuar');
}

// The item costs 1,000 reais and the line covers 600. An entry of 40,000 cents leaves exactly
// 60,000 to finance, which is allowed; 39,999 leaves 60,001, one cent over the limit. An entry of
// 100,000 would leave nothing to finance.
test.each([
  ['all of the item', 100_000, texts.NOT_VALID_CHOSEN_VALUES_INFO_SHEET_TITLE],
  ['one cent less', 99_999, undefined],
  ['just enough for the maximum', 40_000, undefined],
  ['one cent too little', 39_999, texts.FINANCED_AMOUNT_MAY_NOT_BE_GREATER_THAN_MAXIMUM_ALLOWED('R$ 600,00')],
])('the entry is %s', (_, entry, problem) =>
  expect(problemOfEntry(Money.fromCents(entry), Money.cents(1000), Money.cents(600))).toBe(problem),
);

// The two sets of terms differ only in the number of instalments, which shows which of them was
// used.
test('the instalments and their day follow the condition for the grace period', () => {
  const terms = (least: number, most: number) => ({
    quantidadeMinimaParcelaReposicao: least,
    quantidadeMaximaParcelaReposicao: most,
    diaBaseMinimo: 5,
    diaBaseMaximo: 20,
    dataMinimaPrimeiraParcela: '05.01.2028',
    dataMaximaPrimeiraParcela: '05.04.2028',
  });
  const periodicity = {
    codigoPeriodicidadeReposicao: 1,
    nomePeriodicidadeReposicao: 'Anual',
    condicoesEncargoComCarencia: terms(12, 12),
    condicoesEncargoSemCarencia: terms(2, 4),
  };
  // The second argument tells whether interest is paid during the grace period: `free` gets 2 to 4
  // instalments, `single` exactly 12.
  const [free, single] = [paymentBy(periodicity, false), paymentBy(periodicity, true)];
  expect(problemOfPayment(paymentBy(undefined, false))).toBe(texts.CHOOSE_PAYMENT_PERIODICITY_INFO_SHEET_TITLE);
  expect(problemOfPayment(free)).toBe(texts.ONLY_SPECIFIC_NUMBERS_OF_INSTALLMENTS_ALLOWED(false, 2, 4));
  // Both ends of the range are allowed.
  expect([2, 4].map((numberOfInstallment) => problemOfPayment({ ...free, numberOfInstallment }))).toEqual([undefined, undefined]);
  // With 12 as both minimum and maximum there is nothing to choose, so the payment is valid
  // without any input.
  expect(problemOfPayment(single)).toBeUndefined();
  expect(problemOfPayment({ ...single, numberOfInstallment: 11 })).toBe(
    texts.ONLY_SPECIFIC_NUMBERS_OF_INSTALLMENTS_ALLOWED(true, 12, 12),
  );
  // 21 January lies between the first and last possible dates, so only the base day, at most 20,
  // can be the problem.
  expect(problemOfPayment({ ...single, firstInstallmentDate: '21/01/2028' })).toBe(
    texts.ONLY_SPECIFIC_BASE_DAYS_ALLOWED(false, 5, 20),
  );
});

test('the preferred phone number is the contact, and duplicates are left out', () => {
  const phone = (numeroTelefone: string, contatoPreferencial = false) => ({
    numeroDDD: '64',
    numeroTelefone,
    contatoPreferencial,
  });
  // The contact is the second entry. The third has the same number and is left out too, so only
  // the first remains among the others.
  expect(phonesOf([phone('1'), phone('2', true), phone('2')])).toEqual({ telefoneContato: '642', telefonesCliente: ['641'] });
  expect(phonesOf([phone('1'), phone('2')]).telefoneContato).toBe('641');
  // With no phones there is no contact to compare with, and the filter never runs its callback on
  // an empty list.
  expect(phonesOf([])).toEqual({ telefoneContato: '', telefonesCliente: [] });
});

test('a farmer simulates credit, applies once, and finds it among the proposals', async () => {
  const farmer = await enter();
  // Nothing has been chosen yet, so the first missing choice, the purpose, has to be named.
  await press('Continuar');
  await see(texts.NOT_SELECTED_CREDIT_DESTINATION_INFO_SHEET_TITLE);
  await press('OK');
  await describe('Custeio de lavoura', 'Café arábica');

  // Another crop has another price. If the farmer returns to the first one, so does its price.
  const price = async () => ((await field('Quanto custa ao todo?')) as HTMLInputElement).value;
  // The first round expects an empty price for a new crop, the second the price typed earlier for
  // the coffee.
  for (const [crop, known] of [
    ['Trigo', ''],
    ['Café arábica', '700.000,00'],
  ]) {
    await goBackTo('FinancingObjectScene');
    await choose('Empreendimento', crop);
    await press('Continuar');
    expect(await price()).toBe(known);
  }
  await press('Continuar');
  await press('Fazenda Boa Esperança, Rio Verde');
  await press('Continuar');
  await press('Custeio com recursos controlados');

  // The credit line covers 600,000 of the 700,000.
  await see('R$ 600.000,00');
  // The periodicity is still open, and it is asked for before the number of instalments.
  await press('Continuar');
  await see(texts.CHOOSE_PAYMENT_PERIODICITY_INFO_SHEET_TITLE);
  await press('OK');
  await choose('Periodicidade do pagamento', 'Anual');
  await type('Número de parcelas', '3');
  await press('Continuar');
  await see(/^3 x de R\$/);
  await see('(61) 99888-2224');
  // This is the register's own list and not a copy: the new proposal must show up in it later, so
  // its length is noted before the request.
  const { proposals } = ruralCreditOf(sandbox.bank, farmer);
  const before = proposals.length;
  // Even with this disturbance of the request, the farmer has to see it succeed, and the bank must
  // have exactly one new proposal.
  gateway.at(requestCredit, lostAfter);
  await press('Pedir este crédito');
  await see('Pedido enviado');
  expect(proposals).toHaveLength(before + 1);
  // The newest proposal comes first. Its total is the line's limit of 600,000 reais in cents, not
  // the price of 700,000.
  expect(proposals[0]).toMatchObject({ item: { name: 'Café arábica' }, budget: [{ total: 60_000_000 }] });
  const contract = { numeroProposta: proposals[0].number, numeroSequencialItem: 1, numeroVersaoProposta: 1 };
  const { listaItem } = await requestlistProposalSummaryData(contract);
  // Yearly payment puts the earliest first instalment twelve months after the day set for these
  // tests.
  expect(listaItem).toContainEqual({ textoTituloItem: '3 parcelas a partir de', textoDescricaoItem: '10/01/2028' });
});

test("while an application is being examined there can't be a second one, but simulations are possible", async () => {
  // Without the known numbers, the customer reads why and types one.
  gateway.at(listPhones, answering(503, { error: 'Serviço indisponível' }));
  await enter();
  // No enterprise is passed, because this purpose has only one.
  await describe('Custeio de horta');
  await press('Fazenda Boa Esperança, Rio Verde');
  await press('Continuar');
  await press('Custeio com recursos livres');
  await choose('Periodicidade do pagamento', 'Parcela única');
  // "Parcela única" allows exactly one instalment, so no number has to be typed.
  await press('Continuar');
  await see('Confirme suas informações');
  await see(/Serviço indisponível/);
  await press(/^ok$/i);
  await type('Telefone para contato', '61998882224');
  // The answer is set directly, which spares the test a first application.
  gateway.at(requestCredit, answering(200, { response: { indicadorSolicitacaoEmAndamento: 'S' } }));
  await press('Pedir este crédito');
  await see(texts.CREDIT_REQUEST_IN_PROGRESS_INFO_SHEET_TITLE);
  await press(texts.NEW_SIMULATION_BUTTON_LABEL);
  await waitFor(() => expect(screenNow()).toBe('FinancingObjectScene'));
});

test('customers without land choose a town, but not if their land only failed to load, and wheat gets no credit', async () => {
  // An error while loading the land must not look like having no land: the customer is back at the
  // previous step instead of choosing a town.
  gateway.at(requestPropertyLocation, answering(422, { error: 'Cadastro de imóveis indisponível' }));
  await enter();
  await describe('Custeio de lavoura', 'Trigo');
  await see('Cadastro de imóveis indisponível');
  await press(/^ok$/i);
  await waitFor(() => expect(screenNow()).toBe('StateOfFinancingObjectScene'));
  // An answer without content does mean that there is no land, so now the state and town are asked
  // for.
  gateway.at(requestPropertyLocation, withoutContent);
  await press('Continuar');
  gateway.at(requestCities, answering(503, { error: 'Serviço indisponível' }));
  await choose('Estado', 'Minas Gerais');
  await see(/Serviço indisponível/);
  await press(/^ok$/i);
  // Without a second argument the sandbox answers again, and choosing the same state once more has
  // to load its towns.
  gateway.at(requestCities);
  await choose('Estado', 'Minas Gerais');
  // The only municipality is selected automatically.
  await see('Jacutinga');
  await press('Continuar');
  await see('Não há linha de crédito para este pedido');
  // The earlier failures happened before the place was known, so they must not have led to a
  // request for a suggestion.
  expect(gateway.sent(requestSuggestionCredit)).toBe(1);
  expect(await field('Fechar')).toBeTruthy();
});
