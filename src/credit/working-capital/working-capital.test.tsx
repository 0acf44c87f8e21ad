/*
 * Plays the working-capital journey against the sandbox bank, from the first amount to the last
 * signature. The tests enter as a company, often through simulate, and press what a customer would
 * press. gateway.at puts another answer in front of one operation, for refusals and lost
 * responses, while lastSent and gateway.sent show what the app asked. Balances and loans are read
 * straight from the sandbox in cents, whereas the screens show reais.
 */
import { screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { KovNavigation } from '@/core/navigation';
import { goHome } from '@/journeys/flow/goHome';
import { press, pressLabel, see, seeScreen, stack, type } from '@/journeys/flow/testing';
import { enterScreen } from '@/journeys/flow/testing-bundles';
import { requestHistory, requestPendencies } from '@/journeys/pendencies/operations';
import { answering, gateway, lostAfter, rewritten, sandbox, withoutContent } from '@/journeys/testing';
import { dayText } from '@/sandbox';
import { consultOverdraftLimit } from '../overdraft/operations';
import { requestProposalContextualization } from '../signing/operations';
import { enterAsCompany, givePassword } from '../testing';
import {
  analyzeGuarantees,
  cancelContracting,
  confirmContracting,
  getGuaranteesOptions,
  getOffer,
  requestContractingExternalCannel,
  validateContractingPermission,
} from './operations';
import { prepareWorkingCapital, readAll, readAndSend, readAndSign, simulate } from './testing';

prepareWorkingCapital();

/**
 * Gives the body of the latest request to this operation. If there was none, the result is an
 * empty object, so the expectation about a field fails and not the parsing.
 */
function lastSent({ path }: { path: string }) {
  const letters = vi.mocked(sandbox.bank.handle).mock.calls.map(([letter]) => letter);
  return JSON.parse(letters.findLast(({ url }) => url.endsWith(path))?.text ?? '{}');
}

/**
 * Has to start on the simulation. Both documents have the same button, so waiting for each title
 * makes sure that the second press doesn't hit the first document again.
 */
async function readUpToSummary() {
  await press('Quero contratar');
  await press('Autorizar e continuar');
  await see('Cédula de Crédito Bancário');
  // This clause goes with “Prestações vencidas”, which simulate has selected.
  await see(/Parcelas vencidas são debitadas assim que houver saldo/);
  await press('Li e concordo');
  await see('Declaração de Uso dos Recursos');
  await press('Li e concordo');
  await see('Confira e assine');
}

test('a new offer replaces the amount, a lost response still signs only once, and the money comes when everything is signed', async () => {
  const { customer, account, before } = await simulate('90.000,00', 'Duplicatas');
  await pressLabel('Fechar');
  await press('Continuar aqui');
  await press('Quero contratar');
  // R$ 20.000,00 without security, plus R$ 38.600,00 that buyers still have to pay.
  await see('R$ 58.600,00');
  await press('Simular este valor');
  // Until the old figures are gone, “Quero contratar” could still belong to the simulation of R$
  // 90.000,00.
  await waitFor(() => expect(screen.queryByText('R$ 90.000,00')).toBeNull());
  await readUpToSummary();
  // The offer depends on all of the guarantees, so they stay the same.
  expect(lastSent(analyzeGuarantees)).toMatchObject({
    valorSimulacaoCredito: 90_000,
    listaGarantiaAnalisar: [{ valorGarantia: 90_000 }],
  });
  expect(lastSent(requestContractingExternalCannel)).toMatchObject({ valorReferencia: 90_000 });
  // The confirmation reaches the bank and its response is then replaced by a 504, so the app has
  // to find out that it worked instead of sending it again.
  gateway.at(confirmContracting, (pass) => pass().then(() => answering(504)(pass)));
  await press('Contratar R$ 58.600,00');
  await givePassword();
  await see('Falta uma assinatura');
  await see(new RegExp(`até ${dayText(sandbox.bank.clock.now())}`));
  expect(stack()).toEqual(['HomeTabContainer', 'FormalizationDocumentsGiro']);
  expect(gateway.sent(confirmContracting)).toBe(1);
  KovNavigation.navigation?.push('PendingSignatures');
  await see('Falta outra assinatura');
  expect(account.balance).toBe(before);

  // Another login of the same company, because one signature isn't enough.
  await enterScreen(() => sandbox.logIn('aurora', 2), 'PendingSignatures');
  await press('Contratação de crédito: Capital de giro');
  await see('Garantias adicionais');
  await see('Duplicatas');
  // readAndSign would wait for a confirmation and the list, but here the guarantee's document
  // still has to be signed.
  await readAndSend('Cédula de Crédito Bancário', 'Declaração de Uso dos Recursos');
  await see('Falta assinar mais um documento');
  expect(account.balance).toBe(before);

  await press('Ver documento');
  await see(/Assine até 15\/06\/2026, quando vence a primeira parcela/);
  await readAndSign('Termo de garantia: Duplicatas');
  // Compares all field names, so sending anything besides the pending operation's number would
  // fail.
  expect(Object.keys(lastSent(requestProposalContextualization))).toEqual(['numeroSequencialOperacaoPendente']);
  await waitFor(() => expect(screen.queryByText('Assinatura de documentos: Capital de giro')).toBeNull());
  // These cents are the R$ 58.600,00 that were accepted, paid out in full.
  expect(account.balance - before).toBe(5_860_000);
  // simulate presses “Prestações vencidas” and leaves “Cheque especial” alone.
  const debits = { usesOverdraft: false, paysOverdue: true };
  expect(customer.loans.at(-1)).toMatchObject({ amount: 5_860_000, guarantees: ['Duplicatas'], debits });
});

test('after the simulation, the cross leads home if the company is sure', async () => {
  await simulate('30.000,00');
  await pressLabel('Fechar');
  await press('Sair');
  await seeScreen('HomeTabContainer');
});

test('only the chosen guarantee is offered, even if all are of the same kind', async () => {
  // All guarantees get the same kind code, so a selection that went by this code would send every
  // one of them.
  gateway.at(
    getGuaranteesOptions,
    rewritten((name, value) => (name === 'codigoEspecieGarantia' ? 21 : value)),
  );
  gateway.at(analyzeGuarantees, answering(200, { numeroSimulacaoGarantiaAnalisado: 0 }));
  await simulate('90.000,00', 'Duplicatas');
  expect(lastSent(analyzeGuarantees).listaGarantiaAnalisar).toHaveLength(1);
});

test('with other guarantees, the company is offered the whole amount again, although it has accepted less', async () => {
  await simulate('90.000,00', 'Duplicatas');
  await press('Quero contratar');
  await press('Simular este valor');
  // Walks back from the simulation one screen at a time, waiting for each before leaving it, and
  // stays on the guarantees.
  for (const name of ['SimulationGiro', 'DebitTypesGiro', 'GuaranteesGiro']) {
    await seeScreen(name);
    if (name !== 'GuaranteesGiro') KovNavigation.navigation?.goBack();
  }
  await press('Recebíveis de cartão');
  await press('Continuar');
  await press('Simular');
  // The accepted R$ 58.600,00 was tied to the earlier guarantees, so it must not limit this
  // simulation.
  await see('R$ 90.000,00');
});

test('another amount keeps the instalments and the guarantees that were chosen', async () => {
  await enterAsCompany('CdcRootGiro');
  await press('Continuar');
  await see('Informe o valor.');
  await type('Valor do empréstimo', '50.000,00');
  await press('Continuar');
  await press('Quantidade de parcelas');
  await press('12 parcelas');
  await press('Continuar');
  await press('Duplicatas');
  // Goes back over the guarantees and the instalments to the amount in one step.
  KovNavigation.navigation?.pop(2);
  await seeScreen('CdcRootGiro');
  await type('Valor do empréstimo', '20.000,00');
  await press('Continuar');
  await see('Como quer pagar R$ 20.000,00?');
  await see('12 parcelas');
  await press('Continuar');
  // The checkbox's name may go on after the title, hence the open end of the pattern.
  expect((await screen.findByRole('checkbox', { name: /^Duplicatas/ })).getAttribute('aria-checked')).toBe('true');
});

// The rows follow the branches of decide. In the first, R$ 30.000,00 exceeds the R$ 20.000,00 lent
// without security, and without guarantees there is no number for a lower offer, so the
// occurrence's texts appear. In the second nothing explains the refusal, which leads to the
// default message. In the third “X” isn't a no, so the decision is requested, and 7 isn't the
// procedure that continues in the app.
test.each([
  ['an occurrence', undefined, undefined, /passa do limite da empresa\.\s+Ofereça garantias/],
  ['no reason', { indicadorContratacaoPermitido: 'N' }, undefined, /Não foi possível seguir/],
  ['another procedure', { indicadorContratacaoPermitido: 'X' }, { codigoProximoProcedimento: 7 }, /saber o próximo passo/],
])('a refusal with %s is shown in the simulation', async (_, permission, decision, text) => {
  await simulate('30.000,00');
  gateway.at(validateContractingPermission, permission && answering(200, permission));
  gateway.at(requestContractingExternalCannel, decision && answering(200, decision));
  await press('Quero contratar');
  await see(text);
  expect(stack().at(-1)).toBe('SimulationGiro');
});

test.each([
  ['refuses to list any', answering(422, { error: 'Empresa sem garantias' })],
  ['has none to list', withoutContent],
])('a company can borrow without a guarantee if the bank %s', async (_, gate) => {
  gateway.at(getGuaranteesOptions, gate);
  await enterAsCompany('CdcRootGiro');
  await type('Valor do empréstimo', '5.000,00');
  await press('Continuar');
  await see('1 parcela');
  await press('Continuar');
  await press('Continuar sem garantia');
  await see('Simular');
});

test('customers are told about an offer without conditions before entering an amount', async () => {
  // Both parts of the offer are present but empty, so there is no condition from which instalments
  // could be asked for.
  gateway.at(getOffer, answering(200, { accountHabilitation: {}, businessCondition: {} }));
  await enterAsCompany('CdcRootGiro');
  await see(/não tem uma oferta de capital de giro/);
});

test('a cancelled proposal pays nothing and no longer waits for signatures', async () => {
  const { account, before } = await simulate('5.000,00');
  await readUpToSummary();
  gateway.at(cancelContracting, lostAfter);
  await press('Cancelar contratação');
  await press('Cancelar proposta');
  await see('Contratação cancelada');
  KovNavigation.navigation?.push('PendingSignatures');
  // This other pending signature shows that the list has loaded. Before that, the absence checked
  // next would prove nothing.
  await see('Falta outra assinatura');
  expect(screen.queryByText('Contratação de crédito: Capital de giro')).toBeNull();
  expect(account.balance).toBe(before);
});

test('whoever leaves the journey withdraws the proposal, so that nobody signs it, or reads that it still waits', async () => {
  const withdrawn = async () => {
    await seeScreen('HomeTabContainer');
    KovNavigation.navigation?.push('PendingSignatures');
    await see('Falta outra assinatura');
    expect(screen.queryByText('Contratação de crédito: Capital de giro')).toBeNull();
  };
  await simulate('5.000,00');
  await readUpToSummary();
  await pressLabel('Fechar');
  await press('Sair');
  await withdrawn();

  await simulate('5.000,00');
  await press('Quero contratar');
  await see('Cédula de Crédito Bancário');
  // Leaves two screens on the stack: of six, four are popped. The cross is then pressed from that
  // early screen, with a proposal already made.
  KovNavigation.navigation?.pop(stack().length - 2);
  await pressLabel('Fechar');
  await withdrawn();

  await simulate('5.000,00');
  await press('Quero contratar');
  await see('Cédula de Crédito Bancário');
  // Now the withdrawal itself gets no usable answer, so the customer has to read where the
  // proposal can still be found.
  gateway.at(cancelContracting, answering(504));
  await pressLabel('Fechar');
  await press('Sair');
  await see(/continua em “Pendências”/);
});

test.each([422, 500])("a proposal isn't withdrawn if nobody knows whether it was signed elsewhere: %i", async (status) => {
  await simulate('5.000,00');
  await press('Quero contratar');
  await press('Autorizar e continuar');
  await see('Cédula de Crédito Bancário');
  // With both questions failing, the app can't tell whether someone has signed, so it must leave
  // the proposal alone and say so.
  for (const question of [requestPendencies, requestHistory]) gateway.at(question, answering(status));
  await pressLabel('Fechar');
  await press('Sair');
  await see(/continua em “Pendências”/);
  expect(gateway.sent(cancelContracting)).toBe(0);
});

test("whoever leaves the journey after signing elsewhere doesn't withdraw what waits for a colleague", async () => {
  // R$ 50.000,00 stays below the R$ 58.600,00 possible with this guarantee, so no lower offer
  // comes in between.
  await simulate('50.000,00', 'Duplicatas');
  await press('Quero contratar');
  await press('Autorizar e continuar');
  await see('Cédula de Crédito Bancário');
  KovNavigation.navigation?.push('PendingSignatures');
  await press('Contratação de crédito: Capital de giro');
  await readAndSend('Cédula de Crédito Bancário', 'Declaração de Uso dos Recursos');
  await see(/^Falta/);
  goHome();
  await seeScreen('HomeTabContainer');
  KovNavigation.navigation?.push('PendingSignatures');
  await see('Contratação de crédito: Capital de giro');
  expect(gateway.sent(cancelContracting)).toBe(0);
});

test('after a lost signature, a company is asked before it gets a second proposal, and before it signs one', async () => {
  await simulate('5.000,00');
  await readUpToSummary();
  // Unlike a gate that calls pass first, this one only answers, so the proposal stays unsigned
  // although the app can't know that.
  gateway.at(confirmContracting, answering(504));
  await press('Contratar R$ 5.000,00');
  await givePassword();
  await see(/^Ainda não sabemos se “Contratar R\$\s5.000,00 de capital de giro” deu certo/);
  await press(/^ok$/i);

  await simulate('7.000,00');
  await press('Quero contratar');
  await see('Você já confirmou algo parecido');
  await pressLabel('Fechar');
  // The one request belongs to the first proposal. The warning came before a second one was made.
  expect(gateway.sent(requestContractingExternalCannel)).toBe(1);
  KovNavigation.navigation?.push('PendingSignatures');
  await press('Contratação de crédito: Capital de giro');
  // readAll stops before signing, because “Assinar” leads to a question here and not to the
  // password.
  await readAll('Cédula de Crédito Bancário', 'Declaração de Uso dos Recursos');
  await press('Assinar');
  await see('Isso talvez já tenha sido feito');
  await press('Não fazer de novo');
  await seeScreen('HomeTabContainer');
});

test('a company that has earned nothing yet is offered no working capital and no overdraft', async () => {
  // Money marked as a loan doesn't count as earned, so the company falls below the R$ 1.000,00
  // that an offer requires.
  for (const entry of sandbox.bank.customers.aurora.accounts[0].entries) entry.meaning = 'loan';
  await enterAsCompany('CdcRootVoltra');
  await see(/ainda não tem limite para capital de giro/);
  const { valorLimiteAtual, valorLimiteMaximo } = await consultOverdraftLimit();
  expect(valorLimiteMaximo).toBe(valorLimiteAtual);
});

test('a company is only offered what it can get, and only the guarantees that it has', async () => {
  const [account] = sandbox.bank.customers.aurora.accounts;
  // The description changes too, so that these entries no longer count as card sales.
  for (const entry of account.entries) Object.assign(entry, { meaning: 'loan', description: 'Empréstimo' });
  sandbox.bank.move({ to: account, amount: 500_000, description: 'Venda' });
  await enterAsCompany('CdcRootGiro');
  // With R$ 5.000,00 as the only earnings, the partners' guarantee and the unsecured part are
  // worth R$ 5.000,00 each. What buyers still have to pay adds R$ 38.600,00, which makes R$
  // 48.600,00.
  await see(/a R\$ 48\.600,00/);
  await type('Valor do empréstimo', '5.000,00');
  await press('Continuar');
  await see('1 parcela');
  await press('Continuar');
  await see('Aval dos sócios');
  expect(screen.queryByText('Recebíveis de cartão')).toBeNull();
});
