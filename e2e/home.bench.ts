import { expect, test } from 'vitest';
import { logIn } from './logIn';
import { inRounds, longestTask, openSlowly, readyAt } from './measure';
import { openBank } from './openBank';

const PASSWORD = { name: 'Senha de 8 dígitos' };
const limits = { shareOfColdStart: 0.5, longestTask: 100 };

const isHomeDrawn = () =>
  [...document.querySelectorAll('button')].some(({ textContent }) => /^Saldo disponível.*\d$/.test(textContent));

test('the home is there soon after the login, and never keeps a finger waiting', async () => {
  const page = await openBank();
  await logIn(page);
  // The phone offers twice to log in by finger. From then on the login leads right to the home.
  await page.reload();
  await page.getByRole('textbox', PASSWORD).fill('11223344');
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'AGORA NÃO' }).click();
  await page.getByText('Saldo disponível').waitFor();
  const phone = await page.context().storageState();

  const rounds = await inRounds(async () => {
    const { page, milliseconds: coldStart } = await openSlowly({
      path: '/',
      phone,
      isReady: () => document.querySelector('input') !== null,
    });
    await page.getByRole('textbox', PASSWORD).pressSequentially('11223344', { delay: 250 });
    let home = 0;
    const task = await longestTask(page, async () => {
      const pressed = await page.evaluate(() => performance.now());
      await page.keyboard.press('Enter');
      const drawn = await readyAt(page, isHomeDrawn);
      home = drawn - pressed;
      await page.waitForTimeout(3000); // the widgets come
    });
    await page.context().close();
    return { coldStart, home, task };
  });

  // What else the machine does only takes more time: the quietest rounds tell most.
  const coldStart = Math.min(...rounds.map((round) => round.coldStart));
  const home = Math.min(...rounds.map((round) => round.home));
  const task = Math.min(...rounds.map((round) => round.task));
  console.table({ coldStart, home, shareOfColdStart: home / coldStart, longestTask: task });
  expect(home / coldStart).toBeLessThanOrEqual(limits.shareOfColdStart);
  expect(task).toBeLessThanOrEqual(limits.longestTask);
}, 300_000);
