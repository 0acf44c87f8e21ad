/*
 * Compares the start of the login page with that of a nearly empty page, in time, bytes loaded and
 * memory.
 */
import { inject, test } from 'vitest';
import { buildPage } from '../buildPage';
import { logIn } from '../logIn';
import { openBank } from '../openBank';
import { compare, costOfStart } from './measure';

test('a returning customer can type the password almost as soon as a page with one text appears', async () => {
  const page = await openBank();
  await logIn(page);
  // Each measured start gets a new browser context, and this storage makes it a returning
  // customer's.
  const phone = await page.context().storageState();
  await buildPage('e2e/benches/plain/index.html', `${inject('build')}/plain`);

  const plain = {
    path: 'plain/e2e/benches/plain/index.html',
    isReady: () => document.body.textContent.includes('Kov'),
  };
  const login = { path: '/', phone, isReady: () => document.querySelector('input') !== null };
  const atMost = { milliseconds: 1.35, bytes: 1.15, heap: 1.15 };
  // As `most` stays at 3, exactly five rounds run, whatever the ratios.
  await compare({ 'one text': () => costOfStart(plain), login: () => costOfStart(login) }, atMost, { least: 5 });
}, 300_000);
