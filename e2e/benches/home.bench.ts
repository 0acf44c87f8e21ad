import { expect, test } from 'vitest';
import { inRounds, pressEnter } from './measure';
import { isHomeDrawn, quietest, returningCustomer } from './returning';

const limits = { shareOfColdStart: 0.5, longestTask: 100 };

test("the home appears quickly after the login and never blocks the customer's input", async () => {
  const comeBack = await returningCustomer();
  const rounds = await inRounds(async () => {
    const { page, coldStart } = await comeBack();
    const cost = await pressEnter(page, isHomeDrawn, 3000); // wait for the widgets to load
    await page.context().close();
    return { coldStart, ...cost };
  });

  const costs = quietest(rounds);
  expect(costs.shareOfColdStart).toBeLessThanOrEqual(limits.shareOfColdStart);
  expect(costs.longestTask).toBeLessThanOrEqual(limits.longestTask);
}, 300_000);
