import { vi } from 'vitest';

/** Until the test ends a second is over in two milliseconds, so that nobody waits for a patient application. */
export function hurry() {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date', 'performance'] });
  const clock = setInterval(() => vi.advanceTimersByTime(500), 1);
  return () => {
    clearInterval(clock);
    vi.useRealTimers();
  };
}
