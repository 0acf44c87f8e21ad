/*
 * Measures the record list with 10,000 entries for three statements: its start against that of 100
 * entries, its longest frame while scrolling, and its longest task while pages are added or a
 * search is typed. The page is built once beforehand, and the address picks the statement and the
 * number of rows, so the tests share that build.
 */
import { beforeAll, describe, expect, inject, test } from 'vitest';
import { buildPage } from '../buildPage';
import { longestFrame, openOnPhone } from './frames';
import { compareStarts, longestTask } from './measure';

/**
 * It looks for a substring, so "Lançamento 50" or "Lançamento 512" counts as well.
 */
const isReady = () => document.body.textContent.includes('Lançamento 5');

beforeAll(() => buildPage('e2e/benches/records/index.html', `${inject('build')}/records`), 120_000);

// These are the names in `records/statements.tsx`.
describe.each(['pix', 'account', 'multibank'])('the %s statement with 10,000 entries', { timeout: 300_000 }, (name) => {
  const pathOf = (rows: number) => `records/e2e/benches/records/index.html?of=${name}&rows=${rows}`;
  const open = () => openOnPhone(pathOf(10_000), isReady);

  test('shows its first rows almost as quickly as one with 100', async () => {
    const [few, many] = await compareStarts([100, 10_000].map((rows) => ({ path: pathOf(rows), isReady })));
    console.table({ '100 entries': few, '10,000 entries': many });
    // A ratio doesn't depend on how fast the machine is: if 100 entries take 500 ms, 10,000 may
    // take 600.
    expect(many.milliseconds / few.milliseconds).toBeLessThanOrEqual(1.2);
  });

  test('scrolls smoothly', async () => {
    const longest = await longestFrame(open);
    console.log(`Longest frame: ${longest} ms`);
    expect(longest).toBeLessThanOrEqual(50);
  });

  test.runIf(name === 'multibank')('adds another page without a long task', async () => {
    const page = await openOnPhone(`${pathOf(10_000)}&more`, isReady);
    // Wheel events go to whatever is under the pointer, so it has to be over the list first.
    await page.mouse.move(195, 400);
    const scrollTo = async (number: number) => {
      // `count` doesn't wait, so each turn scrolls 50 pixels and looks again. Only the test's
      // timeout ends the loop if the row never comes.
      while ((await page.getByText(`Lançamento ${number}`).count()) === 0) await page.mouse.wheel(0, 50);
    };
    // Jumping to the end draws a whole screen at once, which isn't what this test measures.
    await page.mouse.wheel(0, 2_000_000);
    // Added pages have twenty entries: 10,010 is in the first one and 10,060 ends the third, so
    // the measured stretch crosses page borders.
    await scrollTo(10_010);
    const longest = await longestTask(page, () => scrollTo(10_060));
    console.log(`Longest task: ${Math.round(longest)} ms`);
    expect(longest).toBeLessThanOrEqual(50);
  });

  // In the multibank statement the gateway does the search.
  test.skipIf(name === 'multibank')('searches without slowing down typing', async () => {
    const page = await open();
    await page.getByRole('textbox').click();
    const longest = await longestTask(page, async () => {
      // Only entry 9876 contains these words. Waiting for it inside the callback includes the
      // filtering in the measurement.
      await page.keyboard.type('mento 9876', { delay: 30 });
      await page.getByText('Lançamento 9876').waitFor();
    });
    console.log(`Longest task: ${Math.round(longest)} ms`);
    expect(longest).toBeLessThanOrEqual(50);
  });
});
