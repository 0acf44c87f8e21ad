import type { Page } from 'playwright-core';

/** All strings still in the page's memory, wherever they are: in stores, caches, events, routes or overlays. */
async function textsInMemory(page: Page): Promise<string[]> {
  const session = await page.context().newCDPSession(page);
  const chunks: string[] = [];
  session.on('HeapProfiler.addHeapSnapshotChunk', ({ chunk }) => chunks.push(chunk));
  await session.send('HeapProfiler.collectGarbage');
  await session.send('HeapProfiler.takeHeapSnapshot', { reportProgress: false });
  await session.detach();
  // The strings are the last member. The others list every object and reference, which takes far longer to parse.
  const snapshot = chunks.join('');
  const { strings: texts }: { strings: string[] } = JSON.parse(`{${snapshot.slice(snapshot.lastIndexOf('"strings":['))}`);
  // The browser adds strings of its own with object numbers, such as "key (Object @112233)". Remove those numbers.
  return texts.map((text) => text.replaceAll(/@\d+/g, '@'));
}

/**
 * All customers' passwords. If the digits are part of a longer number, such as a time, they don't count. In an address they may
 * follow an encoded character: "%22112233".
 */
export const PASSWORDS = /(?:(?<!\d)|(?<=%[\dA-F]{2}))112233(44)?(?!\d)/;

/** Every match in the text, with the characters around it. */
const around = (text: string, wanted: RegExp) =>
  [...text.matchAll(new RegExp(wanted, 'g'))].map(({ index }) => text.slice(Math.max(0, index - 80), index + 80));

/** Everything that the browser stores for the app. */
const readStorage = (page: Page) =>
  page.evaluate(async () => {
    const databases = await indexedDB.databases();
    return JSON.stringify([{ ...localStorage }, { ...sessionStorage }, databases, document.cookie, location.href, history.state]);
  });

/** Starts recording what the page logs. Returns a function that logs out and finds leftovers of certain texts. */
export function watchTraces(page: Page) {
  const told: string[] = [];
  page.on('console', (message) => told.push(message.text()));
  return async function leave(texts: RegExp) {
    await page.getByRole('tab', { name: 'Perfil' }).click();
    await page.getByRole('button', { name: 'Sair', exact: true }).click();
    await page.getByText('Bom te ver de novo.').waitFor();
    // React and the browser only free the last screens after a moment, which takes longer on a busy machine. So look again, and
    // several times even if one look alone takes that long.
    const latest = Date.now() + 10_000;
    for (let looks = 1; ; looks += 1) {
      const inMemory = await textsInMemory(page);
      const left = Object.entries({ log: told, storage: [await readStorage(page)], memory: inMemory }).flatMap(([place, all]) =>
        all.flatMap((text) => around(text, texts)).map((text) => `${place}: ${text}`),
      );
      if (left.length === 0 || (looks >= 5 && Date.now() > latest)) return { left, inMemory };
      await page.waitForTimeout(500);
    }
  };
}
