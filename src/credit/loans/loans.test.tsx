import { screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import '@/bundles/qel-central-credito-pf-qelapp';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { writeReais } from '@/journeys/amounts/amounts';
import { prepareStage, press, routes, see, type } from '@/journeys/flow/testing';
import { journeyScreens } from '@/journeys/screens';
import { answering, lostAfter, standBefore } from '@/journeys/testing';
import { charges, payCharge } from '@/payments/checkout/register/sandbox';
import { type Customer, debtOf, type Loan, openInstalments, overdueInstalments, startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { type CreditOperation, getSummary, postListCreditOperations } from '../contracts/operations';
import { waitingProposalsOf } from '../contracts/sandbox';
import { AmortizationOptionsService, consultTicket, loadLimitedParcels, payLoan } from '../repayment/operations';
import { openSlipOf } from '../repayment/sandbox';
import { authorise, enterCredit, signContract } from '../testing';
import { loansOf } from './list/list';
import { cancelOperation, loadLimit, loadToken } from './operations';

defineBundle({
  name: BASE_BUNDLE,
  shared: journeyScreens,
  scenes: { HomeTabContainer: { screen: () => <p>Início</p> }, CheckoutPayment: { screen: () => <p>Checkout</p> } },
});
prepareStage(new Date(2027, 0, 10, 12));

let sandbox: ReturnType<typeof startSandbox>;
let gateway: ReturnType<typeof standBefore>;
beforeEach(() => {
  sandbox = startSandbox();
  gateway = standBefore(sandbox.bank);
});

const enter = (who: 'marina' | 'bento' | 'rafael' | 'otavio', route = 'MyLoans') => enterCredit(() => sandbox.logIn(who), route);
const names = () => routes().map(({ name }) => name);
const now = () => sandbox.bank.clock.now();
const numbersOf = (loan: Loan) => openInstalments(loan).map(({ number }) => number);
const termsFor = (owner: Customer) => ({
  owner,
  account: owner.accounts[0],
  line: { code: 2997, name: 'Empréstimo novo' },
  amount: 100_000,
  count: 6,
  monthlyRate: 3,
});

async function openRenovationLoan(action: string) {
  const marina = await enter('marina');
  await press('Crédito para reforma');
  await press(action);
  return { marina, loan: marina.loans[0] };
}
async function signWith(button: RegExp) {
  await see(button);
  await type(/^Senha de 8 dígitos/, '11223344');
  await press(button);
}
function paySlipOf(loan: Loan) {
  const slip = openSlipOf(loan);
  if (!slip) throw new Error('No slip is waiting');
  sandbox.bank.slips.pay({ slip, from: { account: sandbox.bank.customers.aurora.accounts[0] } });
}

test('account holders see only what runs, and a count of none hides the list', () => {
  const listaOperacao = [2, 5, 21].map((codigoEstadoAtualContrato) => ({ codigoEstadoAtualContrato }) as CreditOperation);
  expect(loansOf({ listaOperacao }, true)).toEqual([listaOperacao[0], listaOperacao[2]]);
  expect(loansOf({ listaOperacao, quantidadeOperacao: 3 }, false)).toEqual(listaOperacao);
  expect(loansOf({ listaOperacao, quantidadeOperacao: 0 }, false)).toEqual([]);
  expect(loansOf({}, true)).toEqual([]);
});

test('a list that failed is tried again, and without loans or a limit it points to the manager', async () => {
  gateway.at(postListCreditOperations, answering(422, { error: 'Fora do ar' }));
  gateway.at(loadLimit, answering(200, { valorLimiteDisponivel: 0 }));
  await enter('otavio');
  await see(/Erro ao obter lista de empréstimos\s+Fora do ar/);
  gateway.at(postListCreditOperations);
  await press('Tentar de novo');
  await see('Hmm, você ainda não tem operações ativas.');
});

test('without a token the details lead back to the list', async () => {
  gateway.at(loadToken, answering(200, { token: '' }));
  await enter('marina');
  await press('Crédito para reforma');
  await see('Erro ao obter token de autenticação.');
  expect(names()).toEqual(['MyLoans']);
});

test('the last instalments are paid once, at the price shown, although the answer is lost', async () => {
  gateway.at(loadLimitedParcels, answering(200, { parcelasPagaveis: 3 }));
  gateway.at(payLoan, lostAfter);
  const { marina, loan } = await openRenovationLoan('Pagar ou antecipar parcelas');
  const [before, price] = [marina.accounts[0].balance, debtOf(loan, now(), loan.instalments.slice(-2))];
  await press('Últimas');
  await see('33 DE 36');
  await press('Marcar todas');
  await press('34 de 36');
  await see('Marcar todas');
  await press(`Continuar · ${writeReais(price)}`);
  await press('Débito em conta');
  await signWith(/^Pagar R\$/);
  await see('Pagamento realizado');
  expect([marina.accounts[0].balance, numbersOf(loan).at(-1), gateway.sent(payLoan)]).toEqual([before - price, 34, 1]);
  expect(names()).toEqual(['MyLoans', 'LoanDetails', 'LoanPaid']);
  await see('9 de 36');
});

test('an amount from the savings lowers every instalment to what was shown', async () => {
  const { marina, loan } = await openRenovationLoan('Diminuir o valor das parcelas');
  const before = marina.accounts[1].balance;
  await type('Valor', '99.000,00');
  await press('Calcular nova parcela');
  await see(/^Informe menos de/);
  await type('Valor', '2.000,00');
  await press('Calcular nova parcela');
  await press('Continuar');
  await see('Boleto');
  expect(screen.queryByText('Kov Pay')).toBeNull();
  await press('Débito na poupança');
  await signWith(/^Pagar R\$.2\.000,00/);
  await see('Pagamento realizado');
  expect([marina.accounts[1].balance, numbersOf(loan).length]).toEqual([before - 200_000, 29]);
  await see(writeReais(loan.instalments[35].amount));
  expect(loan.instalments[35].amount).toBeLessThan(loan.instalment);
});

test('the checkout pays the picked instalment, and an unknown means leads to the list', async () => {
  const listaAmortizacao = [{ codigoTipoAmortizacao: 10 }, { codigoTipoAmortizacao: 2 }];
  gateway.at(AmortizationOptionsService.loadList, answering(200, { listaAmortizacao }));
  const { marina, loan } = await openRenovationLoan('Pagar ou antecipar parcelas');
  await press('8 de 36');
  await press(/^Continuar/);
  await press('Kov Pay');
  await see('Checkout');
  const [charge] = charges(sandbox.bank).slice(-1);
  payCharge(sandbox.bank, { charge, kind: 'DEB', from: { account: marina.accounts[0] } });
  expect(numbersOf(loan)[0]).toBe(9);
  await press('Outra forma');
  await waitFor(() => expect(names()).toEqual(['MyLoans']));
});

test('without an account instalments are paid by a slip, which takes the place of the one before', async () => {
  const [loan] = (await enter('rafael')).loans;
  await press('Crédito Pessoal');
  await press('Pagar ou antecipar com boleto');
  await press('Gerar boleto da parcela');
  await see('Copiar código');
  const first = openSlipOf(loan);
  expect([first?.amount, routes().at(-1)?.name]).toEqual([loan.instalment, 'GeneratedBill']);
  await enter('rafael');
  await press('Crédito Pessoal');
  await see('Boleto aguardando pagamento');
  await press('Pagar ou antecipar com boleto');
  await press('Antecipar parcelas');
  await press('Parcela 5 de 12');
  await press(/^Gerar boleto ·/);
  await press('Ver boleto');
  await waitFor(() => expect(names()).toEqual(['GeneratedSlip']));
  paySlipOf(loan);
  expect([first?.isCancelled, numbersOf(loan)[0]]).toEqual([true, 6]);
});

test('a skipped instalment is debited after the last one', async () => {
  const { loan } = await openRenovationLoan('Pular uma parcela');
  await see('Qual parcela você quer pular?');
  await press('15/01/2027');
  await see('Novo vencimento');
  await press('Pular parcela');
  await signWith(/^Confirmar$/i);
  await see('A parcela ficou para 15/06/2029');
  sandbox.bank.clock.advance(10);
  expect([numbersOf(loan)[0], overdueInstalments(loan, now())]).toEqual([8, []]);
  expect(loan.instalments[35].debit?.amount).toBeGreaterThan(loan.instalment);
});

test('a loan that was paid out is cancelled only by its slip; a proposal at once', async () => {
  const { marina } = sandbox.bank.customers;
  const loan = sandbox.bank.lend(termsFor(marina));
  const line = { code: 2306, name: 'Proposta nova' };
  waitingProposalsOf(marina).push({ ...termsFor(marina), line, contract: '77', date: now(), release() {} });
  async function cancel(name: string, warning: RegExp) {
    await enter('marina');
    await press(name);
    await press('Cancelar empréstimo');
    await see(warning);
    await press(/^CANCELAR EMPRÉSTIMO$/);
    await signWith(/^Confirmar$/i);
  }
  await cancel('Empréstimo novo', /^Vamos emitir um boleto/);
  await see(/só é cancelado quando/);
  expect([loan.endedAs, names()]).toEqual([undefined, ['GeneratedSlip']]);
  paySlipOf(loan);
  expect(loan.endedAs).toBe('cancelled');

  await cancel('Proposta nova', /^Esta ação não poderá ser desfeita/);
  await see('Empréstimo cancelado');
  expect(waitingProposalsOf(marina)).toEqual([]);
});

test('a slip that cannot be read leaves the loan its actions, and a cancellation that the bank denies is no success', async () => {
  sandbox.bank.lend(termsFor(sandbox.bank.customers.marina));
  gateway.at(consultTicket, answering(500));
  gateway.at(cancelOperation, answering(200, { indicadorEfetivacaoTransacao: 'N' }));
  await enter('marina');
  await press('Empréstimo novo');
  await press('Cancelar empréstimo');
  await press(/^CANCELAR EMPRÉSTIMO$/);
  await signWith(/^Confirmar$/i);
  await see(/O empréstimo não foi cancelado/);
  expect(names().at(-1)).toBe('CancelLoan');
});

test('a renewal settles the marked loan, and only what is on top reaches the account', async () => {
  const { marina, loan } = await openRenovationLoan('Renovar empréstimo');
  const [before, debt] = [marina.accounts[0].balance, debtOf(loan, now())];
  await screen.findByRole('checkbox', { checked: true });
  await press('Continuar');
  await type('Valor a mais', '500,00');
  await press('Continuar');
  await press('Ver parcelas');
  await press(/^(24 x de|24 parcelas)/);
  await press('Continuar');
  await press('Continuar sem seguro');
  await authorise();
  await see('Saldo quitado');
  await signContract();
  await see('Empréstimo contratado');
  expect([loan.endedAs, marina.loans.at(-1)?.amount, marina.accounts[0].balance]).toEqual([
    'renewed',
    debt + 50_000,
    before + 50_000,
  ]);
});

test('the overdue bill of a financing stands first, and paying it brings the financing up to date', async () => {
  const [loan] = (await enter('bento', 'FinancingBills')).loans;
  expect((await see(/^(Parcelas vencidas|Próxima parcela)$/)).map((row) => row.textContent)).toEqual([
    'Parcelas vencidas',
    'Próxima parcela',
  ]);
  await press('Parcelas vencidas');
  await see('Copiar código');
  expect(openSlipOf(loan)?.amount).toBeGreaterThan(loan.instalment);
  paySlipOf(loan);
  expect(overdueInstalments(loan, now())).toEqual([]);
});

test('without an account a loan is renewed on the line for such customers', async () => {
  await enter('rafael');
  await press('Crédito Pessoal');
  await press('Renovar empréstimo');
  await screen.findByRole('checkbox', { checked: true });
  await see('Juros: 4,9% ao mês');
  expect(routes().at(-1)).toMatchObject({ name: 'Contracts', params: { trackingOptions: { eventPrefix: 'cdc2976' } } });
});

test('the totals of a payroll renewal begin at the free margin, but the new loan only settles the debt', async () => {
  const { otavio } = sandbox.bank.customers;
  const payroll = { ...termsFor(otavio), line: { code: 2882, name: 'Consignado' }, date: new Date(2026, 10, 1) };
  const loans = [sandbox.bank.lend(payroll), sandbox.bank.lend(payroll)];
  const debt = 2 * debtOf(loans[0], now());
  await enter('otavio');
  await press('Renovar empréstimos');
  await see('Margem livre');
  expect(await see('R$ 350,00')).toHaveLength(3);
  await press('Marcar todos');
  await see(writeReais(35_000 + debt));
  await see(writeReais(35_000 + 2 * loans[0].instalment));
  await press('Continuar');
  await see(writeReais(debt));
});

test('an anticipated tax refund opens with its documents, or says why not and leads back', async () => {
  sandbox.bank.lend({ ...termsFor(sandbox.bank.customers.marina), count: 1, line: { code: 2098, name: 'Restituição' } });
  gateway.at(getSummary, answering(422, { error: 'Fora do ar' }));
  await enter('marina');
  await press('Restituição');
  await see(/Fora do ar/);
  expect(names()).toEqual(['MyLoans']);
  gateway.at(getSummary);
  await press('Restituição');
  await press('Resumo da operação');
  await waitFor(() => expect(names()).toEqual(['MyLoans', 'IrpfOperationDocuments', 'DocumentPreviewScreen']));
});
