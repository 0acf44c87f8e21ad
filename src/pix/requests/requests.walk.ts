/*
 * Walks through requests in a real browser, from asking to paying or declining. The first test
 * uses two browsers, one for the daughter and one for the mother, and passes the link between them
 * through the clipboard. The second starts from the menu. Both end payments in the list of
 * received requests and check there that settled entries are gone.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { logIn, logInAs } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { balanceOf } from '@/e2e/steps/balanceOf';

/**
 * Playwright refuses to click if several elements match, so this takes the last. Its `count()` is
 * therefore 0 or 1.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last();

async function openEntry(page: Page, name: RegExp) {
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, /^Pix/).click();
  await button(page, name).click();
}

/**
 * Starts at the payment's first step and ends in the list of received requests.
 */
async function pay(page: Page, amount: string) {
  await button(page, 'Continuar').click();
  await page.getByRole('textbox', { name: 'Senha de 8 dígitos' }).fill('11223344');
  await button(page, `Enviar R$ ${amount}`).click();
  await button(page, 'Ver cobranças recebidas').click();
}

test('a young customer asks for money, the mother opens the link and pays, and the money arrives', async () => {
  const lia = await openBank({ permissions: ['clipboard-read', 'clipboard-write'] });
  await logInAs.youth(lia);
  const before = await balanceOf(lia);
  await openEntry(lia, /^Pedir dinheiro/);
  await button(lia, /^Marina/).click();
  // The digits are read as cents: 4590 becomes R$ 45,90.
  await lia.getByRole('textbox', { name: 'Valor' }).fill('4590');
  await lia.getByRole('textbox', { name: /comprar/ }).fill('livro de inglês');
  await button(lia, 'Pedir R$ 45,90').click();
  await lia.getByText(/^Marina vai receber um aviso/).waitFor();
  await button(lia, 'COMPARTILHAR QR CODE').click();
  const shared = () => lia.evaluate(() => navigator.clipboard.readText());
  await expect.poll(shared).toContain('pediu dinheiro para comprar o livro de inglês.');

  const marina = await openBank();
  // Leaving the bank first makes the link a fresh page load, as if it were opened from a message.
  await marina.goto('about:blank');
  // The link is the last line of the shared text.
  await marina.goto((await shared()).split('\n').at(-1) as string);
  await logIn(marina, undefined, undefined, marina.getByRole('heading', { name: 'Lia Duarte Alves pediu dinheiro' }));
  expect(await accessibilityProblems(marina)).toEqual([]);
  await button(marina, 'Pagar pedido').click();
  await pay(marina, '45,90');
  await button(marina, 'NÃO MOSTRAR MAIS').click();
  // Wait for another entry first. In a list that is still loading, the count below would be 0 even
  // if the paid request were still to come.
  await button(marina, /Estojo de canetas/).waitFor();
  expect(await button(marina, /livro de inglês/).count()).toBe(0);

  // The back button must not return to the request.
  await lia.goBack();
  await expect.poll(() => balanceOf(lia)).toBe(before + 4_590);
});

test("a mother declines her daughter's request, and pays another customer's charge from the same list", async () => {
  const page = await openBank();
  await logIn(page);
  await openEntry(page, /^Cobranças recebidas/);
  await button(page, 'NÃO MOSTRAR MAIS').click();
  await button(page, /Estojo de canetas/).click();
  await button(page, 'Recusar').click();
  await button(page, 'Recusar pedido').click();
  await page.getByText('Pedido recusado').waitFor();

  await button(page, /Jantar de sábado/).click();
  await pay(page, '86,50');
  await button(page, /Encomendas do mês/).waitFor();
  // Neither the declined nor the paid request may remain.
  expect(await button(page, /Jantar de sábado|Estojo de canetas/).count()).toBe(0);
  expect(await accessibilityProblems(page)).toEqual([]);
});
