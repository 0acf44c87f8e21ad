/*
 * Two walks through the menu as a customer sees it, finding elements by role and visible text. The
 * first needs a login, the second starts from the buttons shown before it. Each wait both checks a
 * step and holds back the next one until its screen is there.
 */
import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { openBank } from '@/e2e/openBank';

test('a customer finds a service in the menu and with the search, and goes back step by step', async () => {
  const page = await openBank();
  await logIn(page);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'Segurança' }).click();
  await page.getByRole('button', { name: /^Senhas/ }).click();
  await page.getByText('Central de Senhas').waitFor();
  // Going back must first return to the group, where the button for the passwords is, and only the
  // second time to the menu itself.
  await page.goBack();
  await page.getByRole('button', { name: /^Senhas/ }).waitFor();
  await page.goBack();
  await page.getByText('Mais Utilizados').waitFor();

  await page.getByRole('button', { name: 'Buscar no menu' }).click();
  const field = page.getByRole('textbox', { name: 'O que você procura?' });
  // `keyboard.type` sends its keys to whatever has the focus, so typing before the field has it
  // would lose letters.
  await expect.poll(() => field.evaluate((input) => input === document.activeElement)).toBe(true);
  // Capitals and a missing accent, as people type in a hurry, must still find the entry.
  await page.keyboard.type('AGENCIAS');
  await page.getByRole('button', { name: /^Encontre o Kov/ }).waitFor();
});

test("visitors find the bank's products and phone numbers without logging in", async () => {
  const page = await openBank();
  await page.getByRole('button', { name: 'Serviços e ajuda' }).click();
  await page.getByRole('button', { name: 'Abra sua conta' }).click();
  await page.getByRole('button', { name: 'Saiba mais' }).click();
  await page.getByRole('button', { name: /^Ouvidoria/ }).waitFor();
});
