/*
 * Tests the company's credit journeys from screen to sandbox bank: working capital, signing,
 * purchase orders, cheques and the overdraft limit. Helpers log a customer in, open a route and
 * walk through the steps that several tests share. The gateway between the screens and the bank
 * lets a test replace single answers and count requests. Results are checked both on screen and in
 * the bank's own records, which count in cents.
 */
import { cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { creditSigningScreens, overdraftScreens, profileScreens } from '@/bundles/base/screens';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { BundleStage, KovNavigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { KovUser } from '@/core/user';
import { prepareStage, press, see, seeScreen, stack, type } from '@/journeys/flow/testing';
import { answering, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { consultCheckImage, consultReceivedImage, listChecks } from './checks/operations';
import { checkScreens } from './checks/screens';
import { custodyScreens } from './custody/screens';
import { showsUserMessage, stepIn } from './overdraft/limit';
import { changeOverdraftLimit, consultOverdraftLimit } from './overdraft/operations';
import { reprocessDocumentsList, requestListPendingProposalDocuments, requestSignContract } from './signing/operations';
import {
  confirmContracting,
  getOffer,
  requestContractingExternalCannel,
  validateContractingPermission,
} from './working-capital/operations';
import { workingCapitalScreens } from './working-capital/screens';

const empty = { screen: () => null };
// All journeys under test share one bundle, because some lead from one into another, such as from
// a loan to its signing. The three empty scenes draw nothing but give the journeys a route to
// stand on or pass through.
defineBundle({
  name: BASE_BUNDLE,
  scenes: {
    Start: empty,
    HomeTabContainer: empty,
    DocumentPreviewScreen: empty,
    ...workingCapitalScreens,
    ...creditSigningScreens,
    ...overdraftScreens,
    ...custodyScreens,
    ...checkScreens,
    ...profileScreens,
  },
});

// JavaScript counts months from zero, so 4 is May.
prepareStage(new Date(2026, 4, 15, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
// Each test gets its own bank and gateway, so contracts, replaced answers and request counts do
// not carry over.
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});

/**
 * Can be called twice in one test: it first removes the old screen, the user and the cached
 * answers, so that nothing of the first customer shows for the second. It waits for Start before
 * pushing, because the optional call would silently do nothing without a navigation. The balance
 * is copied as a number, while the account stays the bank's live object.
 */
async function enter(route: string, who: 'aurora' | 'bento' = 'aurora') {
  cleanup();
  KovUser.clear();
  queryClient.clear();
  const customer = await sandbox.logIn(who);
  render(<BundleStage />);
  await seeScreen('Start');
  KovNavigation.navigation?.push(route);
  return { customer, account: customer.accounts[0], before: customer.accounts[0].balance };
}
async function givePassword() {
  await type(/^Senha de 6 dígitos/, '112233');
  await press(/^confirmar$/i);
}

/**
 * Walks the loan journey up to the finished simulation. The button's label depends on whether a
 * guarantee was chosen. It always picks the option for overdue instalments, which the loan's
 * record must show later.
 */
async function simulate(amount: string, ...guarantees: string[]) {
  const company = await enter('CdcRootVoltra');
  await type('Valor do empréstimo', amount);
  await press('Continuar');
  await see('1 parcela');
  await press('Continuar');
  await see('Duplicatas');
  for (const name of guarantees) await press(name);
  await press(guarantees.length > 0 ? 'Continuar' : 'Continuar sem garantia');
  await press('Prestações vencidas');
  await press('Simular');
  await see('Quero contratar');
  return company;
}
/**
 * The two documents come one after the other, and waiting for each title keeps the second press
 * from landing on the first document.
 */
async function readUpToSummary() {
  await press('Quero contratar');
  await press('Autorizar e continuar');
  await see('Cédula de Crédito Bancário');
  await press('Li e concordo');
  await see('Declaração de Uso dos Recursos');
  await press('Li e concordo');
  await see('Confira e assine');
}
/**
 * Signing is held back until each document has been opened. The preview scene is empty, so the way
 * back goes through the navigation rather than a button.
 */
async function readAndSign(...documents: string[]) {
  for (const name of documents) {
    await see(/^Falta abrir/);
    await press(name);
    await seeScreen('DocumentPreviewScreen');
    KovNavigation.navigation?.goBack();
  }
  // The reminder must be gone before consent is given; otherwise the press could come before the
  // last document counts as read.
  await waitFor(() => expect(screen.queryByText(/^Falta abrir/)).toBeNull());
  await press('Li os documentos e concordo com eles');
  await press('Assinar');
  await givePassword();
  await seeScreen('PendingSignatures');
}

test('a re-offer is the one amount from then on, and a lost answer makes one contract', async () => {
  const { customer, account, before } = await simulate('90.000,00', 'Duplicatas');
  await press('Quero contratar');
  await see('R$ 60.000,00');
  await press('Simular este valor');
  await waitFor(() => expect(screen.queryByText('R$ 90.000,00')).toBeNull());
  await readUpToSummary();
  // The bank gets the request and makes the contract first; only then is its answer replaced by a
  // 504. The app must find out that the contract exists without sending a second one.
  gateway.at(confirmContracting, (pass) => pass().then(() => answering(504)(pass)));
  await press('Contratar R$ 60.000,00');
  await givePassword();
  await see('Capital de giro contratado');
  expect(stack()).toEqual(['Start', 'CdcRootVoltra', 'FormalizationDocumentsGiro']);
  expect(gateway.sent(confirmContracting)).toBe(1);
  // One contract over 60.000 reais adds exactly 6_000_000 cents; a second one would double it.
  expect(account.balance - before).toBe(6_000_000);
  expect(customer.loans.at(-1)).toMatchObject({ amount: 6_000_000, debits: { usesOverdraft: false, paysOverdue: true } });

  // The loan was given with a guarantee, whose document is still to be signed among the
  // pendencies.
  KovNavigation.navigation?.push('PendingSignatures');
  await press('Assinatura de documentos');
  await readAndSign('Termo de garantia: Duplicatas');
  await waitFor(() => expect(screen.queryByText('Assinatura de documentos')).toBeNull());
});

// Where a column is undefined, no answer is prepared for that request. In the first case the
// refusal therefore comes from the sandbox, for 30.000 reais without guarantees.
test.each([
  ['an occurrence', undefined, undefined, /passa do limite da empresa\.\s+Ofereça garantias/],
  ['no word of why', { indicadorContratacaoPermitido: 'N' }, undefined, /Não foi possível seguir/],
  ['another procedure', { indicadorContratacaoPermitido: 'X' }, { codigoProximoProcedimento: 7 }, /concluída na sua agência/],
])('a refusal with %s is told on the simulation', async (_, permission, decision, text) => {
  await simulate('30.000,00');
  gateway.at(validateContractingPermission, permission && answering(200, permission));
  gateway.at(requestContractingExternalCannel, decision && answering(200, decision));
  await press('Quero contratar');
  await see(text);
  // The customer stays on the simulation and can change it, rather than ending on an error page.
  expect(stack().at(-1)).toBe('SimulationGiro');
});

test('an offer without conditions is told before any amount is asked for', async () => {
  // The answer succeeds but its list of conditions is empty, so this is not the path of a failed
  // request.
  gateway.at(getOffer, answering(200, { accountHabilitation: {}, businessCondition: { listaCondicaoNegocial: [] } }));
  await enter('CdcRootGiro');
  await see(/não tem uma oferta de capital de giro/);
});

test('a cancelled proposal lends nothing and waits for nobody', async () => {
  const { account, before } = await simulate('5.000,00');
  await readUpToSummary();
  await press('Cancelar contratação');
  await press('Cancelar proposta');
  await see('Contratação cancelada');
  KovNavigation.navigation?.push('PendingSignatures');
  // Waiting for another pendency proves that the list has loaded; without it, the absence checked
  // next would prove nothing.
  await see('Folha de pagamento');
  expect(screen.queryByText('Contratação de crédito')).toBeNull();
  expect(account.balance).toBe(before);
});

test('a proposal that was left is signed among the pendencies, whatever becomes of the side requests', async () => {
  const { account, before } = await simulate('5.000,00');
  await press('Quero contratar');
  await press('Autorizar e continuar');
  await seeScreen('DocumentsContractingGiro');
  // Both side requests fail from here on, yet the signing must still go through.
  gateway.at(requestListPendingProposalDocuments, answering(500));
  gateway.at(reprocessDocumentsList, answering(500));
  KovNavigation.navigation?.push('PendingSignatures');
  await press('Contratação de crédito');
  await see('Algo deu errado, tente novamente mais tarde.');
  await press(/^(ok|fechar)$/i);
  await readAndSign('Cédula de Crédito Bancário', 'Declaração de Uso dos Recursos');
  // One signature and one attempt to reprocess: the failed side request is not repeated and does
  // not cause a second signing.
  expect([gateway.sent(requestSignContract), gateway.sent(reprocessDocumentsList)]).toEqual([1, 1]);
  expect(account.balance - before).toBe(500_000);
});

test('a purchase order is advanced once it is chosen, read and signed, and then leaves the list', async () => {
  const { account, before } = await enter('CustodyBuyers');
  await press('Mercado Boa Safra');
  await press('Continuar');
  // No order has been chosen yet, so Continuar brings a message instead of the next step.
  await see('Escolha o valor que você quer antecipar.');
  await press(/^(ok|fechar)$/i);
  await press(/^Ordem 3103/);
  await press('Continuar');
  await press('Ver proposta');
  await press('Li e concordo');
  await press('Antecipar R$ 19.170,00');
  await givePassword();
  await press('Ver outras ordens');
  await seeScreen('CustodyBuyers');
  // The buyer leaves the list once the order is advanced, which also shows that the list was asked
  // for again.
  await waitFor(() => expect(screen.queryByText('Mercado Boa Safra')).toBeNull());
  expect(account.balance - before).toBe(1_917_000);
});

test('a rejected check comes from the archive, and a side that fails leaves the other', async () => {
  await enter('CustodyChecks');
  let asked = 0;
  // The first request, for the front, gets a 500 without a text of its own, so the screen shows
  // its general message; the back passes through.
  gateway.at(consultReceivedImage, (pass) => (asked++ === 0 ? answering(500)(pass) : pass()));
  await press('Bufê Dona Zélia');
  await see('Esta imagem não está disponível agora.');
  await screen.findByLabelText('Verso do cheque');
  expect(screen.queryByLabelText('Frente do cheque')).toBeNull();
  expect(gateway.sent(consultCheckImage)).toBe(0);
});

test('a check is cashed on its day, unless it was rejected', async () => {
  const { account } = await enter('CustodyChecks');
  await see('Hotel Ipê Amarelo');
  // Thirteen days pass the due dates of the first sample and of the rejected one, but only the
  // first may be paid.
  sandbox.bank.clock.advance(13);
  expect((await listChecks()).map(({ nomeEmitente }) => nomeEmitente)).toEqual(['Escola Pequeno Saber', 'Bufê Dona Zélia']);
  expect(account.entries.filter(({ description }) => description === 'Cheque compensado')).toMatchObject([{ amount: 428_000 }]);
});

test('the overdraft limit changes with the password, and not from a phone in quarantine', async () => {
  const { account } = await enter('OverdraftLimit');
  // Sets the whole text in one change event instead of key by key.
  fireEvent.change(await screen.findByRole('textbox', { name: 'Novo limite' }), { target: { value: '12.500,00' } });
  await press('Alterar limite');
  await givePassword();
  await see('Limite alterado');
  // 12.500,00 reais are 1_250_000 cents in the bank's record.
  expect(account.overdraft).toBe(1_250_000);

  // The first customer has already asked for the limit, so the count is taken here and must not
  // grow during the second visit.
  const asked = gateway.sent(consultOverdraftLimit);
  await enter('OverdraftLimit', 'bento');
  // The quarantine screen replaces the limit screen on the stack, so going back leads to Start.
  await waitFor(() => expect(stack()).toEqual(['Start', 'OverdraftLimitQuarentine']));
  expect(gateway.sent(consultOverdraftLimit)).toBe(asked);
});

test('a limit that the bank has yet to decide on is not called changed', async () => {
  // The request succeeds but is marked as pending, so success alone must not be shown as a changed
  // limit.
  gateway.at(changeOverdraftLimit, answering(200, { valorLimiteAtual: 1000, indicadorPendencia: 'S' }));
  await enter('OverdraftLimit');
  fireEvent.change(await screen.findByRole('textbox', { name: 'Novo limite' }), { target: { value: '12.500,00' } });
  await press('Alterar limite');
  await givePassword();
  await see('Pedido em análise');
});

test('limits that fail to come are told, and the customer is back where they came from', async () => {
  gateway.at(consultOverdraftLimit, answering(422, { error: 'Fora do ar' }));
  await enter('OverdraftLimit');
  await see('Hmm...');
  await press(/^(ok|fechar)$/i);
  // Closing the message also leaves the limit screen, which has nothing to show without limits.
  await waitFor(() => expect(stack()).toEqual(['Start']));
});

test('the slider steps by a published number only, and the message shows only where nothing else is to say', () => {
  // Only the number 50 is taken as the step. Text, zero, an absent field, JSON null, broken JSON
  // and no summary at all fall back to 100 without throwing.
  const summaries = ['{"stepMultiple":50}', '{"stepMultiple":"50"}', '{"stepMultiple":0}', '{}', 'null', '{', undefined];
  expect(summaries.map((summary) => stepIn(summary))).toEqual([50, 100, 100, 100, 100, 100, 100]);
  // Each case after the first adds one other indicator, and any one of them is enough to hold the
  // message back.
  const others = [{}, { indicadorOferta: 'S' }, { indicadorPendencia: 'S' }, { indicadorInterrupcaoTransacao: 'S' }];
  const shown = others.map((other) => showsUserMessage({ valorLimiteAtual: 0, indicadorExibicaoTela: 'S', ...other }));
  expect(shown).toEqual([true, false, false, false]);
});
