/*
 * Follows a customer through the shopping page and then through a purchase at a partner shop, up
 * to the cashback and the account balance. The balance is read before anything is bought, because
 * the last step compares it with the balance afterwards.
 */
import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { balanceOf } from '@/e2e/steps/balanceOf';

test('a customer finds a partner shop, buys something, and sees the expected cashback', async () => {
  const page = await openBank();
  const button = (name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).last();
  await logIn(page);
  const before = await balanceOf(page);

  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(/^Shopping Kov$/).click();
  await button(/^Shopping Ofertas/).click();
  await button(/^Casa Jatobá/).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await button('Voltar').click();

  await button(/^Cashback em lojas parceiras/).click();
  // The \s also matches a no-break space, which can stand between the currency sign and the
  // amount.
  await button(/^A receber R\$\s11,76/).waitFor();
  await button(/^10% de cashback/).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await button('Categorias').click();
  await page.getByRole('dialog').getByRole('button', { name: /^Pets/ }).click(); // the screen behind has one, too
  await button(/^Bom Focinho/).click();
  await button(/^Comedouro/).click();
  await page.getByRole('checkbox', { name: 'Li e aceito as condições' }).click();
  // In cents, 7% of 3490 is 244.3, counted as 244. The cashback due rises from 1176 to 1420, and
  // the balance falls by 3490, or by 3246 once the cashback is paid.
  await button(/^Pagar R\$\s34,90/).click();
  await page.getByRole('textbox', { name: 'Senha de 8 dígitos' }).fill('11223344');
  await page.keyboard.press('Enter');
  await page.getByText('Compra feita').waitFor();
  await button('Fechar').click();

  // 7% of the price, plus the cashback that was already due.
  await button(/^A receber R\$\s14,20/).waitFor();
  await button(/^Todas as lojas/).click();
  // Typed without the accent and in small letters, and still expected to find "Casa Jatobá".
  await page.getByRole('textbox', { name: 'Buscar loja' }).fill('jatoba');
  await button(/^Casa Jatobá/).waitFor();
  await button('Voltar').click();
  await button(/^A receber R\$\s14,20/).waitFor();
  await button('Voltar').click();
  await page.getByRole('tab', { name: 'Início' }).click();
  // The cashback may have arrived already.
  await expect.poll(async () => [3490, 3490 - 244].includes(before - (await balanceOf(page))), { timeout: 20_000 }).toBe(true);
});
