/*
 * Runs the extension of a loan through its scenes and directly through its services, against a
 * simulated bank. A gateway in front of the bank can replace or lose single answers and counts
 * what was sent. The tests cover retries after lost answers, the choice of terms, the rules for a
 * guarantee and the return to the products after a refusal.
 */
import { waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import '@/bundles/qel-agronegocio-qelapp';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { prepareStage, press, pressEnter, pressLabel, screenNow, see, type } from '@/journeys/flow/testing';
import { journeyScreens } from '@/journeys/screens';
import { answering, rewritten, standBefore } from '@/journeys/testing';
import { debtOf, reais, startSandbox, wireDay } from '@/sandbox';
import '@/ui-kit/register';
import { getOperationDetails } from '../../contracts/operations';
import { debtsOf, duesLeft, findOperation, ruralCreditOf } from '../register/sandbox';
import { enterRural } from '../testing';
import { StretchableOperationService as service, ElectronicSignatureService as signature } from './operations';

defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
// Months count from 0, so this is 10 January 2027 at noon. The due dates below depend on it.
prepareStage(new Date(2027, 0, 10, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
// A new bank and gateway for each test, so loans, authorisations and altered answers don't carry
// over.
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});
const COFFEE = 60_101;
const PASSWORD = '112233';

/**
 * Goes through the three choices up to the terms. It returns the customer, whose records the tests
 * inspect.
 */
async function chooseProduct(product: string) {
  const farmer = await enterRural(() => sandbox.logIn('sebastiao'), 'StretchableOperationsScene');
  await press('Café arábica');
  await press('Armazém Boa Safra');
  await press(product);
  return farmer;
}
/**
 * Waits for the preview before going back, since a document opens asynchronously and an earlier
 * press would hit the wrong scene.
 */
async function backFromDocument() {
  await waitFor(() => expect(screenNow()).toBe('DocumentPreviewScreen'));
  await pressLabel('Voltar');
  await waitFor(() => expect(screenNow()).toBe('StretchableOperationScene'));
}
async function signIt() {
  await press('Prorrogar operação');
  await type(/^Senha de 6/, PASSWORD);
  await pressEnter();
}
/**
 * The parsed bodies of the requests that reached the bank at this path, in order. It reads the
 * mock's calls, so `handle` must be a mock.
 */
const sentTo = ({ path }: { path: string }) =>
  vi.mocked(sandbox.bank.handle).mock.calls.flatMap(([letter]) => (letter.url.endsWith(path) ? [JSON.parse(letter.text)] : []));

test("both terms must be read before the signature, and trying again doesn't create another authorisation", async () => {
  const farmer = await chooseProduct('Café arábica em grão');
  // A function, so that the year is worked out anew after the extension.
  const due = () => duesLeft(findOperation(sandbox.bank, farmer, COFFEE), sandbox.bank.clock.now())[0].getFullYear();
  const before = due();
  // The authorisation opens automatically.
  await backFromDocument();
  // One of the two documents has opened by itself, so one is left.
  await see('Falta abrir 1 documento para continuar.');
  await press('Termo de prorrogação');
  await backFromDocument();
  await press('Li os documentos e concordo com eles');

  // Both faults strike during the authorisation, so the message must say that nothing was
  // extended.
  const fails = async () => {
    await signIt();
    await see(/a operação não foi prorrogada/);
    await press(/^ok$/i);
  };
  // The term is saved, but the answer gets lost.
  gateway.at(signature.saveElectronicSignatureAuthorizationTermInDocuments, async (pass) => {
    // Lets the bank store the term first and only then answers with 504, so bank and app disagree
    // about what happened.
    await pass();
    return answering(504)(pass);
  });
  await fails();
  // The second attempt finds the term archived, skips it and fails one step later.
  gateway.at(signature.saveElectronicSignatureAuthorization, answering(504));
  await fails();
  // Neither failed attempt may get as far as the confirmation.
  expect(gateway.sent(service.confirmStretchableOperation)).toBe(0);

  // Without a second argument the altered answer is taken away, and the third attempt goes
  // through.
  gateway.at(signature.saveElectronicSignatureAuthorization);
  await signIt();
  await see('Operação prorrogada');
  // Three attempts, but the term was saved only once.
  expect(gateway.sent(signature.saveElectronicSignatureAuthorizationTermInDocuments)).toBe(1);
  // The term is requested with an empty unit price, while the confirmation carries the price
  // exactly as the bank wrote it, with its final zero.
  expect(sentTo(service.getStretchableTerm)[0].valorUnitarioProduto).toBe('');
  expect(sentTo(service.confirmStretchableOperation)[0].valorUnitarioProduto).toBe('1180.50');
  expect(due()).toBe(before + 1);
});

test("nobody authorises signatures a second time because the bank doesn't tell whether they have", async () => {
  // If this refusal counted as "not authorised", the customer would be asked for an authorisation
  // that may already exist.
  gateway.at(signature.consultElectronicSignatureAuthorization, answering(422, { error: 'Consulta indisponível' }));
  await chooseProduct('Café arábica em grão');
  await see('Consulta indisponível');
  await press(/^ok$/i);
  await waitFor(() => expect(screenNow()).toBe('StoredProductsScene'));
});

test('customers who have authorised signatures read one term, and a lost response is looked up', async () => {
  gateway.at(signature.consultElectronicSignatureAuthorization, answering(200, { response: { indicadorAutorizacaoAtiva: 'S' } }));
  await chooseProduct('Café arábica em grão');
  await press('Termo de prorrogação');
  await backFromDocument();
  await press('Li os documentos e concordo com eles');
  // The confirmation never gets a proper answer, so success can only come from looking the
  // operation up.
  gateway.at(service.confirmStretchableOperation, answering(504));
  const extended = { numeroUnicoOperacao: COFFEE, indicadorAlongamento: 'S', dataVencimentoParcela: '02.12.2028' };
  // Replaced only now, after the first scene has loaded its list: an operation marked as extended
  // would have been filtered out there.
  gateway.at(service.getStretchableOperations, answering(200, { response: { operacoes: [extended] } }));
  await signIt();
  await see('02/12/2028');
  expect(gateway.sent(signature.saveElectronicSignatureAuthorization)).toBe(0);
});

test('a stored product can guarantee another operation once the first one has been paid back', async () => {
  const farmer = await sandbox.logIn('sebastiao');
  const { bank } = sandbox;
  const [account] = farmer.accounts;
  const coffee = findOperation(bank, farmer, COFFEE);
  // A copy with its own number, made before the extension, so it has the same guarantee but isn't
  // extended itself.
  const other = { ...coffee, number: 60_777 };
  ruralCreditOf(bank, farmer).operations.push(other);
  const [first] = debtsOf(farmer, coffee);
  const { line, monthlyRate } = first;
  // The loan refers to the copy's number, which gives the second operation a debt of its own.
  bank.lend({ owner: farmer, account, line, monthlyRate, amount: 30_000_000, count: 1, reference: String(other.number) });

  // The services are called without the scenes here, so the authorisation has to be given by hand.
  await signature.saveElectronicSignatureAuthorizationTermInDocuments(undefined, PASSWORD);
  await signature.saveElectronicSignatureAuthorization(undefined, PASSWORD);
  // The same stock is offered for both operations, which is what the bank must refuse while the
  // first is unpaid.
  const stored = { codigoBemUnidadeArmazenadora: 3101, codigoEspecieGarantia: 41, quantidadeProdutoProduzido: 320 };
  const extend = ({ number }: { number: number }) =>
    service.confirmStretchableOperation({ ...stored, numeroUnicoOperacao: number, valorUnitarioProduto: '1180.50' }, PASSWORD);
  const readTerm = () =>
    service.getStretchableTerm({
      ...stored,
      formatoEmHtml: false,
      formatoEmPdf: true,
      numeroUnicoOperacao: coffee.number,
      valorUnitarioProduto: '',
    });
  await readTerm();
  // Paying back a part after the term was read makes that term out of date. The extension is
  // refused until the term has been read again.
  bank.repay({ loan: first, amount: 10_000 });
  await expect(extend(coffee)).rejects.toThrow('O que falta pagar mudou');
  await readTerm();
  await extend(coffee);
  // Taken after the extension, so the contract's details are compared with the new due date and
  // amount.
  const { instalments, contract } = first;
  expect(await getOperationDetails({ numeroContratoOperacao: contract })).toMatchObject({
    dataVencimentoUltimoParcela: wireDay(instalments[0].due),
    valorParcela: reais(instalments[0].amount),
  });
  await expect(extend(other)).rejects.toThrow('já garante outra operação');
  // Pays all that is left of the first loan, which frees the product for the other operation.
  bank.repay({ loan: first, amount: debtOf(first, bank.clock.now()) });
  await extend(other);

  // What was paid back on another phone can't be extended any more.
  const paid = { ...coffee, extended: undefined, number: 60_778 };
  // No loan was made under 60,778, so nothing is owed. `extended` is cleared because the coffee
  // operation has been extended by now, and that would be copied too.
  ruralCreditOf(bank, farmer).operations.push(paid);
  await expect(extend(paid)).rejects.toThrow('Não falta pagar nada');
});

test('an operation can only be extended until it is due', async () => {
  const farmer = await sandbox.logIn('sebastiao');
  const { bank } = sandbox;
  const [account] = farmer.accounts;
  const numbers = async () => (await service.getStretchableOperations()).map((each) => each.numeroUnicoOperacao);
  expect(await numbers()).toContain(COFFEE);
  // Empties the account before time moves on, so the balance can't pay the loan and the operation
  // leaves the list because it is overdue.
  bank.move({ from: account, amount: account.balance, description: 'Trator' });
  bank.clock.advance(400);
  expect(await numbers()).not.toContain(COFFEE);
});

test('the price of a product may have three decimals', async () => {
  // Changes both the unit price and the total. "1.250" must be read as 1.25, not as a thousand
  // with a separator.
  const rounded = rewritten((name, value) => (/^valor(Unitario|Total)Produto$/.test(name) ? '1.250' : value));
  gateway.at(service.getStoredProducts, rounded);
  await chooseProduct('Café arábica em grão');
  await see('R$ 1,25');
});

test('if the bank refuses a term, the customer returns to the products', async () => {
  // Corn is refused when the terms are loaded, so the alert comes before anything can be signed.
  await chooseProduct('Milho em grão');
  await see(/O produto vale menos que a operação/);
  await press(/^ok$/i);
  await waitFor(() => expect(screenNow()).toBe('StoredProductsScene'));
});
