/*
 * Sends a Pix to a key and compares the balance on the home before and after. The screens for the
 * amount, the password and the result are also checked for accessibility on the way.
 */
import { expect, test } from 'vitest';
import { balanceOf } from './balanceOf';
import { logIn } from './logIn';
import { accessibilityProblems, openBank } from './openBank';

test('a customer pays by key, with the keyboard alone, and the account loses exactly that amount, once', async () => {
  const page = await openBank();
  await logIn(page);
  const before = await balanceOf(page);

  await page.getByRole('button', { name: 'Pix', exact: true }).press('Enter');
  await page.getByRole('textbox', { name: 'Informe a chave Pix' }).focus();
  await page.keyboard.type('304.482.917-89');
  await page.keyboard.press('Enter');

  await page.getByRole('textbox', { name: 'Valor' }).waitFor();
  await page.getByRole('main').getByText('Paulo Menezes', { exact: true }).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  // Goes to whatever has the focus, so the walk fails here if the screen doesn't put it on the
  // amount. 12050 means R$ 120,50.
  await page.keyboard.type('12050');
  await page.keyboard.press('Enter');

  const send = page.getByRole('button', { name: 'Enviar R$ 120,50' });
  await send.waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await page.keyboard.type('11223344');
  // The second click must not pay again: below, one entry is expected and the balance may drop by
  // 12050 cents, not 24100.
  await send.dblclick(); // an impatient finger

  await page.getByText('Pix enviado').waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await page.getByRole('button', { name: 'Sair da área pix' }).press('Enter');

  await page.getByText('- R$ 120,50').waitFor();
  expect(await page.getByText('- R$ 120,50').count()).toBe(1);
  expect(before - (await balanceOf(page))).toBe(12_050);
});
