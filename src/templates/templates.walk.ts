/*
 * Drives a whole phone recharge in a browser, from login to the changed balance, filling in the
 * form with key presses alone. The mouse only opens the menu and picks the operator. The helpers
 * build on each other: `press` calls `tabTo`, which looks elements up through `role`. The steps
 * depend on the state left by earlier ones, and the balance read right after login is the
 * reference for the last check.
 */
import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { balanceOf } from '@/e2e/steps/balanceOf';

test("a customer fills in the template server's form by keyboard, corrects a mistake, and signs the recharge", async () => {
  const page = await openBank();
  const { keyboard } = page;
  // With several matches the last one in the document is taken, since Playwright refuses to act on
  // a locator that matches more than one element.
  const role = (kind: Parameters<typeof page.getByRole>[0], name: string | RegExp) => page.getByRole(kind, { name }).last();
  async function tabTo(...wanted: Parameters<typeof role>) {
    const hasFocus = () => role(...wanted).evaluate((element) => element === document.activeElement);
    // Focus is checked before each press, so an element that already has it costs no Tab. The
    // limit of 40 turns an unreachable element into a failed expectation instead of an endless
    // loop.
    for (let presses = 0; presses < 40 && !(await hasFocus()); presses++) await keyboard.press('Tab');
    expect(await hasFocus(), `${wanted.join(' ')} is in reach`).toBe(true);
  }
  async function press(key: string, ...wanted: Parameters<typeof role>) {
    await tabTo(...wanted);
    await keyboard.press(key);
  }
  await logIn(page);
  const before = await balanceOf(page);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await role('button', /^Serviços$/).click();
  await role('button', /^Recarga de celular/).click();
  await role('button', 'Brisa').click();

  await tabTo('textbox', 'Celular com DDD');
  await keyboard.type('61998765432');
  expect(await role('textbox', 'Valor da recarga').count()).toBe(0);
  await press('Enter', 'button', /^Valor/);
  await press('Space', 'radio', 'Outro valor');
  // Tabbing on while the choices are still shown could move the focus through a list that is about
  // to vanish.
  await role('radio', 'Outro valor').waitFor({ state: 'hidden' });
  await tabTo('textbox', 'Valor da recarga');
  // Amounts are typed in cents: 4200 means R$ 42,00, which is no multiple of R$ 5,00 and so
  // provokes the rejection below.
  await keyboard.type('4200');
  await press('Space', 'checkbox', 'Por e-mail');
  await tabTo('textbox', 'E-mail');
  await keyboard.type('marina@exemplo.com.br');

  // The server's validation rejects the amount, and the focus returns to the field.
  await press('Enter', 'button', 'Continuar');
  await page.getByText('A operadora só aceita múltiplos de R$ 5,00.').first().waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  // There is no `tabTo` here, so the keys reach the amount only if it really has the focus.
  // Selecting everything first makes 4500 replace 4200 instead of being added to it.
  await keyboard.press('Control+A');
  await keyboard.type('4500');
  await press('Enter', 'button', 'Continuar');

  await role('radio', /^Conta corrente/).waitFor();
  await press('Space', 'checkbox', 'Li e aceito as condições');
  expect(await accessibilityProblems(page)).toEqual([]);
  // `\s` also matches a no-break space between the currency sign and the amount.
  await press('Enter', 'button', /^Pagar R\$\s45,00/);
  await tabTo('textbox', 'Senha de 8 dígitos');
  await keyboard.type('11223344');
  await keyboard.press('Enter');

  await role('heading', 'Recarga feita').waitFor();
  await press('Enter', 'button', 'Fechar');
  await role('button', /^Recarga de celular/).waitFor();
  await page.goBack();
  await page.getByRole('tab', { name: 'Início' }).click();
  // Polled because the balance may take a moment to refresh. In cents, 100000 before must become
  // 95500.
  await expect.poll(() => balanceOf(page), { timeout: 10_000 }).toBe(before - 4500);
});
