import { findBundle, findBundleOfScreen, frontBundle } from '@/core/bundles';
import type { bringAhead } from '@/core/ports';
import type { NavigationRecord } from '@/core/records';

/**
 * On a phone all screens are installed, but in a browser the customer would wait for each one to load, usually for about 20 files. So
 * this loads the screens behind the visible entries in advance, and those of each open feature, one by one, while the browser is idle.
 */
export const bringScreens: typeof bringAhead = (screens) => {
  let isWanted = true;
  async function bring() {
    for (const screen of screens) {
      await idle();
      await opened();
      if (!isWanted) return;
      const load = typeof screen === 'function' ? screen : sceneOf(screen)?.load;
      await load?.().catch(() => {}); // the customer sees the error when opening the screen
    }
  }
  void bring();
  return () => {
    isWanted = false;
  };
};

const OPENING_TAKES = 1000;

/** Waits a little after a bundle has been opened, so that it can load first. */
function opened() {
  const rest = (frontBundle()?.openedAt ?? 0) + OPENING_TAKES - performance.now();
  return new Promise<void>((isOpen) => (rest > 0 ? setTimeout(isOpen, rest) : isOpen()));
}

/** Not every browser has `requestIdleCallback`. */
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
    return findBundleOfScreen(screen);
  } catch {
    return ''; // it isn't a screen, or it can only be opened within its bundle
  }
}
