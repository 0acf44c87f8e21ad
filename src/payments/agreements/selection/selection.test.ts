/*
 * Checks how the bank's answers become an offer, and which fees are shown with it. The table calls
 * `situationOf` directly with plain answers, and one test does the same with `feesInList`. The
 * others start a sandbox, replace single replies at the gateway and then load fees or a whole
 * offer, so they also cover failing requests. The constants at the top are partial answers from
 * which the cases are put together.
 */
import { expect, test } from 'vitest';
import { answering, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { ACQUIRING_CODE, AVAILABLE_CODE, CONTRACTED_CODE, PENDING_SECOND_SIGNATURE } from '../constants';
import {
  checkBillingClient,
  getAgreementsStatus,
  getEmployeePaymentFees,
  getIdentifiedDepositFees,
  getNewPaymentFees,
  type Version,
} from '../operations';
import { PRODUCTS, type Product } from '../products';
import { agreementsOf } from '../sandbox';
import { feesInList, loadFees } from './fees';
import { feesOf } from './sandbox';
import { type Answers, loadOffer, type Situation, situationOf } from './situation';

/**
 * Builds the `states` answer, with one state field for each product. Products that aren't named
 * have no field at all.
 */
const inState = (state: number, ...products: Product[]) =>
  Object.fromEntries(products.map((each) => [PRODUCTS[each].state, state]));
const having = (...products: Product[]) => inState(CONTRACTED_CODE, ...products);
/**
 * Zeros stand for the absence of a contract: with them, a proposal that awaits a second signature
 * neither stops the customer nor yields a contract.
 */
const noContract = { numeroPropostaFlexibilizacaoServico: 0, numeroContratoFlexibilizacaoServico: 0, numeroVersaoContrato: 0 };
const contract = { numeroPropostaFlexibilizacaoServico: 9, numeroContratoFlexibilizacaoServico: 8, numeroVersaoContrato: 1 };
/**
 * The 7 has to come back as `covenantContractingProposalNumber` in the first case.
 */
const waiting = { codigoTipoEstadoProposta: PENDING_SECOND_SIGNATURE, numeroPropostaContratacaoConvenio: 7 };
const noPayments = { possuiPgtoSalarios: false, possuiPgtoDiversos: false, possuiPgtoNovos: false };
/**
 * The new payments are available while the company already has miscellaneous payments. One case
 * adds a proposal to this, another a restriction on slips.
 */
const newOnOffer = { states: inState(AVAILABLE_CODE, 'newPayment'), covenants: { ...noPayments, possuiPgtoDiversos: true } };
/**
 * On its own this state doesn't stop the customer; together with contracted miscellaneous payments
 * it does.
 */
const newUnderWay = inState(ACQUIRING_CODE, 'newPayment');

// biome-ignore format: a table
test.each<[string, Version, Partial<Answers>, Partial<Situation>]>([
  ['a second signature is missing', 'base', { proposal: waiting, pending: contract }, { stop: 'second signature', covenantContractingProposalNumber: 7 }],
  ['a second signature is missing but there is no contract', 'base', { proposal: waiting, pending: noContract }, { stop: undefined, contract: undefined }],
  ['a contract waits in a state that we don’t know', 'base', { proposal: { ...waiting, codigoTipoEstadoProposta: 77 }, pending: contract }, { stop: 'second signature', mayStartAnew: true }],
  ['a contracted product is proposed', 'base', { proposal: { indicadorCobranca: 'S' }, states: having('bill') }, { stop: 'inconsistency' }],
  ['it isn’t proposed', 'base', { proposal: { indicadorCobranca: 'N' }, states: having('bill') }, { stop: undefined }],
  ['new payments are proposed and on offer', 'later', { ...newOnOffer, proposal: { temPropostaPgtoNovos: true } }, { stop: 'inconsistency' }],
  ['the products are proposed but not on offer', 'later', { proposal: { temPropostaPgtoNovos: true } }, { stop: 'inconsistency' }],
  ['the products are in progress, besides a payment', 'later', { states: { ...newUnderWay, ...having('miscellaneousPayment') } }, { stop: 'in contracting' }],
  ['the products are in progress on their own', 'later', { states: newUnderWay }, { stop: undefined }],
  ['slips are restricted', 'later', { ...newOnOffer, pending: { ...noContract, restricaoPendente: true } }, { offered: ['employeePayment', 'deposit', 'newPayment'] }],
  ['one of each kind is contracted', 'later', { states: having('bill', 'employeePayment', 'deposit') }, { hasGoOnButton: false }],
  ['the same in the first version', 'base', { states: having('bill', 'employeePayment', 'deposit') }, { hasGoOnButton: true, offered: ['miscellaneousPayment'] }],
])('%s', (_, version, answers, expected) => {
  // The answers of a case replace the defaults whole, not field by field, which is why the
  // restricted case spreads `noContract` again. Only the properties named in a case are compared.
  expect(situationOf({ proposal: {}, pending: noContract, states: {}, covenants: noPayments, ...answers }, version)).toMatchObject(expected);
});

// Both products get the same hidden fee, so any difference in the result comes from the product
// alone.
test('only for slips can an unlisted fee be highlighted', () => {
  // Order 0 keeps the fee out of the list, although it is marked as highlighted and promoted.
  const hidden = { ...feesOf('bill')[0], ordemExibicao: 0, destaque: true, promocao: true, quantidadeMesPromocao: 3 };
  const all = [PRODUCTS.bill, PRODUCTS.newPayment].map(({ feeCode }) => ({ ...hidden, codigoProdutoContratacao: feeCode }));
  // For slips, the highlight and the promotion are looked up among all fees of the product, before
  // those with order 0 are left out.
  expect(feesInList(all, 'bill')).toMatchObject({ list: [], highlight: hidden, promotion: { promotionDuration: 3 } });
  // For other products the highlight is sought in the filtered list, which is empty here.
  // `toEqual` ignores properties that are undefined, so the missing highlight needn't be written
  // out.
  expect(feesInList(all, 'newPayment')).toEqual({ list: [] });
});

/**
 * Each call starts a new sandbox, so replies replaced in one test don't reach another. The bill
 * contract is removed before anything is loaded; otherwise slips would count as contracted instead
 * of being on offer.
 */
async function start() {
  const { bank, logIn } = startSandbox();
  // As if the company didn't issue slips yet.
  agreementsOf(await logIn('aurora')).contracted.delete('bill');
  return standBefore(bank);
}

// With subproduct 6, salaries take the last match, 12, and deposit finds none. With subproduct 1,
// salaries have no main fee and count as free, 0, while deposit takes the first match, 10.
test.each([
  [6, { employeePayment: 12, deposit: undefined }],
  [1, { employeePayment: 0, deposit: 10 }],
])('of two fees for subproduct %i these are highlighted: %j', async (codigoSubproduto, expected) => {
  const gateway = await start();
  // Both fees have tariff code 1, so either could be the main one and only the rule of each
  // product decides.
  const listaTarifas = [10, 12].map((valorTarifa) => ({ codigoSubproduto, codigoTarifa: 1, valorTarifa }));
  gateway.at(getEmployeePaymentFees, answering(200, { listaTarifas }));
  gateway.at(getIdentifiedDepositFees, answering(200, { listaTarifas }));
  const { employeePayment, deposit } = await loadFees(['employeePayment', 'deposit'], 'base');
  expect({ employeePayment: employeePayment?.highlight?.valorTarifa, deposit: deposit?.highlight?.valorTarifa }).toEqual(
    expected,
  );
  // The list stays complete, even where no fee in it qualifies as the highlight.
  expect(deposit?.list).toEqual(listaTarifas);
});

test('nothing is offered until the bank has said what the company already has', async () => {
  // The request succeeds but brings no content. This has to be an error: taken as "nothing
  // contracted", it would put products on offer that the company may already have.
  (await start()).at(getAgreementsStatus, answering(200));
  await expect(loadOffer('later')).rejects.toThrow('Não foi possível consultar');
});

test("fees that can't be loaded don't affect the others", async () => {
  const gateway = await start();
  gateway.at(getNewPaymentFees, answering(500));
  // Version base asks for the fees of each product separately, so one failure can be told apart
  // from the rest.
  const { fees } = await loadOffer('base');
  // 2.9 is the first bill price in the sandbox. The failed product has no fees, and the offer
  // still loads.
  expect([fees.bill?.highlight?.valorTarifa, fees.newPayment]).toEqual([2.9, undefined]);
});

test.each([
  [answering(200, 'false'), true],
  [answering(500), false],
])(
  'the company can ask for slips whatever the check says, because the bank decides when it creates the contract (%#)',
  async (reply, mayLackBill) => {
    // Only a clear "false" sets `mayLackBill`, which brings up the note on the screen. A failed
    // check leaves it false, and slips stay on offer both times.
    const gateway = await start();
    gateway.at(checkBillingClient, reply);
    const offer = await loadOffer('base');
    expect(offer).toMatchObject({ mayLackBill, offered: expect.arrayContaining(['bill']) });
  },
);
