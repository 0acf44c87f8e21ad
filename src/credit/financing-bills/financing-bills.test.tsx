/*
 * Opens the bills screen as sandbox customers and follows a bill up to its slip. Between them, the
 * tests cover overdue, debited and untold instalments.
 */
import { expect, test } from 'vitest';
import { press, see } from '@/journeys/flow/testing';
import { answering, gateway, sandbox } from '@/journeys/testing';
import { overdueInstalments } from '@/sandbox';
import { now, paySlipOf } from '../loans/testing';
import { openSlipOf } from '../repayment/sandbox';
import { enterCredit, preparePersonalCredit } from '../testing';
import { getResume } from './operations';

preparePersonalCredit();

test('the overdue instalment of a loan is listed first, and paying it brings the loan up to date', async () => {
  const [loan] = (await enterCredit('bento', 'FinancingBills')).loans;
  expect((await see(/^(Parcelas vencidas|Próxima parcela)$/)).map((row) => row.textContent)).toEqual([
    'Parcelas vencidas',
    'Próxima parcela',
  ]);
  await press('Parcelas vencidas');
  await see('Copiar código');
  // The slip for overdue instalments asks for more than one plain instalment.
  expect(openSlipOf(loan)?.amount).toBeGreaterThan(loan.instalment);
  paySlipOf(loan);
  expect(overdueInstalments(loan, now())).toEqual([]);
});

test('the instalments of a debited loan are shown, and an overdue one can still be paid with a slip', async () => {
  const bento = await enterCredit('bento', 'FinancingBills');
  // The customer is only known after entering, so the debit is set up afterwards and the screen is
  // entered a second time to show it.
  sandbox.bank.payFrom(bento.loans[0], bento.accounts[0]);
  await enterCredit('bento', 'FinancingBills');
  await see(/, debitada em /);
  await press('Parcelas vencidas');
  await see('Copiar código');
});

test('the next instalment can be paid by bill even if the bank tells nothing about it', async () => {
  // With the indicator but no figures, `billsOf` still offers the next instalment, with an empty
  // value and date.
  gateway.at(getResume, answering(200, { billIndicator: true }));
  await enterCredit('marina', 'FinancingBills');
  await press('Próxima parcela');
  await see('Copiar código');
});
