/*
 * Walks through the login in a browser, as customers would use it. The first walk changes from one
 * customer to another on the same page and checks that nothing of the former remains. The second
 * logs a company's employee in twice, with a reload between. Both look for accessibility problems
 * at several screens on the way.
 */
import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';

test('a customer sees the balance and logs out, and the next one sees none of it', async () => {
  const page = await openBank();
  // The name must end in a digit, so this waits until the button shows an amount.
  const readBalance = () => page.getByRole('button', { name: /^Saldo disponível.*\d$/ }).textContent();
  await logIn(page);
  const hers = await readBalance();
  await page.getByText('Minhas finanças').waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);

  await page.getByRole('tab', { name: 'Perfil' }).click();
  await page.getByRole('button', { name: 'Sair' }).click();
  await page.getByText('Bom te ver de novo.').waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);

  await page.getByRole('button', { name: 'Outra conta' }).click();
  await logIn(page, '3021-X', '12009-X');
  await page.getByText('Olá, Otávio').waitFor();
  expect(await readBalance()).not.toBe(hers);
  // `count` doesn't wait, so it only means something after the new greeting and balance have
  // appeared.
  expect(await page.getByText('Marina').count()).toBe(0);
});

test("a company's employee logs in with two passwords, and with the fingerprint the next time", async () => {
  const page = await openBank();
  // Playwright dismisses dialogs that nobody listens for. Accepting them stands for a recognised
  // fingerprint, so this must be registered before the first one opens.
  page.on('dialog', (sensor) => sensor.accept());
  await page.getByRole('button', { name: 'ACESSAR SUA CONTA' }).click();
  await page.getByRole('button', { name: 'Pessoa física' }).click();
  await page.getByRole('button', { name: /^Pessoa jurídica/ }).click();
  await page.getByRole('textbox', { name: 'Chave da empresa' }).fill('ke100001');

  // A locator looks up its element at each use, so the same one still works after the refusal.
  const password = page.getByRole('textbox', { name: 'Senha alfanumérica de 8 dígitos' });
  await password.fill('11111111');
  await password.press('Enter');
  await page.getByText('Você ainda tem 2 tentativas.').waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await page.getByRole('button', { name: 'Tentar de novo' }).click();
  await password.fill('11223344');
  await password.press('Enter');
  await page.getByRole('button', { name: 'SIM' }).click();

  // Used in both logins, because the fingerprint replaces only the first password and the
  // account's own is still asked for.
  const enterAccount = async () => {
    await page.getByRole('textbox', { name: 'Senha da conta, de 6 dígitos' }).fill('112233');
    await page.getByRole('button', { name: 'ENTRAR' }).click();
    await page.getByText('Olá, Padaria Aurora').waitFor();
  };
  await enterAccount();
  await page.getByText('Últimos lançamentos').waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);

  // Clears what the page holds in memory, so the second login depends on what was stored. It
  // enters neither the company's key nor the first password.
  await page.reload();
  await page.getByRole('button', { name: 'ENTRAR' }).click();
  await enterAccount();
});
