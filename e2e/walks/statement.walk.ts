/*
 * Drives the bank in a browser: it sends a Pix, notes the balance and the scheduled sum that the
 * home then shows, and expects the statement to agree with both. It goes on to the December of
 * five years ago and compares the last line of the downloaded CSV with the balance on the screen.
 * The order matters, because the figures from the home are read once and serve the later
 * comparisons with the statement.
 */
import { readFile } from 'node:fs/promises';
import { expect, test } from 'vitest';
import { logIn } from '../logIn';
import { accessibilityProblems, openBank } from '../openBank';

/**
 * Leaves only digits, so amounts compare equal whatever surrounds them: “R$ 1.234,56” and
 * “1.234,56” both give 123456. A minus sign is lost too.
 */
const digits = (text: string) => text.replace(/\D/g, '');

test('a Pix appears in the statement, whose totals match the home; a month from five years ago can be downloaded', async () => {
  const page = await openBank();
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).filter({ visible: true }).first();
  await logIn(page);

  await button('Pix').click();
  await page.getByRole('textbox', { name: 'Informe a chave Pix' }).fill('304.482.917-89');
  await page.keyboard.press('Enter');
  await page.getByRole('main').getByText('Paulo Menezes', { exact: true }).waitFor();
  await page.getByRole('textbox', { name: 'Valor' }).pressSequentially('7713');
  await page.keyboard.press('Enter');
  await button('Enviar R$ 77,13').waitFor();
  await page.keyboard.type('11223344');
  await button('Enviar R$ 77,13').click();
  await button('Sair da área pix').click();
  // The new entry must be there before the balance is read, or the figure could be from before the
  // payment.
  await page.getByText('- R$ 77,13').waitFor();
  const onHome = await page
    .getByText(/^R\$ [\d.]+,\d\d$/)
    .first()
    .innerText();
  const scheduledOnHome = await button(/^Agendado até/).innerText();

  await page.getByRole('tab', { name: 'Menu' }).click();
  await button('Conta e extrato').click();
  await button(/^Extrato Entradas/).click();
  await button('Pix enviado - R$ 77,13 Paulo Menezes').waitFor();
  const balance = page.getByTestId('statement-balance');
  expect(digits(await balance.innerText())).toBe(digits(onHome));
  expect(
    digits(
      await page
        .getByText(/^Saldo do dia/)
        .first()
        .innerText(),
    ),
  ).toBe(digits(onHome));
  expect(await accessibilityProblems(page)).toEqual([]);

  await page.getByRole('textbox', { name: 'Buscar nome ou valor' }).fill('77,13');
  await expect.poll(() => page.getByTestId('statement-entry').count()).toBe(1);

  await page.getByRole('tab', { name: 'Futuros' }).click();
  expect(digits(await page.getByText(/^Agendado até .*: /).innerText())).toBe(digits(scheduledOnHome));
  await page.getByRole('tab', { name: 'Lançamentos' }).click();

  const year = new Date().getFullYear() - 5;
  await button('Outros períodos').click();
  expect(await accessibilityProblems(page)).toEqual([]);
  await page.getByText('DEZ', { exact: true }).last().click();
  await page.getByText(`Saldo em 31/12/${year}`).waitFor();
  const longAgo = await balance.innerText();

  await button('Baixar extrato').click();
  // Waiting for the download starts before the click, since an event that fires earlier would be
  // missed.
  const [file] = await Promise.all([page.waitForEvent('download'), button(/^CSV/).click()]);
  expect(file.suggestedFilename()).toBe(`Extrato conta - 12${year}.csv`);
  const lastLine = (await readFile(await file.path(), 'utf8')).trim().split('\n').at(-1) ?? '';
  // For 2021 and a balance of R$ 1.234,56, the last line must come down to 31122021123456: the
  // day, then the balance.
  expect(digits(lastLine)).toBe(`3112${year}${digits(longAgo)}`);
});
