import { screen, waitFor } from '@testing-library/react';
import { expect, onTestFinished, test } from 'vitest';
import { KovNavigation, pressBack } from '@/core/navigation';
import { press, routes, see, stack, type } from '@/journeys/flow/testing';
import { answering, gateway, hurry, lostAfter, rewritten, sandbox, without } from '@/journeys/testing';
import { charges, payCharge } from '@/payments/checkout/register/sandbox';
import { debtOf, overdueInstalments, writeMoney } from '@/sandbox';
import { enterLoans, now, numbersOf, openRenovationLoan, paySlipOf, signWith } from '../loans/testing';
import { consultRenewalPermission } from '../renewal/operations';
import { preparePersonalCredit } from '../testing';
import {
  AmortizationOptionsService,
  consultPaymentOptions,
  findLoanPayment,
  listSkippable,
  loadLimitedParcels,
  loadList,
  loadListNC,
  payLoan,
  requestCheckout,
  skipInstalment,
} from './operations';
import { openSlipOf } from './sandbox';

preparePersonalCredit({ CheckoutPayment: { screen: () => <p>Checkout</p> } });

test('the last instalments are paid once, from the account in use and at the price shown, even if the response is lost', async () => {
  gateway.at(loadLimitedParcels, answering(200, { parcelasPagaveis: 3 }));
  gateway.at(payLoan, lostAfter);
  const { marina, loan } = await openRenovationLoan('Pagar ou antecipar parcelas');
  const [inUse] = marina.accounts;
  const [before, price] = [inUse.balance, debtOf(loan, now(), loan.instalments.slice(-2))];
  marina.accounts.reverse(); // another account is now the first one
  await press('Últimas');
  await see('33 DE 36');
  await press('Marcar todas');
  await press('34 de 36');
  await see('Marcar todas');
  await press(`Continuar · ${writeMoney(price)}`);
  await press('Débito em conta');
  await signWith(/^Pagar R\$/);
  await see('Pagamento realizado');
  expect([inUse.balance, numbersOf(loan).at(-1), gateway.sent(payLoan)]).toEqual([before - price, 34, 1]);
  expect(stack()).toEqual(['MyLoans', 'LoanDetails', 'LoanPaid']);
  expect(routes().at(-1)?.params.trackingOptions).toEqual({ eventPrefix: `cdc${loan.line.code}` });
  KovNavigation.navigation?.goBack();
  await see('9 de 36');
});

test("after a lost answer, instalments aren't called paid because the bank knows the order", async () => {
  gateway.at(payLoan, answering(504));
  gateway.at(findLoanPayment, answering(200, { identificadorPagamento: '1' }));
  await openRenovationLoan('Diminuir o valor das parcelas');
  await type('Valor', '2.000,00');
  for (const step of ['Calcular nova parcela', 'Continuar', 'Débito em conta']) await press(step);
  await see(/^Pagar R\$/);
  onTestFinished(hurry());
  await signWith(/^Pagar R\$/);
  await see(/^Ainda não sabemos/);
});

test('customers in arrears see which instalments are overdue', async () => {
  gateway.at(
    loadList,
    rewritten((_, value) => (value === '15.01.2027' ? '15.12.2026' : value)),
  );
  await openRenovationLoan('Pagar ou antecipar parcelas');
  await see(/^Vencida em 15\/12\/2026/);
  expect(screen.getAllByText(/Vencida/)).toHaveLength(1);
});

test('a payment from the savings reduces every instalment to the amount shown', async () => {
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
  await see(writeMoney(loan.instalments[35].amount));
  expect(loan.instalments[35].amount).toBeLessThan(loan.instalment);
});

test.each([
  ['Diminuir o valor das parcelas', ['Calcular nova parcela', 'Continuar', 'Débito em conta'], /^Pagar R\$/],
  ['Pular uma parcela', ['15/01/2027', 'Pular parcela'], /^Pular a parcela/],
])(
  '%s: after a payment on another phone, the instalments that the customer has read are refused and calculated again',
  async (option, steps, signs) => {
    const { marina, loan } = await openRenovationLoan(option);
    const before = marina.accounts[0].balance;
    if (option !== 'Pular uma parcela') await type('Valor', '2.000,00');
    for (const step of steps) await press(step);
    await see(signs);
    sandbox.bank.repay({ loan, amount: 300_000 });
    await signWith(signs);
    await see(/valor das? parcelas? mudou/);
    expect([marina.accounts[0].balance, numbersOf(loan).length]).toEqual([before, 29]);
    await press('OK');
    if (option === 'Pular uma parcela') return;
    pressBack();
    pressBack();
    await see('Calcular nova parcela');
  },
);

test('the checkout pays the selected instalment, and an unknown payment method returns to the list', async () => {
  const listaAmortizacao = [{ codigoTipoAmortizacao: 10 }, { codigoTipoAmortizacao: 2 }];
  gateway.at(AmortizationOptionsService.loadList, answering(200, { listaAmortizacao }));
  const { marina, loan } = await openRenovationLoan('Pagar ou antecipar parcelas');
  await press('8 de 36');
  await press(/^Continuar/);
  gateway.at(requestCheckout, answering(200, { status: 'recebido' }));
  await press('Kov Pay');
  await see('Erro ao iniciar o pagamento.');
  await press(/^ok$/i);
  gateway.at(requestCheckout);
  await press('Kov Pay');
  await see('Checkout');
  const [charge] = charges(sandbox.bank).slice(-1);
  payCharge(sandbox.bank, { charge, kind: 'DEB', from: { account: marina.accounts[0] } });
  expect(numbersOf(loan)[0]).toBe(9);
  pressBack();
  await press('Outra forma');
  await waitFor(() => expect(stack()).toEqual(['MyLoans']));
});

test('without an account instalments are paid with a slip, which replaces the previous one', async () => {
  const [loan] = (await enterLoans('rafael')).loans;
  await press('Crédito Pessoal');
  await press('Pagar ou antecipar com boleto');
  await press('Gerar boleto da parcela');
  await see('Copiar código');
  const first = openSlipOf(loan);
  expect([first?.amount, routes().at(-1)?.name]).toEqual([loan.instalment, 'GeneratedBill']);
  await enterLoans('rafael');
  await press('Crédito Pessoal');
  await see('Boleto aguardando pagamento');
  await press('Pagar ou antecipar com boleto');
  await press('Escolher parcelas');
  await press('Parcela 5 de 12');
  await press(/^Gerar boleto ·/);
  await press('Ver boleto');
  await waitFor(() => expect(stack()).toEqual(['GeneratedSlip']));
  paySlipOf(loan);
  expect([first?.isCancelled, numbersOf(loan)[0]]).toEqual([true, 6]);
});

test('without an account the next instalment can be paid even if the bank refuses to list the ways and the instalments', async () => {
  gateway.at(consultPaymentOptions, answering(422, { error: 'Opções indisponíveis' }));
  gateway.at(loadListNC, answering(422, { error: 'Extrato indisponível' }));
  const [loan] = (await enterLoans('rafael')).loans;
  await press('Crédito Pessoal');
  await press('Pagar ou antecipar com boleto');
  await see('Extrato indisponível');
  await press('Gerar boleto da parcela');
  await see('Copiar código');
  expect(openSlipOf(loan)?.amount).toBe(loan.instalment);
});

test("options that the bank doesn't tell are offered, and the next screen tells what this loan allows", async () => {
  gateway.at(consultPaymentOptions, answering(422, { error: 'Opções indisponíveis' }));
  gateway.at(consultRenewalPermission, without('indicadorPermiteRenovacao', 'codigoLinhaCredito'));
  gateway.at(listSkippable, answering(200, { listaParcela: [] }));
  await openRenovationLoan('Pular uma parcela');
  await see('Nenhuma parcela pode ser pulada agora');
  KovNavigation.navigation?.goBack();
  await see('Diminuir o valor das parcelas');
  await press('Renovar empréstimo');
  await see('O que você quer renovar?');
});

test('a skipped instalment is debited after the last one, and recognised after a lost answer', async () => {
  gateway.at(skipInstalment, lostAfter);
  const { loan } = await openRenovationLoan('Pular uma parcela');
  await see('Qual parcela você quer pular?');
  await press('15/01/2027');
  await see('Novo vencimento');
  await see(/pode não cobrir o novo prazo/);
  await press('Pular parcela');
  await signWith(/^Pular a parcela/);
  await see('A parcela ficou para 15/06/2029');
  sandbox.bank.clock.advance(10);
  expect([numbersOf(loan)[0], overdueInstalments(loan, now())]).toEqual([8, []]);
  expect(loan.instalments[35].debit?.amount).toBeGreaterThan(loan.instalment);
});

test("an instalment hasn't been skipped by an order that never arrived because another phone has skipped the next one", async () => {
  const { loan } = await openRenovationLoan('Pular uma parcela');
  gateway.at(skipInstalment, (pass) => {
    sandbox.bank.postpone(loan, numbersOf(loan)[1]);
    return answering(504)(pass);
  });
  await press('15/01/2027');
  await press('Pular parcela');
  await signWith(/^Pular a parcela/);
  await see(/^Ainda não sabemos se “Pular a parcela/);
});

test('if the connection breaks off, the loan shows nothing from before the order, and everything once the connection is back', async () => {
  await openRenovationLoan('Pular uma parcela');
  await press('15/01/2027');
  const mendLine = gateway.cutLineAfter(skipInstalment);
  onTestFinished(hurry());
  await press('Pular parcela');
  await signWith(/^Pular a parcela/);
  await see(/^Ainda não sabemos se “Pular a parcela/);
  await press(/^ok$/i);
  await see(/^Não foi possível consultar as parcelas/);
  expect(screen.queryByText(/Próxima parcela/)).toBeNull();
  mendLine();
  await see('15/02/2027');
  await waitFor(() => expect(screen.queryByText(/^Não foi possível/)).toBeNull());
});
