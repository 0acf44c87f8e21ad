import type { BrowserContextOptions, Page } from 'playwright-core';
import { bankAddress, bankBrowser } from '../bank';

const ROUNDS = 9;

interface Start {
  path: string;
  /** Data that the phone has stored on earlier visits. */
  phone?: BrowserContextOptions['storageState'];
  /** Runs in the page. */
  isReady: () => boolean;
}

/**
 * Opens each page several times, alternating between them, on a processor slowed down four times and without cached files.
 * Returns the median time until the page is ready and drawn, and the median number of bytes loaded.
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
  const { page, milliseconds, bytes } = await openSlowly(start);
  await page.context().close();
  return { milliseconds, bytes };
}

/** Opens a page on a slow phone and measures how many milliseconds it takes until it's ready and drawn. */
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
  let untilReady = 0;
  async function start() {
    await page.goto(new URL(path, bankAddress()).href, { waitUntil: 'commit' });
    return 0;
  }
  const { milliseconds } = await follow(page, isReady, start, async () => {
    untilReady = bytes; // don't count what is preloaded later
  });
  return { page, milliseconds, bytes: untilReady };
}

/** Presses Enter. `rest` is how many milliseconds the page continues to work after it's ready. */
export const pressEnter = (page: Page, isReady: IsReady, rest: number) =>
  follow(
    page,
    isReady,
    async () => {
      const pressed = await page.evaluate(() => performance.now());
      await page.keyboard.press('Enter');
      return pressed;
    },
    () => page.waitForTimeout(rest),
  );

/**
 * Measures how many milliseconds it takes until a page is ready and drawn, and its longest task. Time during which other
 * processes kept the page's tasks waiting is subtracted. `act` returns the time at which it started, on the page's clock.
 */
async function follow(page: Page, isReady: IsReady, act: () => Promise<number>, whenReady: () => Promise<void>) {
  let lasted = 0;
  const events = await trace(page, async () => {
    const begun = await act();
    lasted = (await readyAt(page, isReady)) - begun;
    await whenReady();
  });
  const ready = events.find(({ name }) => name === READY);
  if (!ready) throw new Error('The trace lacks the moment at which the page was ready');
  const tasks = events.filter((event) => event.name === 'RunTask' && threadOf(event) === threadOf(ready));
  const inTime = tasks.filter(({ ts }) => ts < ready.ts && ts >= ready.ts - lasted * 1000);
  const heldUp = inTime.reduce((sum, { dur = 0, tdur = dur }) => sum + dur - tdur, 0) / 1000;
  return { milliseconds: lasted - heldUp, task: longest(tasks) };
}

type IsReady = string | (() => boolean);
const READY = 'ready and drawn';

/**
 * The time at which the page was ready and drawn, on its own clock. The page records it itself, because asking for it from here
 * would add to it.
 */
export async function readyAt(page: Page, isReady: IsReady): Promise<number> {
  const condition = typeof isReady === 'string' ? isReady : `(${isReady})()`;
  const drawn = `new Promise((drawn) =>
    requestAnimationFrame(() => setTimeout(() => drawn(performance.mark('${READY}').startTime))))`;
  const moment = await page.waitForFunction(`(${condition}) && ${drawn}`, undefined, { polling: 'raf' });
  return Number(await moment.jsonValue());
}

/** The page's longest task while `act` runs, in milliseconds of processor time. Other processes on the machine don't count. */
export async function longestTask(page: Page, act: () => Promise<unknown>): Promise<number> {
  const events = await trace(page, act);
  const pages = events.filter(({ args }) => args?.name === 'CrRendererMain').map(threadOf);
  return longest(events.filter((event) => event.name === 'RunTask' && pages.includes(threadOf(event))));
}

async function trace(page: Page, act: () => Promise<unknown>): Promise<TraceEvent[]> {
  const categories = ['__metadata', 'blink.user_timing', 'disabled-by-default-devtools.timeline'];
  await bankBrowser().startTracing(page, { categories });
  await act();
  return JSON.parse(String(await bankBrowser().stopTracing())).traceEvents;
}

const threadOf = ({ pid, tid }: TraceEvent) => `${pid} ${tid}`;
const longest = (tasks: TraceEvent[]) => Math.max(...tasks.map(({ tdur = 0 }) => tdur / 1000));

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  args?: { name?: string };
  /** All times are in microseconds: the start, the duration, and the processor time within that duration. */
  ts: number;
  dur?: number;
  tdur?: number;
}

/** A single measurement isn't reliable. */
export async function inRounds<T>(measureOnce: () => Promise<T>): Promise<T[]> {
  const rounds: T[] = [];
  while (rounds.length < ROUNDS) rounds.push(await measureOnce());
  return rounds;
}

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)];
