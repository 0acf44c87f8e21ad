/*
 * Pays part of a card invoice through the browser, from login to the booked amount. The balance is
 * read before the payment, because the last step measures the change against it. The invoice and
 * the receipt are awaited before their accessibility checks, which would otherwise inspect a
 * screen that is still loading.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { balanceOf } from '@/e2e/steps/balanceOf';
import { expectBooked, expectResult } from '@/e2e/steps/followMoney';

/**
 * Playwright refuses to click when several elements match, so this takes the last visible one in
 * document order.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).last();

test("a customer opens a card's invoice and pays part of it from the account", async () => {
  const page = await openBank();
  await logIn(page);
  const before = await balanceOf(page);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, /^Cartões/).click();
  await button(page, /^Meus cartões/).click();
  await button(page, 'Ver fatura').click();
  await button(page, 'PAGAR FATURA').waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);

  await button(page, 'PAGAR FATURA').click();
  await button(page, /^Débito em conta/).click();
  await page.getByRole('radio', { name: 'Outro valor' }).click();
  // The digits count as cents: 20000 becomes R$ 200,00 on the pay button and -20_000 in the
  // booking.
  await page.getByRole('textbox', { name: 'Valor' }).fill('20000');
  await button(page, 'Continuar').click();
  await page.getByRole('textbox', { name: 'Senha de 8 dígitos' }).fill('11223344');
  await button(page, 'Pagar R$ 200,00').click();
  await page.getByRole('heading', { name: 'Pagamento realizado' }).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await expectResult(page, 'Pagar R$ 200,00');
  await button(page, 'Fechar').click();
  await page.getByText('Falta pagar', { exact: true }).waitFor();

  await button(page, 'Voltar').click();
  await button(page, 'Ver fatura').waitFor();
  await page.getByText('Falta pagar', { exact: true }).waitFor({ state: 'detached' });
  await expectBooked(page, before, -20_000);
});
