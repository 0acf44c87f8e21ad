import { useEffect } from 'react';
import { findBundle, KovApplicationContext } from '@/core/bundles';

/** Loads a screen of the running bundle now: the result of an order must open even if the line has dropped by then. */
export function useScreenAhead(name: string) {
  useEffect(() => {
    const scene = findBundle(KovApplicationContext.currentBundle)?.scenes[name];
    // Whoever opens it loads it again.
    scene?.load?.().catch(() => {});
  }, [name]);
}
