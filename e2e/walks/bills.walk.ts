/*
 * One slip is paid twice, first from a picture while logged in, then from a PDF after a reload. In
 * between, the statement has to show the first payment. The second attempt stops at the warning,
 * so nothing more is paid.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { logIn } from '../logIn';
import { openBank } from '../openBank';
import { openFromMenu, payBill, readBill } from '../steps/dealings';

/**
 * Hidden matches don't count, and if several are visible, the last one in the document is taken.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).last();

test('a customer pays a slip from a picture, finds it in the statement, and is warned when paying the same slip again', async () => {
  const page = await openBank();
  await logIn(page);
  await payBill({ page });
  await button(page, 'Concluir').click();

  await openFromMenu(page, 'Conta e extrato', 'Extrato');
  // The newest entry is at the end of the month.
  await page.getByText('Saldo atual').filter({ visible: true }).hover();
  // The wheel acts on whatever is under the mouse, hence the hover before. Each poll scrolls 600
  // pixels further and counts again, until the payment is found exactly once.
  const isInSight = async () => {
    await page.mouse.wheel(0, 600);
    return page.getByText('Escola Horizonte Azul').filter({ visible: true }).count();
  };
  await expect.poll(isInSight, { timeout: 20_000 }).toBe(1);

  // The reload ends the session, so the slip is read first and the password is asked for
  // afterwards.
  await page.reload();
  await button(page, 'Pagar conta').click();
  await readBill(page, 'Ler PDF', 'boleto.pdf', 'application/pdf');
  // Either greeting will do. Without first(), the wait would fail if both were there.
  await page.getByText('Acesse sua conta').or(page.getByText('Bom te ver de novo.')).first().waitFor();
  await page.getByRole('textbox', { name: 'Senha de 8 dígitos' }).last().fill('11223344');
  await button(page, 'ENTRAR').click();
  await button(page, 'AGORA NÃO').click();
  await button(page, 'Continuar').click();
  await page.getByText(/outro pagamento com dados idênticos/).waitFor();
});
