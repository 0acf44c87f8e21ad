import type { BrowserContextOptions } from 'playwright-core';
import { bankAddress, bankBrowser } from './bank';

const ROUNDS = 9;

interface Start {
  path: string;
  /** What the phone holds from earlier visits. */
  phone?: BrowserContextOptions['storageState'];
  /** Runs in the page. */
  isReady: () => boolean;
}

/**
 * Opens each page several times, in turns, on a processor slowed four times and without cached files.
 * Gives the medians of the time until the page is ready and drawn, and of the bytes that it took.
 */
export async function compareStarts(starts: Start[]) {
  const rounds: Awaited<ReturnType<typeof measure>>[][] = [];
  for (let round = 0; round < ROUNDS; round++) {
    rounds.push([]);
    for (const start of starts) rounds[round].push(await measure(start));
  }
  return starts.map((_, at) => ({
    milliseconds: Math.round(median(rounds.map((costs) => costs[at].milliseconds))),
    bytes: median(rounds.map((costs) => costs[at].bytes)),
  }));
}

async function measure({ path, phone, isReady }: Start) {
  const context = await bankBrowser().newContext({ viewport: { width: 390, height: 844 }, storageState: phone });
  const page = await context.newPage();
  const tools = await context.newCDPSession(page);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await tools.send('Network.enable');
  let bytes = 0;
  tools.on('Network.loadingFinished', (request) => {
    bytes += request.encodedDataLength;
  });
  await page.goto(new URL(path, bankAddress()).href, { waitUntil: 'commit' });
  await page.waitForFunction(isReady, undefined, { polling: 'raf' });
  const milliseconds = await page.evaluate(
    () => new Promise<number>((drawn) => requestAnimationFrame(() => setTimeout(() => drawn(performance.now())))),
  );
  await context.close();
  return { milliseconds, bytes };
}

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)];
