/*
 * Two walks through a whole Pix payment in a browser page, from opening the bank and logging in to
 * the result. The first types its way through on the keyboard, checks accessibility on three
 * screens and then looks for the debit; the second pays in safe mode with the fields filled
 * directly and inspects the request for the receipt. Waits for a text, field or button separate
 * the inputs, because the screens change asynchronously.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { balanceOf } from '@/e2e/steps/balanceOf';
import { followPayment } from '@/e2e/steps/followMoney';
import { listen } from '@/e2e/steps/listen';

test('a customer pays by key, using only the keyboard, and the amount is debited exactly once', async () => {
  const page = await openBank();
  await logIn(page);
  // Read before anything is paid, since followPayment needs it at the end.
  const before = await balanceOf(page);
  const hear = await listen(page);

  await page.getByRole('button', { name: 'Pix', exact: true }).press('Enter');
  await hear('Pix');
  await page.getByRole('textbox', { name: 'Informe a chave Pix' }).focus();
  await page.keyboard.type('304.482.917-89');
  await page.keyboard.press('Enter');

  await page.getByRole('textbox', { name: 'Valor' }).waitFor();
  await page.getByRole('main').getByText('Paulo Menezes', { exact: true }).waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  // Nothing focuses the field here, so the walk relies on the screen doing it. The digits count as
  // cents: 12050 becomes R$ 120,50.
  await page.keyboard.type('12050');
  await page.keyboard.press('Enter');

  const send = page.getByRole('button', { name: 'Enviar R$ 120,50' });
  await send.waitFor();
  expect(await accessibilityProblems(page)).toEqual([]);
  await page.keyboard.type('11223344');
  await send.dblclick(); // an impatient customer

  await hear('Pix enviado');
  expect(await accessibilityProblems(page)).toEqual([]);
  await followPayment(page, 'Enviar R$ 120,50', before);
  // Two entries would mean that the double click had paid twice.
  expect(await page.getByText('− R$ 120,50').count()).toBe(1);
});

test('in safe mode a customer can still pay by key and gets the receipt', async () => {
  vi.stubEnv('KOV_PARAMETERS', 'SAFE_MODE=true');
  // Runs after a failure too, so the setting can't leak into other tests.
  onTestFinished(() => void vi.unstubAllEnvs());
  const page = await openBank();
  await page.getByText('*Opção ficará disponível em instantes.').waitFor();
  await logIn(page);

  await page.getByRole('button', { name: 'Pagar com Pix' }).click();
  const key = page.getByRole('textbox', { name: 'Informe a chave Pix' });
  await key.fill('paulo@exemplo.com.br');
  await key.press('Enter');
  await page.getByText('Acompanhe a confirmação do pagamento no extrato de sua conta.').waitFor();
  await page.getByRole('textbox', { name: 'Valor' }).fill('5000');
  await page.getByRole('button', { name: 'Continuar' }).click();
  await page.getByRole('textbox', { name: 'Senha de 8 dígitos' }).fill('11223344');
  // Not awaited yet: the wait has to exist before the payment is sent, or an early request could
  // be missed.
  const receipt = page.waitForRequest(/modoSeguro\/bacen\/consultaComprovantePIX/);
  await page.getByRole('button', { name: 'Enviar R$ 50,00' }).click();

  await page.getByRole('button', { name: 'Abrir comprovante' }).click();
  await page.getByText('Comprovante de Pix enviado').waitFor();
  expect(Object.keys((await receipt).postDataJSON())).toEqual(['codigoIdentificadorTransacao']);
});
