/*
 * The walks draw QR codes as pictures and hand them to the app through its file chooser, so no
 * camera has to see them. One code is read while logged in and opens a payment. The other is read
 * next to the login, and its question may only appear once the customer has logged in.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { drawQrCode } from '../../sandbox/documents/draw';
import { logIn } from '../logIn';
import { openBank } from '../openBank';

/** The code of a market, for R$ 42,90. */
const CODE =
  '00020126360014br.gov.bcb.pix011440721986000103520400005303986540542.905802BR5921MERCADO DA PRACA LTDA6008BRASILIA62070503***630438D8';

/**
 * Builds the file in memory. drawQrCode returns base64, which has to be turned into bytes.
 */
const picture = async (text: string) => ({
  name: 'codigo.png',
  mimeType: 'image/png',
  buffer: Buffer.from(await drawQrCode(text), 'base64'),
});

async function readPicture(page: Page, text: string) {
  // The wait has to start before the click, or the chooser could open unnoticed.
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    page.getByRole('button', { name: 'Ler de uma imagem' }).click(),
  ]);
  await chooser.setFiles(await picture(text));
}

/**
 * Sends touches through Chromium's own protocol, because Playwright's touchscreen can only tap.
 * From 80 to 280 the finger goes through 180, always at height 110. The list is empty at the end
 * because no finger is left on the screen.
 */
async function swipe(page: Page, from: number, to: number) {
  const finger = await page.context().newCDPSession(page);
  await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: from, y: 110 }] });
  for (const x of [(from + to) / 2, to]) {
    await finger.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [{ x, y: 110 }] });
  }
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

test('the QR code in a picture opens the payment', async () => {
  const page = await openBank();
  await logIn(page);
  const pix = page.getByRole('button', { name: 'Pix', exact: true });
  await pix.click();
  await pix.waitFor({ state: 'hidden' }); // the home also has a button for QR codes
  await page.getByRole('button', { name: 'Ler QR Code' }).click();
  await readPicture(page, CODE);
  await page.getByText('Mercado da Praça Ltda').last().waitFor();
  // The amount comes from the code alone, as nothing was typed.
  expect(await page.getByRole('textbox', { name: 'Valor' }).inputValue()).toBe('R$ 42,90');
});

test("swiping opens and closes the camera next to the login, and a computer's Kov Code waits until the login", async () => {
  const page = await openBank();
  await logIn(page);
  // The reload ends the session but the phone still knows the customer, so the login has the
  // camera beside it.
  await page.reload();
  const camera = page.getByRole('button', { name: 'Ler de uma imagem' });
  await page.getByRole('button', { name: 'Senhas' }).waitFor();
  // A finger moving right opens the camera, and one moving left closes it.
  await swipe(page, 80, 280);
  await camera.waitFor();
  await swipe(page, 280, 80);
  // The old camera has to be gone before the next swipe, or the button found afterwards could
  // still be its own.
  await camera.waitFor({ state: 'detached' });

  await swipe(page, 80, 280);
  await readPicture(page, 'kovcode:v3:computador');
  // This button only leads to the login. The one with the same name further down sends the
  // password.
  await page.getByRole('dialog').getByRole('button', { name: 'ENTRAR' }).click();
  await page.getByText('Acesse sua conta').waitFor();
  await page.getByRole('textbox', { name: 'Senha de 8 dígitos' }).last().fill('11223344');
  await page.getByRole('button', { name: 'ENTRAR' }).last().click();
  await page.getByRole('button', { name: 'AGORA NÃO' }).click();
  await page.getByText('Usar este celular para autorizar no computador?').waitFor();
});
