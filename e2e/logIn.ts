import type { Page } from 'playwright-core';

/** Logs a customer in on a new phone: Marina, unless another account is named. */
export async function logIn(page: Page, branch = '1234-5', account = '45678-9') {
  await page.getByRole('button', { name: 'ACESSAR SUA CONTA' }).click();
  await fillLogin(page, branch, account);
  const offer = page.getByRole('button', { name: 'AGORA NÃO' });
  const greeting = page.getByText(/^Olá, /);
  await offer.or(greeting).first().waitFor();
  if (await offer.isVisible()) await offer.click();
  await greeting.waitFor();
}

/** All customers of the sandbox bank have the same password. */
export async function fillLogin(page: Page, branch: string, account: string) {
  await page.getByRole('textbox', { name: 'Agência' }).fill(branch);
  await page.getByRole('textbox', { name: 'Conta' }).fill(account);
  await page.getByRole('textbox', { name: 'Senha de 8 dígitos' }).fill('11223344');
  await page.getByRole('button', { name: 'Entrar' }).click();
}
