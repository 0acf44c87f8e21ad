/*
 * Checks that `whenOnlyTab` starts the app if no other tab has the lock, even if the browser
 * grants it late or not at all.
 */
import type { Root } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { whenOnlyTab } from './one-tab';

type Ask = (name: string, options: { signal: AbortSignal }, hold: () => void) => Promise<unknown>;

test.each<[string, Ask]>([
  [
    'takes its time',
    (_name, { signal }, hold) =>
      new Promise((_, fail) => {
        signal.onabort = () => fail(signal.reason);
        // Later than the 500 ms after which `whenOnlyTab` looks for a holder. As `held` is empty,
        // it doesn't abort the request.
        setTimeout(hold, 700);
      }),
  ],
  ['refuses locks', () => Promise.reject(new DOMException('Denied', 'SecurityError'))],
])('the app starts in the only tab of a browser that %s', async (_, request) => {
  vi.stubGlobal('navigator', { locks: { request, query: async () => ({ held: [] }) } });
  const start = vi.fn();
  void whenOnlyTab({} as Root, start);
  await vi.waitFor(() => expect(start).toHaveBeenCalledOnce());
});
