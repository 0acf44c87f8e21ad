/*
 * Simulates a loan, signs it with the password and checks that the instalment shown in the
 * simulation appears again on the receipt. The balance is read right after the login and again at
 * the end, and the difference must be the loan's amount.
 */
import { expect, test } from 'vitest';
import { balanceOf } from './balanceOf';
import { logIn } from './logIn';
import { accessibilityProblems, openBank } from './openBank';

test('a customer simulates a loan, signs it, and has the money on the account', async () => {
  const page = await openBank();
  const button = (name: string | RegExp) => page.getByRole('button', { name }).last();
  await logIn(page);
  // Has to be read before the loan is signed, since the last check compares with it.
  const before = await balanceOf(page);

  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(/^Empréstimos/).click();
  await button(/^Contratar empréstimo/).click();
  await button('Simular empréstimo').click();
  // The field takes cents: 300000 is the R$ 3.000,00 that the button for signing shows later.
  await page.getByRole('textbox', { name: 'Valor do empréstimo' }).fill('300000');
  await button(/^Simular$/).click();
  await button(/^Crédito Automático/).click();
  await button('Ver parcelas').click();
  const term = page.getByRole('radio', { name: /^24 x de/ });
  await term.click();
  // Keeps only the part such as "24 x de R$ 150,00" from the option's text. Without a match, the
  // fallback is a text to wait for on the receipt, so the test fails there.
  const [simulated] = /24 x de R\$\s[\d,]+,\d\d/.exec(await term.innerText()) ?? ['no instalment'];
  expect(await accessibilityProblems(page)).toEqual([]);

  await button(/^Continuar$/).click();
  await button('Continuar sem seguro').click();
  await page.getByRole('switch', { name: /^Autorizo o débito/ }).click();
  await button('Autorizar e continuar').click();
  await button('Aceitar e continuar').click();
  await button(/^Contratar R\$\s3\.000,00/).click();
  const password = page.getByRole('textbox', { name: 'Senha de 8 dígitos' });
  await password.fill('11223344');
  await password.press('Enter');

  await page.getByRole('heading', { name: 'Empréstimo contratado' }).waitFor();
  await page.getByText(simulated).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);

  // The way back leads out, never to the signature.
  await page.goBack();
  await page.getByRole('tab', { name: 'Início' }).click();
  // In cents, so 300_000 is R$ 3.000,00. The balance may take a moment to change, so it is read
  // again for up to ten seconds.
  await expect.poll(async () => (await balanceOf(page)) - before, { timeout: 10_000 }).toBe(300_000);
});
