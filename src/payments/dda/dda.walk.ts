/*
 * Drives one customer through the app in a browser, from the open slips to the payment, its result
 * page, the reduced list and the new balance. The steps share one page, so their order matters,
 * and the balance is read first to have something to compare with at the end.
 */
import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { balanceOf } from '@/e2e/steps/balanceOf';
import { expectResult } from '@/e2e/steps/followMoney';

test('a customer pays a current and an overdue slip with one password, and both disappear from the list', async () => {
  const page = await openBank();
  // Takes the last match, because Playwright refuses to click when a locator finds several
  // elements.
  const button = (name: string | RegExp) => page.getByRole('button', { name }).last();
  await logIn(page);
  const before = await balanceOf(page);

  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(/^Pagamentos/).click();
  await button(/^Agenda de boletos/).click();
  await page.getByRole('checkbox', { name: /Academia Corpo Leve/ }).click();
  expect(await accessibilityProblems(page)).toEqual([]);
  await page.getByRole('tab', { name: 'Vencidos' }).click();
  await page.getByRole('checkbox', { name: /Clínica Sorriso Claro/ }).click();
  await button('Pagar 2 boletos').click();

  // R$ 129,90 and R$ 350,00, plus the fine and six days of interest.
  await button(/^Pagar R\$\s487,60/).click();
  const password = page.getByRole('textbox', { name: 'Senha de 8 dígitos' });
  await password.fill('11223344');
  await password.press('Enter');

  await page.getByRole('heading', { name: '2 boletos pagos' }).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await expectResult(page, 'Pagar R$ 487,60');
  await button(/^Clínica Sorriso Claro/).click();
  await page.getByText('Autenticação').waitFor();
  await page.goBack();

  await button('Voltar aos boletos').click();
  // Waits for a slip that was not paid: count() does not wait, and would also give 0 while the
  // list is still loading.
  await page.getByRole('checkbox', { name: /Escola Horizonte Azul/ }).waitFor();
  expect(await page.getByRole('checkbox', { name: /Academia/ }).count()).toBe(0);
  await page.goBack();
  await page.getByRole('tab', { name: 'Início' }).click();
  // The overdue slip with its charges: 487,60 − 129,90 = 357,70, which is 350,00 plus 7,70.
  await page.getByText('− R$ 357,70').waitFor();
  // Balances are compared in cents, so R$ 487,60 is 48_760.
  expect(before - (await balanceOf(page))).toBe(48_760);
});
