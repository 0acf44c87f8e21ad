import { onTestFinished, vi } from 'vitest';
import { BUNDLES, closeBundles, frontBundle, runBundle } from '@/core/bundles';

/** Until the test ends a second is over in two milliseconds, so that nobody waits for a patient application. */
export function hurry() {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date', 'performance'] });
  const clock = setInterval(() => vi.advanceTimersByTime(500), 1);
  return () => {
    clearInterval(clock);
    vi.useRealTimers();
  };
}

/** Until the test ends, payments go by the rules of that bundle. */
export function beginIn(begunIn: string) {
  if (!frontBundle()) runBundle({ name: BUNDLES.PIX });
  const running = runBundle({ name: BUNDLES.PIX, params: { begunIn } });
  onTestFinished(() => void closeBundles((bundle) => bundle === running));
}
