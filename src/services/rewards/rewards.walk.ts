/*
 * Walks through the app in a browser as a customer who swaps points for a purchase's value. It
 * notes the account balance, makes the exchange, and follows the new number of points back to the
 * benefits page and on to a payment's checkout. Finally it compares the balance with the first
 * one.
 */
import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { balanceOf } from '@/e2e/steps/balanceOf';

test('a customer exchanges points for money, and the checkout shows the remaining points', async () => {
  const page = await openBank();
  // Several elements can match at once; this takes the last visible one.
  const button = (name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).last();
  const seen = (text: string | RegExp) => page.getByText(text).filter({ visible: true }).last().waitFor();
  await logIn(page);
  const before = await balanceOf(page);

  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(/^Shopping Kov$/).click();
  await button(/^Vantagens/).click();
  await button(/^Pontos disponíveis 31\.400 pts/).waitFor();
  await button(/^Cinema em dobro/).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await button(/^Pontos disponíveis/).click();
  await button(/^Rede Clara.*4\.995 pts/).click();
  await button('Trocar 4.995 pts').click();
  await seen('26.405 pts');
  expect(await accessibilityProblems(page)).toEqual([]);

  await button('Voltar').click();
  await button(/^Pontos disponíveis 26\.405 pts/).waitFor();
  await button('Voltar').click();
  // The message about the money doesn't cover the tabs.
  await page.getByRole('tab', { name: 'Menu' }).click({ trial: true, timeout: 1000 });
  await button('Voltar').click();
  await button(/^Pagamentos$/).click();
  await button(/^Pagar a cesta da padaria/).click();
  await button(/^Pontos Pontara/).click();
  // The checkout must show what is left of 31,400 after spending 4,995.
  await seen('26.405 pontos');
  await button('Voltar').click();
  await button('Voltar').click();
  await page.getByRole('tab', { name: 'Início' }).click();
  // The refund of R$ 99,90 in cents. Polled, as the balance shown may take a moment to follow.
  await expect.poll(() => balanceOf(page)).toBe(before + 9990);
});
