import { findBundle, knownBundles } from '@/core/bundles';

const HOME_COMES_FIRST = 1500;

const pause = (milliseconds: number) => new Promise((over) => setTimeout(over, milliseconds));

/**
 * A phone has its bundles installed; a browser would fetch each while the customer waits. So it fetches their first
 * screens ahead, one by one, while the customer looks at the home.
 */
export async function bringBundles() {
  await pause(HOME_COMES_FIRST);
  for (const name of knownBundles()) {
    const [first] = Object.values(findBundle(name)?.scenes ?? {});
    await first?.load?.().catch(() => {}); // whoever opens the screen is told
  }
}
