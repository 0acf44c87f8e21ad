import { expect, test } from 'vitest';
import { logIn } from '../logIn';
import { openBank } from '../openBank';
import { lower, openSlowly, pressEnter, tooHigh } from './measure';

const PASSWORD = { name: 'Senha de 8 dígitos' };

/** As shares of the time that the app took to start on the same phone. */
const atMost = { time: 0.8, longestTask: 0.15 };

test("the home appears quickly after the login and never blocks the customer's input", async () => {
  const page = await openBank();
  await logIn(page);
  // The phone offers the fingerprint login twice.
  await page.reload();
  await page.getByRole('textbox', PASSWORD).fill('11223344');
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'AGORA NÃO' }).click();
  await page.getByText('Saldo disponível').waitFor();
  const phone = await page.context().storageState();

  let lowest: Record<string, number> | undefined;
  for (let round = 0; round < 3; round++) {
    const start = await openSlowly({ path: '/', phone, isReady: () => document.querySelector('input') !== null });
    await start.page.getByRole('textbox', PASSWORD).pressSequentially('11223344', { delay: 250 });
    const home = await pressEnter(start.page, isHomeDrawn, 3000); // wait for the widgets to load
    await start.page.context().close();
    lowest = lower({ time: home.milliseconds / start.milliseconds, longestTask: home.longestTask / start.milliseconds }, lowest);
  }
  console.table({ home: lowest, 'at most': atMost });
  expect(tooHigh(lowest ?? {}, atMost)).toEqual([]);
}, 300_000);

/** Runs in the page. */
const isHomeDrawn = () =>
  [...document.querySelectorAll('button')].some(({ textContent }) => /^Saldo disponível.*\d$/.test(textContent));
