/*
 * Draws a payment code as a picture, uploads it in the Pix area, and expects the payee and the
 * amount of the code on the payment screen.
 */
import { expect, test } from 'vitest';
import { drawQrCode } from '../sandbox/documents/draw';
import { logIn } from './logIn';
import { openBank } from './openBank';

/** A market's, for R$ 42,90. */
const CODE =
  '00020126360014br.gov.bcb.pix011440721986000103520400005303986540542.905802BR5921MERCADO DA PRACA LTDA6008BRASILIA62070503***630438D8';

/**
 * The drawing comes as base64 and is handed over as bytes in memory, so no file has to exist on
 * the disk.
 */
const picture = async (text: string) => ({
  name: 'codigo.png',
  mimeType: 'image/png',
  buffer: Buffer.from(await drawQrCode(text), 'base64'),
});

test('the QR code of a picture leads to its payment', async () => {
  const page = await openBank();
  await logIn(page);
  await page.getByRole('button', { name: 'Pix', exact: true }).click();
  await page.getByRole('button', { name: 'Ler QR Code' }).click();
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    page.getByRole('button', { name: 'Ler de uma imagem' }).click(),
  ]);
  await chooser.setFiles(await picture(CODE));
  await page.getByText('Mercado da Praça Ltda').last().waitFor();
  // Nothing was typed here, so the amount can only come from the code.
  expect(await page.getByRole('textbox', { name: 'Valor' }).inputValue()).toBe('R$ 42,90');
});
