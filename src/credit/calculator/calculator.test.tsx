/*
 * Opens the calculator from the credit centre and checks that it turns down a count of 0 before it
 * calculates a single instalment.
 */
import { test } from 'vitest';
import { press, see, type } from '@/journeys/flow/testing';
import { enterCredit, preparePersonalCredit } from '../testing';

preparePersonalCredit();

test('the calculator shows what a debt would cost here', async () => {
  await enterCredit('rafael', 'CentralCreditAccountHolderLoanOptions');
  await press('Calculadora de parcelas');
  await type(/^Saldo devedor/, '1.000,00');
  await type(/^Quantidade de parcelas/, '0');
  await press('Calcular');
  await see('Informe a quantidade de parcelas.');
  await type(/^Quantidade de parcelas/, '1');
  await press('Calcular');
  // One month's interest at the sandbox's rate of 1.89%: 1000 × 1.0189 = 1018.90.
  await see(/^1 x de R\$\s1\.018,90$/);
});
