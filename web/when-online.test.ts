/*
 * Checks what customers read when `whenOnline` can't load a screen. Before each test, `index.html`
 * becomes both the open document and the answer of the replaced `fetch`, so the server seems to
 * have the same version. A test that needs a newer one serves a changed page.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { CONNECTION_ERROR_MESSAGE, customerText } from '@/core/errors';
import page from '../index.html?raw';
import { whenOnline } from './when-online';

/**
 * Makes a new `Response` for each call, because a body can only be read once.
 */
const serve = (html: string) => vi.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(html));

beforeEach(() => {
  document.documentElement.innerHTML = page;
  serve(page);
});

test('without a connection, customers read that a screen is missing because of that', async () => {
  const load = vi.fn(async () => 'screen');
  const onLine = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  expect(await whenOnline(load).catch(customerText)).toBe(CONNECTION_ERROR_MESSAGE);
  expect(load).not.toHaveBeenCalled();
  onLine.mockRestore();
  expect(await whenOnline(load)).toBe('screen');
});

test.each([
  'Failed to fetch dynamically imported module: https://kov/pix.js',
  'error loading dynamically imported module: https://kov/pix.js',
  'Importing a module script failed.',
  "'text/html' is not a valid JavaScript MIME type.",
])('the same if the browser believes to be online, and says “%s”', async (words) => {
  // The served page still names the open page's script, so the failure counts as a missing
  // connection.
  expect(await whenOnline(() => Promise.reject(new TypeError(words))).catch(customerText)).toBe(CONNECTION_ERROR_MESSAGE);
});

test('if the server only has a newer version, customers can load it when they want', async () => {
  const notice = document.querySelector<HTMLElement>('[role=alert]');
  const reload = vi.spyOn(location, 'reload').mockImplementation(() => {});
  expect(notice?.hidden).toBe(true);
  // The open document still has `main.tsx`, which the served page no longer contains.
  serve(page.replace('main.tsx', 'main-2.tsx'));
  const open = whenOnline(() => Promise.reject(new TypeError('Importing a module script failed.')));
  expect(await open.catch(customerText)).toMatch('versão nova');
  expect(notice?.hidden).toBe(false);
  notice?.click();
  // Only the button has the handler, and a click on the notice around it doesn't reach it.
  expect(reload).not.toHaveBeenCalled();
  notice?.querySelector('button')?.click();
  expect(reload).toHaveBeenCalledOnce();
});
