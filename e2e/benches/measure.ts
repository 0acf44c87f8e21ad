import type { BrowserContextOptions, Page } from 'playwright-core';
import { expect } from 'vitest';
import { bankAddress, bankBrowser } from '../bank';

type Costs = Record<string, number>;

/**
 * Measures what two pages cost, in turn. The second one may cost at most so many times as much as the first. Other processes can only
 * add to a cost, so the lowest ones count, and more rounds than the least only follow if the second page seems too slow.
 */
export async function compare(pages: Record<string, () => Promise<Costs>>, atMost: Costs, { least = 1, most = 3 } = {}) {
  const lowest: Record<string, Costs> = {};
  let ratio: Costs = {};
  for (let round = 1; round <= least || (round <= most && tooHigh(ratio, atMost).length > 0); round++) {
    for (const [name, measure] of Object.entries(pages)) lowest[name] = lower(await measure(), lowest[name]);
    const [first, second] = Object.values(lowest);
    ratio = Object.fromEntries(Object.entries(second).map(([cost, value]) => [cost, value / first[cost]]));
  }
  console.table({ ...lowest, ratio, 'ratio at most': atMost });
  expect(tooHigh(ratio, atMost)).toEqual([]);
}

export const lower = (costs: Costs, known: Costs = costs): Costs =>
  Object.fromEntries(Object.entries(costs).map(([cost, value]) => [cost, Math.min(value, known[cost])]));

export const tooHigh = (costs: Costs, atMost: Costs) => Object.keys(costs).filter((cost) => !(costs[cost] <= atMost[cost]));

interface Start {
  path: string;
  /** Data that the phone has stored on earlier visits. */
  phone?: BrowserContextOptions['storageState'];
  /** Runs in the page. */
  isReady: IsReady;
}

/** A start on a new phone, without cached files. */
export async function costOfStart(start: Start) {
  const { page, ...costs } = await openSlowly(start);
  await page.context().close();
  return costs;
}

/**
 * Opens a page on a processor slowed down four times, and measures how long it takes until it's ready and drawn, and how many bytes it
 * has loaded and keeps in memory by then.
 */
export async function openSlowly({ path, phone, isReady }: Start) {
  const context = await bankBrowser().newContext({ viewport: { width: 390, height: 844 }, storageState: phone });
  const page = await context.newPage();
  const tools = await context.newCDPSession(page);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await tools.send('Network.enable');
  await tools.send('HeapProfiler.enable');
  let loaded = 0;
  tools.on('Network.loadingFinished', (request) => {
    loaded += request.encodedDataLength;
  });
  let [bytes, heap] = [0, 0];
  async function start() {
    await page.goto(new URL(path, bankAddress()).href, { waitUntil: 'commit' });
    return 0;
  }
  const { milliseconds } = await follow(page, isReady, start, async () => {
    bytes = loaded; // don't count what is preloaded later
    await tools.send('HeapProfiler.collectGarbage');
    heap = (await tools.send('Runtime.getHeapUsage')).usedSize;
  });
  return { page, milliseconds, bytes, heap };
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
  return { milliseconds: lasted - heldUp, longestTask: longest(tasks) };
}

type IsReady = string | (() => boolean);
const READY = 'ready and drawn';

/** The time at which the page was ready and drawn, on its own clock. The page checks that itself, because asking it would add to it. */
function readyAt(page: Page, isReady: IsReady): Promise<number> {
  const condition = typeof isReady === 'string' ? isReady : `(${isReady})()`;
  return page.evaluate(`new Promise((ready) => {
    const changes = new MutationObserver(look);
    function look() {
      if (!document.body || !(${condition})) return;
      changes.disconnect();
      requestAnimationFrame(() => setTimeout(() => ready(performance.mark('${READY}').startTime)));
    }
    changes.observe(document, { childList: true, characterData: true, subtree: true });
    look();
  })`);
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
