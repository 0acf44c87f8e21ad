import type { Locator, Page } from 'playwright-core';

/**
 * Logs a customer in who is new to the phone, from the first screen or from the fields for another account.
 * All customers of the sandbox bank have the same password.
 */
export async function logIn(page: Page, branch = '1234-5', account = '45678-9') {
  const branchField = page.getByRole('textbox', { name: 'Agência' });
  await pressIfShown(page.getByRole('button', { name: 'ACESSAR SUA CONTA' }), branchField);
  await branchField.fill(branch);
  await page.getByRole('textbox', { name: 'Conta' }).fill(account);
  await page.getByRole('textbox', { name: 'Senha de 8 dígitos' }).fill('11223344');
  await page.getByRole('button', { name: 'Entrar' }).click();
  // Some customers are offered to log in by finger from now on.
  await pressIfShown(page.getByRole('button', { name: 'AGORA NÃO' }), page.getByText(/^Olá, /));
}

/** Presses what may come before the wanted thing. */
async function pressIfShown(button: Locator, wanted: Locator) {
  const shown = { visible: true };
  await button.or(wanted).filter(shown).first().waitFor();
  if (await button.isVisible()) await button.click();
  await wanted.filter(shown).first().waitFor();
}
