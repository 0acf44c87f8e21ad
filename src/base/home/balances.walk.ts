/*
 * Follows the amounts on the home to the screens behind them in a real browser, once as a person
 * and once as a company.
 */
import { expect, test } from 'vitest';
import { logIn, logInAs } from '@/e2e/logIn';
import { openBank } from '@/e2e/openBank';

/**
 * Takes the amount at the end of a text without spaces or word joiners, so that differently laid
 * out screens compare equal: "Total: R$ 1.234,56" gives "R$1.234,56". Without an amount it is
 * undefined.
 */
const figure = (text: string) => /−?\s*R\$\s*[\d.,]+$/.exec(text.replace(/\u2060/g, ''))?.[0].replace(/\s/g, '');

test("the scheduled amount on a person's home leads to the scheduled payments and the card bills", async () => {
  const page = await openBank();
  await logIn(page);
  // The label has a date only once the data is there, so reading the button waits for it.
  const scheduled = page.getByRole('button', { name: /^Agendado até.*\d$/ });
  const onHome = figure(await scheduled.innerText());
  await scheduled.click();
  await page.getByText('Total agendado').waitFor();
  expect(figure(await page.getByText(/^Agendado até .*: /).innerText())).toBe(onHome);

  await page.getByRole('link', { name: /trocar de conta/ }).click();
  await page.getByText('Cartão de crédito').click();
  await page.getByText('Vence dia 20').first().waitFor();
});

test("a company's home leads to its future entries and to the statement", async () => {
  const page = await openBank();
  await logInAs.company(page);
  // This label has no digit of its own, so the click waits for the amount.
  await page.getByRole('button', { name: /^Lançamentos Futuros.*\d$/ }).click();
  await page.getByText('A receber').waitFor();
  await page.getByRole('button', { name: 'Voltar' }).last().click();
  await page.getByRole('button', { name: /^Saldo disponível/ }).click();
  await page.getByRole('heading', { name: 'Extrato', exact: true }).waitFor();
});
