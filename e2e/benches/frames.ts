import type { Page } from 'playwright-core';
import { bankAddress, bankBrowser } from '../bank';

const SLOWED = 4;
const ROUNDS = 5;
const FRAMES = 150;
/** What a quick finger moves a list by from one frame to the next: four screens in a second. */
const STEP = 50;

/**
 * The longest frame while the page's list scrolls, in milliseconds on a processor slowed four times.
 * It counts the processor's work, not the clock, for a busy machine lets every page wait now and then. And as each round
 * does the same work at the same place, the shortest of a frame's rounds is the truest: noise only adds.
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

/** Runs in the page. It ends when the next frame is drawn. */
function scrollOn(step: number) {
  const list = [...document.querySelectorAll('div')].find(({ scrollHeight, clientHeight }) => scrollHeight > 2 * clientHeight);
  if (!list) throw new Error('There is no long list');
  list.scrollTop += getComputedStyle(list).flexDirection === 'column-reverse' ? -step : step; // a chat begins at the bottom
  return new Promise<void>((drawn) => requestAnimationFrame(() => setTimeout(drawn)));
}

/** Opens a page on a phone of its own, with a fine screen. `isReady` runs in the page. */
export async function openOnPhone(path: string, isReady: () => boolean): Promise<Page> {
  const phone = await bankBrowser().newContext({ viewport: { width: 390, height: 844 }, deviceScaleFactor: 2, isMobile: true });
  const page = await phone.newPage();
  await page.goto(bankAddress() + path);
  await page.waitForFunction(isReady);
  return page;
}
