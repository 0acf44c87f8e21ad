/*
 * Logs in two customers one after the other on the same phone, and compares what the second one
 * sees with what the first one saw.
 */
import { expect, test } from 'vitest';
import { logIn } from './logIn';
import { accessibilityProblems, openBank } from './openBank';

test('a customer sees the balance and leaves, and the next one sees nothing of it', async () => {
  const page = await openBank();
  await logIn(page);
  const hers = await page.getByText(/^R\$ [\d.]+,\d\d$/).textContent();

  await page.getByRole('button', { name: 'Sair' }).click();
  await page.getByText('Bom te ver de novo.').waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);

  await page.getByRole('button', { name: 'Outra conta' }).click();
  await logIn(page, '3021-X', '12009-X');
  await page.getByText('Olá, Otávio').waitFor();
  // The pattern spans the whole text, so a sentence that merely contains an amount doesn't match.
  expect(await page.getByText(/^R\$ [\d.]+,\d\d$/).textContent()).not.toBe(hers);
  expect(await page.getByText('Marina').count()).toBe(0);
});
