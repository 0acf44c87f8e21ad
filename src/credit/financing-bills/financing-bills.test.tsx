import { expect, test } from 'vitest';
import { press, see } from '@/journeys/flow/testing';
import { overdueInstalments } from '@/sandbox';
import { now, paySlipOf } from '../loans/testing';
import { openSlipOf } from '../repayment/sandbox';
import { enterCredit, preparePersonalCredit } from '../testing';

preparePersonalCredit();

test('the overdue instalment of a loan is listed first, and paying it brings the loan up to date', async () => {
  const [loan] = (await enterCredit('bento', 'FinancingBills')).loans;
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
