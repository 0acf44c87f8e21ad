import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { accessibilityProblems, openBank } from './openBank';

async function logInFirst(page: Page, branch: string, account: string) {
  await page.getByRole('textbox', { name: 'Agência' }).fill(branch);
  await page.getByRole('textbox', { name: 'Conta' }).fill(account);
  await page.getByRole('textbox', { name: 'Senha de 8 dígitos' }).fill('11223344');
  await page.getByRole('button', { name: 'Entrar' }).click();
}

test('a customer sees the balance and leaves, and the next one sees nothing of it', async () => {
  const page = await openBank();
  await page.getByRole('button', { name: 'ACESSAR SUA CONTA' }).click();
  await logInFirst(page, '1234-5', '45678-9');
  await page.getByText('Olá, Marina').waitFor();
  const hers = await page.getByText(/^R\$ [\d.]+,\d\d$/).textContent();

  await page.getByRole('button', { name: 'Sair' }).click();
  await page.getByText('Bom te ver de novo.').waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);

  await page.getByRole('button', { name: /^Marina/ }).click();
  await logInFirst(page, '3021-X', '12009-X');
  await page.getByText('Olá, Otávio').waitFor();
  expect(await page.getByText(/^R\$ [\d.]+,\d\d$/).textContent()).not.toBe(hers);
  expect(await page.getByText('Marina').count()).toBe(0);
});
