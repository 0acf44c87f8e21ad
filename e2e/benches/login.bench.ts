import { expect, inject, test } from 'vitest';
import { buildPage } from '../buildPage';
import { logIn } from '../logIn';
import { openBank } from '../openBank';
import { compareStarts } from './measure';

const limits = { milliseconds: 1.35, bytes: 1.2 };

test('a returning customer can quickly type the password', async () => {
  const page = await openBank();
  await logIn(page);
  const phone = await page.context().storageState();

  await buildPage('e2e/benches/plain/index.html', `${inject('build')}/plain`);
  const [plain, login] = await compareStarts([
    { path: 'plain/e2e/benches/plain/index.html', isReady: () => document.body.textContent.includes('Kov') },
    {
      path: '/',
      phone,
      isReady: () => {
        const field = document.querySelector('input');
        field?.focus();
        return field !== null && document.activeElement === field;
      },
    },
  ]);

  const ratio = { milliseconds: login.milliseconds / plain.milliseconds, bytes: login.bytes / plain.bytes };
  console.table({ 'one text': plain, login, ratio, 'ratio at most': limits });
  expect(ratio.milliseconds).toBeLessThanOrEqual(limits.milliseconds);
  expect(ratio.bytes).toBeLessThanOrEqual(limits.bytes);
}, 300_000);
