/*
 * Uses the app as one customer, logs out, and then searches the console output, the browser's
 * storage and the page's memory for her passwords and her payment. The visit must come first and
 * put those texts into the page, since the search proves nothing about texts that were never
 * there. At the end another customer logs in on the same page, and her name must be gone from the
 * screen too.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { logIn } from './logIn';
import { goBackTo, openMenu, rowOf } from './openMenu';

/** All texts that the page's memory still reaches: those of stores, caches, events, routes and overlays alike. */
async function textsInMemory(page: Page): Promise<string[]> {
  const session = await page.context().newCDPSession(page);
  const chunks: string[] = [];
  // The snapshot is one JSON text that arrives in pieces as events, so the listener has to be
  // there before the snapshot starts.
  session.on('HeapProfiler.addHeapSnapshotChunk', ({ chunk }) => chunks.push(chunk));
  // Strings that nothing refers to any more would otherwise count as left.
  await session.send('HeapProfiler.collectGarbage');
  await session.send('HeapProfiler.takeHeapSnapshot', { reportProgress: false });
  await session.detach();
  return JSON.parse(chunks.join('')).strings;
}

/** All that the browser keeps for the application. */
const readStorage = (page: Page) =>
  page.evaluate(async () => {
    const databases = await indexedDB.databases();
    return JSON.stringify([{ ...localStorage }, { ...sessionStorage }, databases, document.cookie, location.href, history.state]);
  });

test('after a visit to every area, an order and a logout, nothing of the customer is left for the next one', async (context) => {
  const told: string[] = [];
  const phone = await openMenu('person', context, async (page) => page.on('console', (message) => told.push(message.text())));
  const { page, groups, read, settle } = phone;
  const press = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();
  const field = (name: string) => page.getByRole('textbox', { name });

  for (const group of groups) {
    const menu = await read();
    await rowOf(page, group).click();
    const list = await settle(menu);
    const [entry] = group.subitemDeMenu ?? [];
    await rowOf(page, entry).click();
    await settle(list);
    // `list` is the group's screen as it was read before the entry was opened, so this checks that
    // going back leads there again.
    expect(await goBackTo(phone, list), group.texto).toBe(true);
    await page.goBack();
    await settle(list);
  }

  await page.getByRole('tab', { name: 'Início' }).click();
  await press(/^Kovara Ouro Final 4821/);
  await press('Cartão virtual');
  await field('Senha de 6 dígitos').fill('112233');
  await press('AVANÇAR');
  await page.getByText(/^Compre pela internet/).waitFor();
  await page.goBack();
  await page.goBack();
  await press('Pix');
  await field('Informe a chave Pix').fill('304.482.917-89');
  await page.keyboard.press('Enter');
  // The digits are cents: 13761 becomes the R$ 137,61 on the button below, which is also what the
  // search looks for.
  await field('Valor').fill('13761');
  await page.keyboard.press('Enter');
  await field('Senha de 8 dígitos').fill('11223344');
  await press('Enviar R$ 137,61');
  await page.getByRole('heading', { name: 'Pix enviado' }).waitFor();
  await press('Sair da área pix');

  await page.getByRole('tab', { name: 'Perfil' }).click();
  await press('Sair');
  await page.getByText('Bom te ver de novo.').waitFor();

  // The login offers her account, so her name stays. Her passwords, and whom and how much she paid, don't.
  const left = (texts: string[]) => texts.filter((text) => /112233|304\.?482\.?917|137,61/.test(text));
  // 112233 is also how 11223344 begins, so one pattern finds both passwords.
  expect(left(told)).toEqual([]);
  expect(left([await readStorage(page)])).toEqual([]);
  const inMemory = await textsInMemory(page);
  // Shows that the snapshot does contain the page's texts. Without this, an empty or broken
  // snapshot would pass the next check.
  expect(inMemory).toContain('Marina Duarte Alves');
  expect(left(inMemory)).toEqual([]);

  await press('Outra conta');
  await logIn(page, '3021-X', '12009-X');
  await settle();
  expect(await read()).not.toMatch(/Marina/);
});
