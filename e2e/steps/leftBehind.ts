import type { Page } from 'playwright-core';

/** All texts that the page's memory still reaches: those of stores, caches, events, routes and overlays alike. */
async function textsInMemory(page: Page): Promise<string[]> {
  const session = await page.context().newCDPSession(page);
  const chunks: string[] = [];
  session.on('HeapProfiler.addHeapSnapshotChunk', ({ chunk }) => chunks.push(chunk));
  await session.send('HeapProfiler.collectGarbage');
  await session.send('HeapProfiler.takeHeapSnapshot', { reportProgress: false });
  await session.detach();
  const texts: string[] = JSON.parse(chunks.join('')).strings;
  // The browser's own notes number the objects: "key (Object @112233)", "system / Context / scope @112233".
  return texts.map((text) => text.replaceAll(/@\d+/g, '@'));
}

/**
 * Everybody's passwords. Within a longer number, such as a time, the same digits mean nothing. In an address they may follow
 * an encoded character: "%22112233".
 */
export const PASSWORDS = /(?:(?<!\d)|(?<=%[\dA-F]{2}))112233(44)?(?!\d)/;

/** Each place in the text that matches, with what stands around it. */
const around = (text: string, wanted: RegExp) =>
  [...text.matchAll(new RegExp(wanted, 'g'))].map(({ index }) => text.slice(Math.max(0, index - 80), index + 80));

/** All that the browser keeps for the application. */
const readStorage = (page: Page) =>
  page.evaluate(async () => {
    const databases = await indexedDB.databases();
    return JSON.stringify([{ ...localStorage }, { ...sessionStorage }, databases, document.cookie, location.href, history.state]);
  });

/** Notes what the page writes to its log from now on. Gives the function that logs out and finds what is left of such texts. */
export function watchTraces(page: Page) {
  const told: string[] = [];
  page.on('console', (message) => told.push(message.text()));
  return async function leave(texts: RegExp) {
    await page.getByRole('tab', { name: 'Perfil' }).click();
    await page.getByRole('button', { name: 'Sair', exact: true }).click();
    await page.getByText('Bom te ver de novo.').waitFor();
    const inMemory = await textsInMemory(page);
    const left = Object.entries({ log: told, storage: [await readStorage(page)], memory: inMemory }).flatMap(([place, all]) =>
      all.flatMap((text) => around(text, texts)).map((text) => `${place}: ${text}`),
    );
    return { left, inMemory };
  };
}
