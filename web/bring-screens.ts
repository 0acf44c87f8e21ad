import { DynamicRoutes, findBundle, frontBundle } from '@/core/bundles';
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
      await opened();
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

const OPENING_TAKES = 1000;

/** A bundle that has just been opened gets the line for itself. */
function opened() {
  const rest = (frontBundle()?.openedAt ?? 0) + OPENING_TAKES - Date.now();
  return new Promise<void>((isOpen) => (rest > 0 ? setTimeout(isOpen, rest) : isOpen()));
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
