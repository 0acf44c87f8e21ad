/*
 * Pays a slip read from a picture, looks for its payee in the statement, then reloads the app and
 * reads the slip's PDF to get the warning about an identical payment. The steps build on each
 * other: the payment from the first half is what the statement must list and what the warning is
 * about, so it has to survive the reload.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { FILES_PATH } from '../sandbox/hosts';
import { logIn } from './logIn';
import { accessibilityProblems, openBank } from './openBank';

/**
 * Takes the last visible match, so a hidden button with the same name is never pressed.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).last();

/**
 * Fetches a sample file from the page's own origin and hands it to the file chooser that the
 * button `way` opens.
 */
async function read(page: Page, way: string, name: string, mimeType: string) {
  const buffer = await (await page.request.get(new URL(FILES_PATH + name, page.url()).href)).body();
  // The wait has to begin before the click, or the chooser could open unnoticed.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button(page, way).click()]);
  await chooser.setFiles({ name, mimeType, buffer });
}

test('a customer pays a slip from its picture, finds it in the statement, and is warned when its PDF comes again', async () => {
  const page = await openBank();
  await logIn(page);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, /^Pagamentos/).click();
  await button(page, /^Pagar boleto/).click();
  await read(page, 'Ler de uma imagem', 'boleto.png', 'image/png');
  await page.getByText('para Escola Horizonte Azul').waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);

  await button(page, 'Continuar').click();
  await page.getByRole('textbox', { name: 'Senha de 8 dígitos' }).fill('11223344');
  await button(page, 'Pagar R$ 456,00').click();
  await page.getByRole('heading', { name: 'Pagamento realizado' }).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await button(page, 'Concluir').click();

  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, /^Conta e extrato/).click();
  await button(page, /^Extrato/).click();
  // The newest entry is the month's last.
  await page.getByText('Saldo atual').filter({ visible: true }).hover();
  // Each poll scrolls another 600 pixels before it counts, so polling is also what moves through
  // the statement. The payee must be there exactly once.
  const isInSight = async () => {
    await page.mouse.wheel(0, 600);
    return page.getByText('Escola Horizonte Azul').filter({ visible: true }).count();
  };
  await expect.poll(isInSight, { timeout: 20_000 }).toBe(1);

  await page.reload();
  // This time the slip is read before the login. The app then asks for the password and goes on
  // with the same payment.
  await button(page, 'Pagar conta').click();
  await read(page, 'Ler PDF', 'boleto.pdf', 'application/pdf');
  // Either greeting will do. `first` keeps the wait valid even if both are on the page.
  await page.getByText('Acesse sua conta').or(page.getByText('Bom te ver de novo.')).first().waitFor();
  await page.getByRole('textbox', { name: 'Senha de 8 dígitos' }).last().fill('11223344');
  await button(page, 'ENTRAR').click();
  await button(page, 'AGORA NÃO').click();
  await button(page, 'Continuar').click();
  await page.getByText(/outro pagamento com dados idênticos/).waitFor();
});
