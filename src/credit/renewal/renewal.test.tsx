import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { press, routes, see, type } from '@/journeys/flow/testing';
import { answering, gateway, rewritten, sandbox, withoutEntries } from '@/journeys/testing';
import { debtOf, payrollMarginOf, writeMoney } from '@/sandbox';
import { CreditCloudJourneyService } from '../contracting/back-end/operations';
import { getCreditLinesForClient } from '../lines/operations';
import { enterLoans, now, openRenovationLoan, termsFor } from '../loans/testing';
import { authorise, preparePersonalCredit, signContract } from '../testing';
import { loadRules } from './operations';

preparePersonalCredit();

/** Up to the summary of a renewal with R$ 500,00 more. */
async function renew(readNews?: () => Promise<unknown>) {
  const { marina, loan } = await openRenovationLoan('Renovar empréstimo');
  const [before, debt] = [marina.accounts[0].balance, debtOf(loan, now())];
  await screen.findByRole('checkbox', { checked: true });
  await press('Continuar');
  await type('Valor a mais', '500,00');
  await press('Continuar');
  await press('Ver parcelas');
  await readNews?.();
  await press(/^(24 x de|24 parcelas)/);
  await press('Continuar');
  await press('Continuar sem seguro');
  await authorise();
  await see('Saldo quitado');
  return { marina, loan, before, debt };
}

test('a renewal pays off the selected loan, and only the remaining money reaches the account', async () => {
  // Less than the loan's balance, so this limit is only for additional money.
  gateway.at(
    getCreditLinesForClient,
    rewritten((name, value) => (name === 'valorLimiteDisponivel' ? 1000 : value)),
  );
  const { marina, loan, before, debt } = await renew();
  await see(/^Se houver, acaba agora/);
  await signContract();
  await see('Empréstimo contratado');
  expect([loan.endedAs, marina.loans.at(-1)?.amount, marina.accounts[0].balance]).toEqual([
    'renewed',
    debt + 50_000,
    before + 50_000,
  ]);
  // The order names the loan as the bank listed it.
  expect(gateway.lastTo(CreditCloudJourneyService.acceptProposalV3).listaOperacaoRenegociado).toMatchObject([
    { numeroContratoOperacao: loan.contract, valorRenegociadoRenegociado: debt / 100 },
  ]);
});

test('if the bank lends another amount than asked for, the customer reads before signing how much of it is left', async () => {
  const { simulateOfferV2 } = CreditCloudJourneyService;
  const lessThanAsked = () => Number((gateway.lastTo(simulateOfferV2).valorSolicitado - 200).toFixed(2));
  gateway.at(
    simulateOfferV2,
    rewritten((name, value) =>
      name === ''
        ? { ...(value as object), indicadorRecalculoValorFinanciado: 'S', valorTotalFinanciado: lessThanAsked() }
        : value,
    ),
  );
  const { marina, before } = await renew(() => press(/^Entendi$/i));
  await see('R$ 300,00');
  await signContract();
  await see('Empréstimo contratado');
  expect(marina.accounts[0].balance).toBe(before + 30_000);
});

test('if a part of the loan has been repaid in the meantime, the renewal begins again, because the customer has signed another debt', async () => {
  const { marina, loan, before } = await renew();
  sandbox.bank.repay({ loan, amount: 10_000 });
  await signContract();
  await see(/O saldo devedor mudou/);
  expect([loan.endedAs, marina.accounts[0].balance]).toEqual([undefined, before]);
});

test("whoever has owed an instalment for more than a month isn't offered to renew another loan", async () => {
  const { marina } = sandbox.bank.customers;
  sandbox.bank.lend({ ...termsFor(marina), account: undefined });
  sandbox.bank.clock.advance(65);
  await enterLoans('marina');
  await press('Crédito para reforma');
  await see('Taxas e condições');
  expect(screen.queryByText('Renovar empréstimo')).toBeNull();
});

test("without an account a loan is renewed with the line for such customers, even if the bank doesn't list that", async () => {
  gateway.at(getCreditLinesForClient, withoutEntries);
  gateway.at(loadRules, answering(422, { error: 'Regras indisponíveis' }));
  await enterLoans('rafael');
  await press('Crédito Pessoal');
  await press('Renovar empréstimo');
  await screen.findByRole('checkbox', { checked: true });
  await see('Juros: 4,90% ao mês');
  expect(routes().at(-1)).toMatchObject({ name: 'Contracts', params: { trackingOptions: { eventPrefix: 'cdc2976' } } });
});

test("the totals of a payroll loan's renewal start with the free margin, but the new loan only pays off the debt", async () => {
  const { otavio } = sandbox.bank.customers;
  const payroll = { ...termsFor(otavio), line: { code: 2882, name: 'Consignado' }, date: new Date(2026, 10, 1) };
  const loans = [sandbox.bank.lend(payroll), sandbox.bank.lend(payroll)];
  const debt = 2 * debtOf(loans[0], now());
  const margin = payrollMarginOf(otavio) ?? 0;
  expect(margin).toBeGreaterThan(0);
  await enterLoans('otavio');
  await press('Renovar empréstimos');
  await see('Margem livre');
  expect(await see(writeMoney(margin))).toHaveLength(3);
  await press('Marcar todos');
  await see(writeMoney(margin + debt));
  await see(writeMoney(margin + 2 * loans[0].instalment));
  await press('Continuar');
  await see(writeMoney(debt));
});
