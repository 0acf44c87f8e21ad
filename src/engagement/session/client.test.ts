/*
 * Checks the page's side of a connection that runs in a worker, using a fake worker whose events
 * are triggered by hand. Each case ends the connection in another way.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { loadClient } from './client.web';
import type { Access } from './operations';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test.each([
  ['is refused', (worker: any) => worker.onmessage({ data: { kind: 'lost', code: 4 } }), 4],
  ['does not load', (worker: any) => worker.onerror(), undefined],
])('if the connection in a worker %s, no text waits forever and the worker ends', async (_, fail, code) => {
  vi.useFakeTimers();
  const worker: any = { postMessage: vi.fn(), terminate: vi.fn() };
  // `loadClient` only picks the worker if `Worker` exists, and `new` must return the fake one.
  vi.stubGlobal('Worker', new Proxy(Object, { construct: () => worker }));
  const listener = { onOpen: vi.fn(), onText: vi.fn(), onLost: vi.fn() };
  const broker = (await loadClient()).openBroker({} as Access, listener, vi.fn());
  const texts = [broker.send('lost'), broker.send('confirmed')];
  // Confirms text 2, the last command posted. Text 1 stays open until the failure settles it with
  // false.
  worker.onmessage({ data: { kind: 'sent', number: worker.postMessage.mock.lastCall[0].number, arrived: true } });
  fail(worker);
  expect(await Promise.all([...texts, broker.send('late')])).toEqual([false, true, false]);
  expect(listener.onLost).toHaveBeenCalledExactlyOnceWith(code);
  vi.runAllTimers();
  expect(worker.terminate).toHaveBeenCalled();
});
