import { onTestFinished } from 'vitest';
import { BUNDLES, closeBundles, frontBundle, runBundle } from '@/core/bundles';

/** Until the test ends, payments go by the rules of that bundle. */
export function beginIn(begunIn: string) {
  if (!frontBundle()) runBundle({ name: BUNDLES.PIX });
  const running = runBundle({ name: BUNDLES.PIX, params: { begunIn } });
  onTestFinished(() => void closeBundles((bundle) => bundle === running));
}
