/*
 * Walks through the statement in a real browser and compares what different places say about the
 * same money. The balance and the scheduled total are first read on the home and then looked for
 * in the statement. After that a month from five years ago is opened, downloaded and compared with
 * the screen.
 */
import { readFile } from 'node:fs/promises';
import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { balanceOf } from '@/e2e/steps/balanceOf';

/**
 * Makes amounts comparable whatever their format: "R$ 1.234,56" becomes "123456", which is the
 * amount in cents.
 */
const digits = (text: string) => text.replace(/\D/g, '');

/** For example "dezembro/2026". */
function lastMonth(): RegExp {
  const day = new Date();
  // Day 0 is the last day of the month before, and in January this also changes the year.
  day.setDate(0);
  return new RegExp(`${day.toLocaleDateString('pt-BR', { month: 'long' })}/${day.getFullYear()}`);
}

test('the totals of the statement match the home, and a month from five years ago can be downloaded', async () => {
  const page = await openBank();
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).filter({ visible: true }).first();
  await logIn(page);

  const onHome = await balanceOf(page);
  const scheduledOnHome = await button(/^Agendado até/).innerText();

  await page.getByRole('tab', { name: 'Menu' }).click();
  await button('Conta e extrato').click();
  await button(/^Extrato Entradas/).click();
  const balance = page.getByTestId('statement-balance');
  // Asks repeatedly, since the balance only appears once the bank has answered.
  await expect.poll(async () => Number(digits(await balance.innerText()))).toBe(onHome);
  const lastDay = page.getByText(/^saldo R\$/).first();
  const none = page.getByText('Sem lançamentos no período');
  await lastDay.or(none).waitFor();
  // On the first of a month, the newest entries are still in the month before.
  if (await none.isVisible()) await page.getByRole('button', { name: lastMonth() }).click();
  expect(Number(digits(await lastDay.innerText()))).toBe(onHome);
  expect(await accessibilityProblems(page)).toEqual([]);

  const entries = page.getByTestId('statement-entry');
  const [amount = ''] = /[\d.]+,\d\d/.exec(await entries.first().innerText()) ?? [];
  await page.getByRole('textbox', { name: 'Buscar nome ou valor' }).fill(amount);
  await expect.poll(async () => (await entries.allInnerTexts()).every((text) => text.includes(amount))).toBe(true);

  await page.getByRole('tab', { name: 'Futuros' }).click();
  expect(digits(await page.getByText(/^Agendado até .*: /).innerText())).toBe(digits(scheduledOnHome));
  await page.getByRole('tab', { name: 'Lançamentos' }).click();

  const year = new Date().getFullYear() - 5;
  await button('Outros períodos').click();
  expect(await accessibilityProblems(page)).toEqual([]);
  await page.getByText('Dez', { exact: true }).last().click();
  await page.getByText(`Saldo em 31/12/${year}`).waitFor();
  const longAgo = await balance.innerText();

  await button('Baixar extrato').click();
  // The wait for the download starts before the click, otherwise a fast download could be missed.
  const [file] = await Promise.all([page.waitForEvent('download'), button(/^CSV/).click()]);
  expect(file.suggestedFilename()).toBe(`Extrato conta - 12${year}.csv`);
  const lastLine = (await readFile(await file.path(), 'utf8')).trim().split('\n').at(-1) ?? '';
  // The last line has to end the year: for 2021 and a balance of "1.234,56" its digits are
  // "31122021123456".
  expect(digits(lastLine)).toBe(`3112${year}${digits(longAgo)}`);
});
