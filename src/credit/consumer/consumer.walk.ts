/*
 * Walks through a loan in the running app, from login to the money in the account.
 */
import { expect, test } from 'vitest';
import { logIn } from '@/e2e/logIn';
import { openBank } from '@/e2e/openBank';
import { balanceOf } from '@/e2e/steps/balanceOf';
import { borrow } from '@/e2e/steps/dealings';

test('a customer simulates and signs a loan and receives the money', async () => {
  const page = await openBank();
  await logIn(page);
  // Read before borrowing, so the check rests on the difference and not on a fixed starting
  // balance.
  const before = await balanceOf(page);

  await borrow({ page });
  // Going back must leave the journey and not return to the signature.
  await page.goBack();
  await page.getByRole('tab', { name: 'Início' }).click();
  // Polls because the balance may take a moment to change.
  await expect.poll(async () => (await balanceOf(page)) - before, { timeout: 10_000 }).toBe(300_000);
});
