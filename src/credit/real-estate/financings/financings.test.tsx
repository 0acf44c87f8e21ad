import { screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import '@/bundles/qel-credito-imobiliario-qelapp';
import { BASE_BUNDLE, BUNDLES, BundleManager } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { prepareStage, press, pressEnter, routes, see, type } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';
import { journeyScreens } from '@/journeys/screens';
import { answering, lostAfter, rewritten, standBefore } from '@/journeys/testing';
import { dayText, debtOf, overdueInstalments, startSandbox, writeMoney } from '@/sandbox';
import '@/ui-kit/register';
import { getPaymentQuestionsV2 } from '../../authorisation/operations';
import { listActiveOperations } from '../../financing-bills/operations';
import { requestDirectDebit } from '../debit/operations';
import { amortizationOf, confirmationOf, type MaritalData, maritalDataOf, maritalProblems, newDraft } from '../fgts/draft';
import { getListOfAccounts, requestProposal } from '../fgts/operations';
import { consultOperationData } from './operations';

defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
prepareStage();

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});

const enter = (name?: string) => enterBundle(BUNDLES.IMOBILIARIO, () => sandbox.logIn('bento'), name);
const loan = () => sandbox.bank.customers.bento.loans[0];
const debt = () => debtOf(loan(), sandbox.bank.clock.now());

const operation = {
  operationSystemNumber: '880002',
  lineCreditCode: 2200,
  lineCreditText: 'Financiamento imobiliário',
  isDebited: 'N',
  nextAmount: undefined,
  nextDay: '',
};
const DAY = '05/03/2020';
const REGIME = 'Comunhão parcial de bens';

test.each<[string, Partial<MaritalData>, string[]]>([
  ['nothing chosen', {}, ['civilState']],
  ['married, with neither regime nor day', { civilState: 'Casado' }, ['propertyRegime', 'marryDate']],
  ['married, without the day', { civilState: 'Casado', propertyRegime: REGIME }, ['marryDate']],
  ['single', { civilState: 'Solteiro' }, []],
  ['in a union without a day: the regime waits', { civilState: 'Viuvo', haveStableUnion: true }, ['stableUnionDate']],
  ['in a union without a regime', { civilState: 'Outro', haveStableUnion: true, stableUnionDate: DAY }, ['propertyRegime']],
])('what the fund still requires from %s', (_, data, missing) => {
  expect(Object.keys(maritalProblems({ ...newDraft(operation, 1), ...data }))).toEqual(missing);
});

test('a marital status chosen by mistake leaves no data behind', () => {
  const married = { ...newDraft(operation, 1), civilState: 'Casado', marryDate: DAY, propertyRegime: REGIME };
  expect(maritalDataOf({ ...married, civilState: 'Solteiro' })).toMatchObject({ marryDate: '', propertyRegime: '' });
});

test('a request only uses accounts with an amount, calculated values take precedence over the draft, and the confirmation repeats all', () => {
  const account = { fgtsAccountCode: '1-1', employer: 'A', balance: 'R$ 9.000,00', financeValue: 'R$ 1.234,50' };
  const accountList = [account, { ...account, fgtsAccountCode: '2-2', financeValue: 'R$ 0,00' }];
  const draft = { ...newDraft(operation, 4), accountList, finalidade: 1, listaSaqueConta: [] };
  expect(amortizationOf(draft)).toMatchObject({
    numeroOperacao: '880002',
    finalidade: 4,
    listaSaqueConta: [{ numeroConta: '1-1', valorConta: '1234.50' }],
  });
  const registered = { numeroPropostaFgts: 7 };
  expect(confirmationOf({ ...draft, registered })).toEqual({ ...amortizationOf(draft), ...registered });
});

async function reachAccounts(purpose: string, open: () => Promise<unknown> = () => enter('FgtsUse')) {
  await open();
  await press('Financiamento imobiliário');
  await press(purpose);
  await press('Continuar');
  await see('Escolha seu estado civil.');
  await press('Estado civil');
  await press('Solteiro');
  await press('Continuar');
}

test('the fund pays part of the loan if there is an amount to use', async () => {
  const before = debt();
  await reachAccounts('Diminuir as parcelas');
  await see('Quanto você quer amortizar?');
  await press('Continuar');
  await see(/É necessário que o valor seja maior que R\$ 0,00/);
  await press(/^ok$/i);
  await type('Construtora Vale Claro', 'R$ 10.000,00');
  await press('Continuar');
  await see('Confira o que sai de cada conta');
  await press('Continuar');
  await press('Usar R$ 10.000,00 do FGTS');
  await type('Senha de 8 dígitos', '11223344');
  await pressEnter();
  await see('Uso do FGTS confirmado');
  expect(Math.abs(before - debt() - 1_000_000)).toBeLessThan(200);
  expect(routes().map(({ name }) => name)).not.toContain('RequestConfirmation');
});

test('after a confirmation without an answer, another one needs the customer, and the balances tell if it was carried out', async () => {
  await enter();
  const confirm = async (amount: string) => {
    await reachAccounts('Diminuir as parcelas', () => BundleManager.openBundle(BUNDLES.IMOBILIARIO, { params: {} }, 'FgtsUse'));
    await type('Construtora Vale Claro', amount);
    await press('Continuar');
    await see('Confira o que sai de cada conta');
    await press('Continuar');
    await press(`Usar ${amount} do FGTS`);
  };
  const sign = async () => {
    await type('Senha de 8 dígitos', '11223344');
    await pressEnter();
  };
  gateway.at(requestProposal, () => Promise.reject(new Error('The connection dropped')));
  gateway.at(getListOfAccounts, (pass) => (gateway.sent(requestProposal) > 0 ? answering(503)(pass) : pass()));
  await confirm('R$ 10.000,00');
  await sign();
  await see(/^Ainda não sabemos/);
  await press(/^ok$/i);
  // The balances from before the confirmation would suggest that nothing was taken.
  await waitFor(() => expect(screen.queryAllByText(/^Conta .+, saldo de/)).toHaveLength(0));
  gateway.at(getListOfAccounts);
  await press('Tentar de novo');
  await see(/^Conta .+, saldo de R\$/);

  gateway.at(requestProposal, lostAfter);
  await confirm('R$ 2.000,00');
  await press(/mesmo assim$/);
  await sign();
  await see('Uso do FGTS confirmado');
});

test("a loan can be settled even if the bank doesn't say how much to take from each account", async () => {
  gateway.at(
    getListOfAccounts,
    rewritten((name, value) => (name === 'financeValue' ? 'R$ 0,00' : value)),
  );
  await reachAccounts('Quitar o financiamento');
  await type('Construtora Vale Claro', 'R$ 10.000,00');
  await press('Continuar');
  await see('Confira o que sai de cada conta');
});

test("a loan can't use the fund while nobody knows whether it has been renegotiated", async () => {
  gateway.at(consultOperationData, answering(422, { error: 'Operação não encontrada' }));
  await reachAccounts('Quitar o financiamento');
  await see('Operação não encontrada');
  expect(screen.queryAllByText('Continuar')).toHaveLength(1);
});

test("a renegotiated loan can't use the fund, and nothing is promised", async () => {
  gateway.at(consultOperationData, answering(200, { indicadorOperacaoRenegociacao: 'S' }));
  await reachAccounts('Quitar o financiamento');
  await see(/perda ou renegociação/);
  expect(screen.queryByText('Seu FGTS paga tudo o que falta.')).toBeNull();
  expect(screen.queryAllByText('Continuar')).toHaveLength(1);
});

test('whoever lets the bank debit what is overdue reads how much that is', async () => {
  await enter('DirectDebtRequestHome');
  await press('Financiamento imobiliário');
  await press('Pagar por débito em conta');
  await press(/^Agência/);
  (await screen.findByRole('switch', { name: /^Autorizo o débito/ })).click();
  (await screen.findByRole('switch', { name: /^Debitar parcelas vencidas/ })).click();
  await press('Autorizar e continuar');
  const { now } = sandbox.bank.clock;
  await see(`${writeMoney(debtOf(loan(), now(), overdueInstalments(loan(), now())))} até hoje, debitados depois`);
});

test('instalments are debited from the next one on, or paid with slips again', async () => {
  // Only whoever lets the bank debit what is overdue needs to know how much that is.
  gateway.at(listActiveOperations, answering(500));
  gateway.at(getPaymentQuestionsV2, answering(422, { error: 'Linha de crédito não encontrada' }));
  await enter('DirectDebtRequestHome');
  const sign = async (label: string) => {
    await press(label);
    await type('Senha de 8 dígitos', '11223344');
    await pressEnter();
  };
  await press('Financiamento imobiliário');
  await press('Pagar por débito em conta');
  await press(/^Agência/);
  await press('Autorizar e continuar');
  const [, next] = loan().instalments.filter(({ paidOn }) => !paidOn);
  await see(`${writeMoney(next.amount)} em ${dayText(next.due)}`);
  await sign('Autorizar débito');
  await see('Débito autorizado');
  const debits = () => loan().instalments.filter(({ debit }) => debit).length;
  expect(debits()).toBe(76);
  expect(overdueInstalments(loan(), sandbox.bank.clock.now())).toHaveLength(1);

  await enterBundle(BUNDLES.IMOBILIARIO, () => sandbox.logIn('bento'), 'DirectDebtRequestHome');
  await press('Financiamento imobiliário');
  await press('Voltar a pagar por boleto');
  gateway.at(requestDirectDebit, lostAfter);
  await sign('Voltar ao boleto');
  await see('Você volta a pagar por boleto');
  await waitFor(() => expect(debits()).toBe(0));
});
