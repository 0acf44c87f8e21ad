/*
 * Walks through a slip payment in a real browser and then tries to pay the same slip again. The
 * balance is read before paying because followPayment compares against it, and listening starts
 * before the payment so that its message isn't missed.
 */
import type { Page } from 'playwright-core';
import { test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { openBank } from '@/e2e/openBank';
import { balanceOf } from '@/e2e/steps/balanceOf';
import { payBill, readBill } from '@/e2e/steps/dealings';
import { followPayment } from '@/e2e/steps/followMoney';
import { listen } from '@/e2e/steps/listen';

/**
 * Several matches can be in the page at once, so this takes the last visible one.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).last();

test('a customer pays a slip from a picture, finds it on the home and in the statement, and is warned when paying the same slip again', async () => {
  const page = await openBank();
  await logIn(page);
  const before = await balanceOf(page);
  const hear = await listen(page);
  await payBill({ page });
  await hear('Pagamento realizado');
  await followPayment(page, 'Pagar R$ 456,00', before);
  await page.getByText('Escola Horizonte Azul').filter({ visible: true }).waitFor();

  // Reloading ends the session, so the bill is read first and the login follows.
  await page.reload();
  await button(page, 'Pagar conta').click();
  await readBill(page, 'Ler PDF', 'boleto.pdf', 'application/pdf');
  // Either greeting may appear; first() keeps Playwright from failing if both match.
  await page.getByText('Acesse sua conta').or(page.getByText('Bom te ver de novo.')).first().waitFor();
  await page.getByRole('textbox', { name: 'Senha de 8 dígitos' }).last().fill('11223344');
  await button(page, 'ENTRAR').click();
  await button(page, 'AGORA NÃO').click();
  await button(page, 'Continuar').click();
  await page.getByText(/outro pagamento com dados idênticos/).waitFor();
});
