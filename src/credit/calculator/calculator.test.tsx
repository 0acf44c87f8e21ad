import { test } from 'vitest';
import { press, see, type } from '@/journeys/flow/testing';
import { answering, gateway } from '@/journeys/testing';
import { enterCredit, preparePersonalCredit } from '../testing';
import { simulateCdcInstalments } from './operations';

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
  await see(/^1 x de R\$\s1\.018,90$/);
  await press(/^entendi$/i);
  gateway.at(simulateCdcInstalments, answering(200, { valorTotalPrestacoes: 90, valorPrestacao: 45 }));
  await press('Calcular');
  await see(/^1 x de R\$\s45,00$/);
});
