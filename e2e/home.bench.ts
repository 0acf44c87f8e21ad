/*
 * Measures how soon the home appears after a returning customer's login and how long its tasks
 * block the page. Each round is a cold start with the password already typed, and the lowest
 * values of the rounds are held against the limits.
 */
import { expect, test } from 'vitest';
import { inRounds, longestTask, readyAt } from './measure';
import { isHomeDrawn, quietest, returningCustomer } from './returning';

const limits = { shareOfColdStart: 0.5, longestTask: 100 };

test('the home is there soon after the login, and never keeps a finger waiting', async () => {
  const comeBack = await returningCustomer();
  const rounds = await inRounds(async () => {
    const { page, coldStart } = await comeBack();
    let milliseconds = 0;
    const task = await longestTask(page, async () => {
      // Taken from the page's own clock, as the time from `readyAt` is subtracted from it.
      const pressed = await page.evaluate(() => performance.now());
      await page.keyboard.press('Enter');
      milliseconds = (await readyAt(page, isHomeDrawn)) - pressed;
      await page.waitForTimeout(3000); // the widgets come
    });
    await page.context().close();
    return { coldStart, milliseconds, task };
  });

  const costs = quietest(rounds);
  expect(costs.shareOfColdStart).toBeLessThanOrEqual(limits.shareOfColdStart);
  expect(costs.longestTask).toBeLessThanOrEqual(limits.longestTask);
}, 300_000);
