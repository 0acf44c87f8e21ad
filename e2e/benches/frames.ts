import type { Page } from 'playwright-core';
import { bankAddress, bankBrowser } from '../bank';

const SLOWED = 4;
const ROUNDS = 5;
const FRAMES = 150;
/** The distance that a fast swipe scrolls in one frame: about four screens per second. */
const STEP = 50;

/**
 * The longest frame, in milliseconds, while the page's list scrolls on a processor slowed down four times. It only counts
 * processor time, because on a busy machine every page sometimes has to wait. Every round does the same work in the same places,
 * so the shortest time measured for a frame is the most accurate one.
 */
export async function longestFrame(open: () => Promise<Page>) {
  const frames = Array.from({ length: FRAMES }, () => Number.POSITIVE_INFINITY);
  for (let round = 0; round < ROUNDS; round++) {
    const page = await open();
    const tools = await page.context().newCDPSession(page);
    await tools.send('Performance.enable', { timeDomain: 'threadTicks' });
    const worked = async () => {
      const { metrics } = await tools.send('Performance.getMetrics');
      return metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN;
    };
    let before = await worked();
    for (let frame = 0; frame < FRAMES; frame++) {
      await page.evaluate(scrollOn, STEP);
      const now = await worked();
      frames[frame] = Math.min(frames[frame], (now - before) * 1000 * SLOWED);
      before = now;
    }
    await page.context().close();
  }
  return Math.round(Math.max(...frames));
}

/** Runs in the page. Resolves when the next frame has been drawn. */
function scrollOn(step: number) {
  const list = [...document.querySelectorAll('div')].find(({ scrollHeight, clientHeight }) => scrollHeight > 2 * clientHeight);
  if (!list) throw new Error('There is no long list');
  list.scrollTop += getComputedStyle(list).flexDirection === 'column-reverse' ? -step : step; // a chat starts at the bottom
  return new Promise<void>((drawn) => requestAnimationFrame(() => setTimeout(drawn)));
}

/** Opens a page in a new browser context, with a phone's high-resolution screen. `isReady` runs in the page. */
export async function openOnPhone(path: string, isReady: () => boolean): Promise<Page> {
  const phone = await bankBrowser().newContext({ viewport: { width: 390, height: 844 }, deviceScaleFactor: 2, isMobile: true });
  const page = await phone.newPage();
  await page.goto(bankAddress() + path);
  await page.waitForFunction(isReady);
  return page;
}
