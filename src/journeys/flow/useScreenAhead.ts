import { useEffect } from 'react';
import { findBundle, KovApplicationContext } from '@/core/bundles';

/** Loads a screen's code now. The result of an order has to open even if the connection is lost in the meantime. */
export function useScreenAhead(name: string) {
  useEffect(() => {
    const { scenes = {}, modules = {} } = findBundle(KovApplicationContext.currentBundle) ?? {};
    const table = [scenes, ...Object.values(modules)].find((each) => name in each);
    // If this fails, the code is loaded again when the screen opens.
    table?.[name].load?.().catch(() => {});
  }, [name]);
}
