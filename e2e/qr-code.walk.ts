import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { expect, test } from 'vitest';
import { prepareZXingModule, writeBarcode } from 'zxing-wasm/writer';
import { logIn } from './logIn';
import { openBank } from './openBank';

/** A market's, for R$ 42,90. */
const CODE =
  '00020126360014br.gov.bcb.pix011440721986000103520400005303986540542.905802BR5921MERCADO DA PRACA LTDA6008BRASILIA62070503***630438D8';

async function picture(text: string) {
  const wasm = await readFile(createRequire(import.meta.url).resolve('zxing-wasm/writer/zxing_writer.wasm'));
  prepareZXingModule({ overrides: { wasmBinary: wasm.buffer as ArrayBuffer } });
  const { image } = await writeBarcode(text, { format: 'QRCode', scale: 4 });
  return { name: 'codigo.png', mimeType: 'image/png', buffer: Buffer.from(await (image as Blob).arrayBuffer()) };
}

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
  expect(await page.getByRole('textbox', { name: 'Valor' }).inputValue()).toBe('R$ 42,90');
});
