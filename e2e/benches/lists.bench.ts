import type { Page } from 'playwright-core';
import { beforeAll, inject, test } from 'vitest';
import { buildPage } from '../buildPage';
import { compare, longestTask, openSlowly } from './measure';

/** Each is a folder here. */
const pages = ['lists', 'records', 'conversation'] as const;

interface LongList {
  list: string;
  page: (typeof pages)[number];
  /** Tells the page which list it shows. */
  query?: string;
  /** The number of rows, by default 10,000. */
  rows?: number;
  /** The rows can be searched on the phone. */
  isSearched?: boolean;
  /** The list loads another page when it's scrolled to its end. */
  hasMore?: boolean;
}

// The names behind "of=" are those in `records/statements.tsx`.
const lists: LongList[] = [
  { list: 'a list', page: 'lists' },
  { list: 'a classic list in sections', page: 'lists', query: 'by-day' },
  { list: 'the Pix statement', page: 'records', query: 'of=pix', isSearched: true },
  { list: 'the account statement', page: 'records', query: 'of=account', isSearched: true },
  { list: 'the multibank statement', page: 'records', query: 'of=multibank&more', hasMore: true },
  { list: 'the marketplace', page: 'records', query: 'of=marketplace', rows: 2000 },
  { list: 'a conversation', page: 'conversation', rows: 5000 },
];

const pageOf = (name: LongList['page']) => `e2e/benches/${name}/index.html`;

beforeAll(async () => {
  await Promise.all(pages.map((name) => buildPage(pageOf(name), `${inject('build')}/${name}`)));
}, 120_000);

/** Anything that happened for every row would cost many times as much. */
const atMost = { milliseconds: 1.4, longestFrame: 2, search: 2, nextPage: 2 };

test.each(lists)(
  '$list with thousands of rows is almost as quick as with 100',
  async ({ page: name, query = '', rows: many = 10_000, isSearched, hasMore }) => {
    async function measure(rows: number) {
      const path = `${name}/${pageOf(name)}?rows=${rows}&${query}`;
      const { page, milliseconds } = await openSlowly({
        path,
        isReady: () => /(Lançamento|Mensagem) 5/.test(document.body.textContent),
      });
      const costs = {
        milliseconds,
        longestFrame: await longestFrame(page),
        ...(isSearched && { search: await longestTask(page, () => search(page, rows - 24)) }),
        ...(hasMore && { nextPage: await longestTaskOfNextPage(page, rows) }),
      };
      await page.context().close();
      return costs;
    }
    await compare({ '100 rows': () => measure(100), 'all rows': () => measure(many) }, atMost);
  },
  120_000,
);

const FRAMES = 60;
/** The distance that a fast swipe scrolls in one frame: about four screens per second. */
const STEP = 50;

/** The longest frame while the list scrolls. It only counts processor time, because on a busy machine every page has to wait. */
async function longestFrame(page: Page) {
  const tools = await page.context().newCDPSession(page);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: 1 }); // only their ratio counts
  await tools.send('Performance.enable', { timeDomain: 'threadTicks' });
  const worked = async () => {
    const { metrics } = await tools.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN;
  };
  const frames: number[] = [];
  let before = await worked();
  while (frames.length < FRAMES) {
    await page.evaluate(scrollOn, STEP);
    const now = await worked();
    frames.push((now - before) * 1000);
    before = now;
  }
  return Math.max(...frames);
}

/** Runs in the page. Resolves when the next frame has been drawn. */
function scrollOn(step: number) {
  const list = [...document.querySelectorAll('div')].find(({ scrollHeight, clientHeight }) => scrollHeight > 2 * clientHeight);
  if (!list) throw new Error('There is no long list');
  list.scrollTop += getComputedStyle(list).flexDirection === 'column-reverse' ? -step : step; // a chat starts at the bottom
  return new Promise<void>((drawn) => requestAnimationFrame(() => setTimeout(drawn)));
}

async function search(page: Page, row: number) {
  await page.getByRole('textbox').click();
  await page.keyboard.type(`mento ${row}`, { delay: 30 });
  await page.getByText(`Lançamento ${row}`).waitFor();
}

async function longestTaskOfNextPage(page: Page, rows: number) {
  await page.mouse.move(195, 400);
  const scrollTo = async (row: number) => {
    while ((await page.getByText(`Lançamento ${row}`).count()) === 0) await page.mouse.wheel(0, 50);
  };
  // Jumping to the end draws a whole screen at once, which isn't what this measures.
  await page.mouse.wheel(0, 2_000_000);
  await scrollTo(rows + 10);
  return longestTask(page, () => scrollTo(rows + 60));
}
