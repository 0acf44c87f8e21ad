/*
 * Checks the order in which `BackHandler` calls its handlers, by sending Escape keys to the
 * window.
 */
import { expect, test, vi } from 'vitest';
import { BackHandler } from './back-key';

const pressEscape = () => window.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));

test("the newest handler is called first, and if it handles the key, the others aren't called", () => {
  const screen = vi.fn(() => true);
  const alert = vi.fn(() => true);
  const watcher = vi.fn(() => false);
  const [, below, above] = [screen, alert, watcher].map((handler) => BackHandler.addEventListener('hardwareBackPress', handler));

  pressEscape();
  // `watcher` is the newest but returns false, so `alert` is called too. It returns true, which
  // ends the round before `screen`.
  expect([screen, alert, watcher].map((handler) => handler.mock.calls.length)).toEqual([0, 1, 1]);

  below.remove();
  above.remove();
  pressEscape();
  expect([screen, alert, watcher].map((handler) => handler.mock.calls.length)).toEqual([1, 1, 1]);
});
