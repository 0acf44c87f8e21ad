import { useEffect } from 'react';
import { findBundle, KovApplicationContext } from '@/core/bundles';

/** Loads a screen's code now. The result of an order has to open even if the connection is lost in the meantime. */
export function useScreenAhead(name: string) {
  useEffect(() => {
    const scene = findBundle(KovApplicationContext.currentBundle)?.scenes[name];
    // If this fails, the code is loaded again when the screen opens.
    scene?.load?.().catch(() => {});
  }, [name]);
}
