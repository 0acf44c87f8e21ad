import { BUNDLES, findBundle, knownBundles } from '@/core/bundles';

export const HOME_COMES_FIRST = 1500;

/** What customers open most mustn't wait behind all the others. */
const MOST_OPENED = [BUNDLES.PIX, BUNDLES.EXTRATO];

/**
 * A phone has its bundles installed; a browser would fetch each while the customer waits. So it fetches their first
 * screens ahead, one by one, while the customer looks at the home.
 */
export async function bringBundles() {
  for (const name of new Set([...MOST_OPENED, ...knownBundles()])) {
    const [first] = Object.values(findBundle(name)?.scenes ?? {});
    await first?.load?.().catch(() => {}); // whoever opens the screen is told
  }
}
