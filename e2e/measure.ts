import type { BrowserContextOptions, Page } from 'playwright-core';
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
  const rounds = await inRounds(async () => {
    const costs: Awaited<ReturnType<typeof measure>>[] = [];
    for (const start of starts) costs.push(await measure(start));
    return costs;
  });
  return starts.map((_, at) => ({
    milliseconds: Math.round(median(rounds.map((costs) => costs[at].milliseconds))),
    bytes: median(rounds.map((costs) => costs[at].bytes)),
  }));
}

async function measure(start: Start) {
  const { page, milliseconds, countBytes } = await openSlowly(start);
  await page.context().close();
  return { milliseconds, bytes: countBytes() };
}

/** Opens a page on a slow phone, and tells after how many milliseconds it was ready and drawn. */
export async function openSlowly({ path, phone, isReady }: Start) {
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
  return { page, milliseconds: await readyAt(page, isReady), countBytes: () => bytes };
}

/** When the page is ready and drawn, on its own clock. */
export async function readyAt(page: Page, isReady: string | (() => boolean)): Promise<number> {
  await page.waitForFunction(isReady, undefined, { polling: 'raf' });
  return page.evaluate(
    () => new Promise<number>((drawn) => requestAnimationFrame(() => setTimeout(() => drawn(performance.now())))),
  );
}

/**
 * The longest task that a page has while something happens, in milliseconds of its processor:
 * what else the machine does then doesn't count.
 */
export async function longestTask(page: Page, act: () => Promise<unknown>): Promise<number> {
  await bankBrowser().startTracing(page, { categories: ['__metadata', 'disabled-by-default-devtools.timeline'] });
  await act();
  const { traceEvents }: { traceEvents: TraceEvent[] } = JSON.parse(String(await bankBrowser().stopTracing()));
  const idOf = ({ pid, tid }: TraceEvent) => `${pid} ${tid}`;
  const pages = traceEvents.filter(({ args }) => args?.name === 'CrRendererMain').map(idOf);
  const tasks = traceEvents.filter((event) => event.name === 'RunTask' && pages.includes(idOf(event)));
  return Math.max(...tasks.map(({ tdur = 0 }) => tdur / 1000));
}

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  args?: { name?: string };
  /** In microseconds. */
  tdur?: number;
}

/** One measurement alone tells little. */
export async function inRounds<T>(measureOnce: () => Promise<T>): Promise<T[]> {
  const rounds: T[] = [];
  while (rounds.length < ROUNDS) rounds.push(await measureOnce());
  return rounds;
}

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)];
