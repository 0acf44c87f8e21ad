import type { Locator, Page } from 'playwright-core';

/**
 * Logs in a customer on a phone that they haven't used before. Starts on the first screen or on the form for another account. All
 * customers of the sandbox have the same password. If a link leads somewhere other than the home, `next` is something on that
 * screen.
 */
export async function logIn(page: Page, branch = '1234-5', account = '45678-9', next?: Locator) {
  const branchField = page.getByRole('textbox', { name: 'Agência' });
  await pressIfShown(page.getByRole('button', { name: 'ACESSAR SUA CONTA' }), branchField);
  await branchField.fill(branch);
  await page.getByRole('textbox', { name: 'Conta' }).fill(account);
  await page.getByRole('textbox', { name: 'Senha de 8 dígitos' }).fill('11223344');
  await page.getByRole('button', { name: 'Entrar' }).click();
  await declineFinger(page, next);
}

/** For customers who log in with a user key or a CPF instead of an account. */
async function logInBy(page: Page, kind: string, field: string, value: string) {
  await page.getByRole('button', { name: 'ACESSAR SUA CONTA' }).click();
  await page.getByRole('button', { name: 'Pessoa física' }).click();
  await page.getByRole('button', { name: kind }).click();
  await page.getByRole('textbox', { name: field }).fill(value);
  const password = page.getByRole('textbox', { name: /^Senha.* de 8 dígitos/ });
  await password.fill('11223344');
  await password.press('Enter');
}

/** Some customers are now offered the fingerprint login. */
export const declineFinger = (page: Page, next = page.getByText(/^Olá(, |$)/)) =>
  pressIfShown(page.getByRole('button', { name: 'AGORA NÃO' }), next);

/** A sample customer of each kind. Starts on the first screen of a new phone and ends on the home. */
export const logInAs = {
  person: (page: Page) => logIn(page),
  farmer: (page: Page) => logIn(page, '1234-5', '72405-1'),
  employee: (page: Page) => logIn(page, '1234-5', '56214-3'),
  youth: (page: Page) => logIn(page, '1234-5', '90817-3'),
  async company(page: Page, key = 'KE100001') {
    await logInBy(page, 'Pessoa jurídica', 'Chave da empresa', key);
    const password = page.getByRole('textbox', { name: 'Senha da conta, de 6 dígitos' });
    await declineFinger(page, password);
    await password.fill('112233');
    await page.getByRole('button', { name: 'ENTRAR' }).click();
    await page.getByText('Olá, Padaria Aurora').waitFor();
  },
  async 'no account'(page: Page) {
    await logInBy(page, 'Não correntista', 'CPF', '22255588846');
    await declineFinger(page);
  },
  async abroad(page: Page) {
    await logInBy(page, 'Conta no exterior', 'Chave do cliente', 'KA100001');
    await declineFinger(page);
  },
};

/** Presses a button that may appear before the screen that we want. */
async function pressIfShown(button: Locator, wanted: Locator) {
  const shown = { visible: true };
  await button.or(wanted).filter(shown).first().waitFor();
  if (await button.isVisible()) await button.click();
  await wanted.filter(shown).first().waitFor();
}
