/*
 * Walks through the marketplace in a browser page, from the menu over search, product and shipping
 * quote to a coupon in the cart. Each step waits for a text or button of the next screen, and
 * accessibility is checked at four points on the way.
 */
import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';

test('a customer finds a product, gets a shipping quote, and sees both in the cart', async () => {
  const page = await openBank();
  // A name can occur several times in the page, and Playwright refuses to click when more than one
  // element matches. Hence the last visible one is taken, here and in text.
  const button = (name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).last();
  const text = (words: string | RegExp) => page.getByText(words).filter({ visible: true }).last();
  await logIn(page);

  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(/^Shopping Kov$/).click();
  await button(/^Bazarin/).click();
  await text('Mais vendidos').waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await page.getByRole('textbox', { name: 'Buscar produtos e lojas' }).fill('caneca');
  await page.keyboard.press('Enter');
  await button('Menor preço').click();
  await button(/^Caneca Boa Prosa, 350 ml, coral/).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await button(/^Caneca Boa Prosa, 350 ml, coral/).click();

  await page.getByRole('textbox', { name: 'Digite o CEP' }).fill('70040010');
  await text('Econômica').waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await button('Adicionar ao carrinho').click();
  await button('Ver carrinho').click();

  await button(/^Aumentar a quantidade de Caneca/).click();
  await button(/^Aumentar a quantidade de Caneca/).click();
  // Two clicks turn one mug into three, and 3 × 29,90 = 89,70. The \s also matches a no-break
  // space after the currency sign.
  await text(/^R\$\s89,70$/).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await page.getByRole('textbox', { name: 'Cupom de desconto' }).fill('bemvindo10');
  await button('Aplicar').click();
  // Ten percent of 89,70. The code was typed in small letters and is accepted as well.
  await text(/^− R\$\s8,97$/).waitFor();
});
