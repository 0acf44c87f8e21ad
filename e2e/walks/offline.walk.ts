/*
 * These walks interrupt the connection at different moments: before a Pix is sent, after the bank
 * has received it, and while a screen's code is loading. The first two share prepareAPix, which
 * stops just before the password. Each then restores the connection and checks that the customer
 * can finish.
 */
import { test } from 'vitest';
import { logIn } from '../logIn';
import { openBank } from '../openBank';

/**
 * Fills in a Pix of R$ 120,50 and returns once the code has stopped loading. The password is left
 * to the caller, who first decides how the connection fails.
 */
async function prepareAPix() {
  const page = await openBank();
  const code: Promise<unknown>[] = [];
  // Collects a promise for each script requested from now on, which resolves when the file has
  // arrived completely.
  page.on(
    'request',
    (request) => request.url().endsWith('.js') && code.push(request.response().then((file) => file?.finished())),
  );
  // Listens before the login, so that neither event can be missed. Without a timeout of their own,
  // these waits are limited only by the test's.
  const engine = Promise.all([page.waitForEvent('websocket', { timeout: 0 }), page.waitForRequest(/nao-lidas/, { timeout: 0 })]);
  engine.catch(() => {}); // if the login fails, its own error is clearer
  await logIn(page);
  await page.getByRole('button', { name: 'Pix', exact: true }).click();
  await page.getByRole('textbox', { name: 'Informe a chave Pix' }).fill('304.482.917-89');
  await page.keyboard.press('Enter');
  // The digits count as cents, so 12050 becomes R$ 120,50.
  await page.getByRole('textbox', { name: 'Valor' }).pressSequentially('12050');
  await page.keyboard.press('Enter');

  const send = page.getByRole('button', { name: 'Enviar R$ 120,50' });
  const password = page.getByRole('textbox', { name: 'Senha de 8 dígitos' }).last();
  await send.waitFor();
  // Only go offline after the code for the screens and the chat has been loaded, which takes several rounds.
  await engine;
  // splice(0) empties the list before waiting, so scripts requested meanwhile fill it again and
  // cause another round. The 300 ms give a script that has just arrived time to request others.
  // The loop ends after a round without new requests.
  while (code.length > 0) await Promise.all([...code.splice(0), page.waitForTimeout(300)]);
  return { page, send, password };
}

test('a Pix that was confirmed without a connection can be confirmed again', async () => {
  const { page, send, password } = await prepareAPix();
  await page.context().setOffline(true);
  await password.fill('11223344');
  await send.click();
  const problem = page.getByText(/Nada foi enviado/);
  await problem.waitFor();
  await page.context().setOffline(false);
  await page.getByRole('button', { name: 'OK' }).click();
  await problem.waitFor({ state: 'hidden' });
  await password.pressSequentially('11223344', { delay: 300 }); // buttons ignore a second press that follows too quickly
  await send.click();
  await page.getByRole('heading', { name: 'Pix enviado' }).waitFor();
});

test('if the connection breaks off after a Pix was sent, its result stays unknown until there is a connection again', async () => {
  const { page, send, password } = await prepareAPix();
  await page.route('**/efetiva', async (order) => {
    // The bank receives the order, but the app never gets the answer. The connection is cut before
    // the abort, so the app can't ask for the result right away. Without the fetch, the bank would
    // never have heard of this Pix.
    await order.fetch();
    await page.context().setOffline(true);
    await order.abort();
  });
  await password.fill('11223344');
  await send.click();
  await page.getByText('Ainda não sabemos se o Pix saiu').waitFor();
  await page.context().setOffline(false);
  await page.getByRole('heading', { name: 'Pix enviado' }).waitFor();
});

test('a screen whose code was missing opens by itself as soon as it can be loaded, also in older browsers', async () => {
  const page = await openBank({ userAgent: 'Chrome/138.0.0.0' });
  page.removeAllListeners('console'); // the browser reports what it can't load
  await page.route(/\/pix-/, (file) => file.abort()); // many screens import this file
  await logIn(page);
  await page.getByRole('button', { name: 'Pix', exact: true }).click();
  await page.getByText('Esta tela não abriu').waitFor();
  // From here on nothing is clicked, so the screen has to try again by itself.
  await page.unrouteAll();
  await page.getByRole('textbox', { name: 'Informe a chave Pix' }).waitFor();
});
