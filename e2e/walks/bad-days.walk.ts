/*
 * Each walk takes away something the app uses, such as storage, locks or parts of the bank's
 * answers, and checks that the customer still reaches the login form or the home. Scripts added to
 * a page only take effect when it next loads, so the first two walks reload it.
 */
import { test } from 'vitest';
import { logIn } from '../logIn';
import { openBank } from '../openBank';

test('a phone whose storage is full starts without an error', async () => {
  const page = await openBank({});
  await page.addInitScript(() => {
    // Set on the prototype, this covers localStorage and sessionStorage alike. Reading still
    // works.
    Storage.prototype.setItem = () => {
      throw new DOMException('Full', 'QuotaExceededError');
    };
  });
  // The wait starts before the reload, because a response that came earlier would be missed.
  const parameters = page.waitForResponse(/parametros/i);
  await page.reload();
  await parameters;
  await page.getByRole('button', { name: 'Acessar sua conta' }).click();
  await page.getByRole('textbox', { name: 'Agência' }).waitFor();
});

test('customers whose browser refuses to store anything can log in', async () => {
  const page = await openBank({});
  await page.addInitScript(() => {
    const refusal = new DOMException('Denied', 'SecurityError');
    const refused = {
      get() {
        throw refusal;
      },
    };
    // With these getters even mentioning window.localStorage throws, before any of its methods is
    // called.
    Object.defineProperties(window, { sessionStorage: refused, localStorage: refused, indexedDB: refused });
    const refuse = () => Promise.reject(refusal);
    Object.assign(LockManager.prototype, { request: refuse, query: refuse });
  });
  await page.reload();
  await logIn(page);
});

test('the home still opens if the bank sends neither names nor lists', async () => {
  const page = await openBank();
  await page.route(/pessoaFisica|lancamentos|seguros|operacoesContratadas/, async (route) => {
    const text = await (await route.fetch()).text();
    // The function sees the keys at every depth: {"nome":"Ana","listaDeItens":[1],"valor":5}
    // becomes {"nome":null,"listaDeItens":null,"valor":5}.
    await route.fulfill({ json: JSON.parse(text, (name, value) => (/^(nome|lista)/.test(name) ? null : value)) });
  });
  await logIn(page);
  await page.getByRole('heading', { name: 'Olá', exact: true }).waitFor();
  await page.getByText('Últimos lançamentos').waitFor();
  // Handlers that are still fetching may finish first, so none of them fails after the walk has
  // ended.
  await page.unrouteAll({ behavior: 'wait' });
});
