import type { Page } from 'playwright-core';
import { bankBrowser } from './bank';

const SLOWED = 4;
const ROUNDS = 7;

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  /** When it began, and how long the processor worked on it. In millionths of a second. */
  ts: number;
  tdur?: number;
}

/**
 * The longest frame, in milliseconds on a processor slowed four times, while the page scrolls through some fifteen screens.
 * It counts the processor's work instead of the clock, for a busy machine lets every page wait now and then. What is left
 * of such noise only adds to a frame, so the best of several rounds is the truest.
 */
export async function longestFrame(open: () => Promise<Page>) {
  const rounds: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const page = await open();
    await page.waitForTimeout(1000); // Nobody scrolls before having seen something.
    const tools = await page.context().newCDPSession(page);
    await bankBrowser().startTracing(page, { categories: ['toplevel', 'disabled-by-default-devtools.timeline.frame'] });
    await tools.send('Input.synthesizeScrollGesture', {
      x: 190,
      y: 420,
      yDistance: -12_000,
      speed: 3000,
      gestureSourceType: 'mouse',
    });
    const { traceEvents } = JSON.parse((await bankBrowser().stopTracing()).toString());
    rounds.push(Math.max(...framesOf(traceEvents)));
    await page.context().close();
  }
  return Math.round(Math.min(...rounds));
}

/** The page's work from the beginning of each frame to that of the next. */
function framesOf(events: TraceEvent[]) {
  const first = events.find(({ name }) => name === 'BeginMainThreadFrame');
  const own = events.filter(({ pid, tid }) => pid === first?.pid && tid === first.tid).sort((a, b) => a.ts - b.ts);
  const frames = [0];
  let begins = false;
  for (const { name, tdur } of own) {
    if (name === 'BeginMainThreadFrame') begins = true;
    if (name !== 'ThreadControllerImpl::RunTask') continue;
    if (begins) frames.push(0);
    begins = false;
    frames[frames.length - 1] += ((tdur ?? 0) / 1000) * SLOWED;
  }
  if (frames.length < 50) throw new Error('The page did not scroll');
  return frames;
}
