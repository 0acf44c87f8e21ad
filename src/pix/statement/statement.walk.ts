/*
 * Walks through the Pix statement in a browser as one customer: a scheduled payment is found and
 * cancelled, then part of a received one is refunded. Both halves share one page and one login, so
 * each step relies on the screen where the step before it ended.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';

/**
 * Playwright refuses to click a locator with several matches, so this settles on the last visible
 * one.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).last();

/** At the beginning of a month the sample payments are in the previous one. */
async function openEntry(page: Page, term: string, row: RegExp) {
  await page.getByRole('textbox', { name: 'Nome, data ou valor' }).fill(term);
  const nothing = page.getByText('Nenhum resultado encontrado');
  // Waits for either outcome first, because isVisible answers at once: asked too early, it would
  // say no and the wider search would be skipped.
  await button(page, row).or(nothing).first().waitFor();
  if (await nothing.isVisible()) await button(page, 'Buscar mais lançamentos').click();
  await button(page, row).click();
}

test('a customer cancels a scheduled Pix in the statement and refunds part of a received one', async () => {
  const page = await openBank();
  await logIn(page);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, 'Buscar no menu').click();
  await page.getByRole('textbox', { name: 'O que você procura?' }).fill('Extrato Pix');
  await button(page, /^Extrato Pix/).click();
  await button(page, /^Pix agendado/).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);

  await openEntry(page, '180,0', /^Pix agendado/);
  await button(page, 'CANCELAR AGENDAMENTO').click();
  await button(page, 'CONFIRMAR').click();
  await page.getByText('Pagamento cancelado pelo cliente.').waitFor();
  await button(page, 'Voltar').click();
  await button(page, /180,00.*Cancelado/).waitFor();

  await openEntry(page, 'paulo', /^Pix recebido.*150,00/);
  await button(page, 'Devolver').click();
  await page.getByRole('textbox', { name: 'Valor da devolução' }).fill('4025');
  await button(page, 'Continuar').click();
  await page.getByRole('textbox', { name: 'Senha de 8 dígitos' }).fill('11223344');
  await button(page, 'Devolver R$ 40,25').click();
  await page.getByRole('heading', { name: 'Pix devolvido' }).waitFor();
  await button(page, 'Ver Pix original').click();
  // The amount was typed as digits, 4025 for R$ 40,25, and 150,00 − 40,25 leaves 109,75.
  await page.getByText('R$ 109,75').waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
});
