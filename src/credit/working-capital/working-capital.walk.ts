import { expect, test } from 'vitest';
import { logInAs } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { balanceOf } from '@/e2e/steps/balanceOf';
import { expectBooked, expectResult } from '@/e2e/steps/followMoney';

test('a company simulates and signs working capital and receives the money', async () => {
  const page = await openBank();
  await logInAs.company(page);
  const before = await balanceOf(page);
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  const heading = (name: string) => page.getByRole('heading', { name }).waitFor();

  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(/^Empréstimos/).click();
  await button(/^Capital de giro/).click();
  await page.getByRole('textbox', { name: 'Valor do empréstimo' }).fill('500000');
  await button('Continuar').click();
  await page.getByText('1 parcela').click();
  await page.getByText('12 parcelas').click();
  await button('Continuar').click();
  await page.getByRole('checkbox', { name: /^Aval dos sócios/ }).click();
  await button('Continuar').click();
  await button('Simular').click();
  const instalments = await page.getByText(/^12 x de/).innerText();
  expect(await accessibilityProblems(page)).toEqual([]);
  await button('Quero contratar').click();

  await button('Autorizar e continuar').click();
  await heading('Cédula de Crédito Bancário');
  await button('Li e concordo').click();
  await heading('Declaração de Uso dos Recursos');
  await button('Li e concordo').click();
  await heading('Confira e assine');
  expect(await accessibilityProblems(page)).toEqual([]);
  await button(/^Contratar R\$\s5\.000,00/).click();
  await page.getByRole('textbox', { name: 'Senha de 6 dígitos' }).fill('112233');
  await page.keyboard.press('Enter');

  await heading('Capital de giro contratado');
  await page.getByText(instalments).waitFor();
  await expectBooked(page, before, await expectResult(page, 'Contratar R$ 5.000,00'));
});
