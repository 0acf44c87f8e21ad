import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { balanceOf } from '@/e2e/steps/balanceOf';
import { expectBooked, expectResult } from '@/e2e/steps/followMoney';

test('a customer pays the last instalment of a loan early, for less than its full amount', async () => {
  const page = await openBank();
  const button = (name: string | RegExp) => page.getByRole('button', { name }).last();
  const cents = (text = '') => Number(text.replace(/\D/g, ''));
  await logIn(page);
  const before = await balanceOf(page);

  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(/^Empréstimos/).click();
  await button(/^Meus empréstimos/).click();
  await button(/^Crédito para reforma/).click();
  await button(/^Pagar ou antecipar parcelas/).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);

  await button(/^Pagar ou antecipar parcelas/).click();
  await page.getByText('Últimas').click();
  const last = page.getByRole('checkbox', { name: /^36 de 36/ });
  await last.click();
  const [price, onItsDay] = ((await last.innerText()).match(/\d+,\d\d/g) ?? []).map(cents);
  expect(price).toBeLessThan(onItsDay);
  await button(/^Continuar/).click();
  await button(/^Débito em conta/).click();
  await page.getByRole('textbox', { name: 'Senha de 8 dígitos' }).fill('11223344');
  const action = await button(/^Pagar R\$/).innerText();
  await button(/^Pagar R\$/).click();
  await page.getByRole('heading', { name: 'Pagamento realizado' }).waitFor();
  expect(await expectResult(page, action)).toBe(price);
  expect(await accessibilityProblems(page)).toEqual([]);

  // Going back must lead to the loan and not to the signature.
  await page.goBack();
  await button(/^Pagar ou antecipar parcelas/).waitFor();
  await button('Voltar').click();
  await page.getByRole('heading', { name: 'Meus empréstimos' }).waitFor();
  await expectBooked(page, before, -price);
});
