import { DynamicRoutes, findBundle } from '@/core/bundles';
import type { NavigationRecord } from '@/core/records';

/**
 * A phone has its screens installed; a browser would fetch each while the customer waits. So it fetches what the shown
 * entries lead to, one by one, while it has nothing else to do.
 */
export function bringScreens(records: NavigationRecord[]) {
  let isWanted = true;
  async function bring() {
    for (const record of records) {
      await idle();
      if (!isWanted) return;
      await sceneOf(record)
        ?.load?.()
        .catch(() => {}); // whoever opens it is told
    }
  }
  void bring();
  return () => {
    isWanted = false;
  };
}

/** Not every browser tells when it is idle. */
const idle = () =>
  new Promise<void>((isIdle) => {
    if ('requestIdleCallback' in window) requestIdleCallback(() => isIdle(), { timeout: 1000 });
    else setTimeout(isIdle, 200);
  });

function sceneOf({ target, targetBundle }: NavigationRecord) {
  const { scenes = {}, modules = {} } = findBundle(targetBundle || ownerOf(target)) ?? {};
  const tables = [scenes, ...Object.values(modules)];
  return target ? tables.find((table) => target in table)?.[target] : Object.values(scenes)[0];
}

function ownerOf(screen = '') {
  try {
    return DynamicRoutes.findBundleOfScreen(screen);
  } catch {
    return ''; // it isn't a screen, or opens only from inside of its bundle
  }
}
