import { onTestFinished } from 'vitest';
import { BUNDLES, closeBundles, frontBundle, runBundle } from '@/core/bundles';

/** Applies the profile of this bundle until the end of the test. */
export function beginIn(begunIn: string) {
  if (!frontBundle()) runBundle({ name: BUNDLES.PIX });
  const running = runBundle({ name: BUNDLES.PIX, params: { begunIn } });
  onTestFinished(() => void closeBundles((bundle) => bundle === running));
}
