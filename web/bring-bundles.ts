import { BASE_BUNDLE, BUNDLES, findBundle, knownBundles } from '@/core/bundles';

export const HOME_COMES_FIRST = 1500;

/** What customers open most mustn't wait behind all the others. */
const MOST_OPENED = [BUNDLES.PIX, BUNDLES.EXTRATO, BUNDLES.CARTAO];

/** Whoever opens a bundle for the first time is often shown its tutorial. */
const isFirst = ([name]: [string, unknown], at: number) => at === 0 || /(Tutorial|Onboarding)$/.test(name);

/**
 * A phone has its bundles installed; a browser would fetch each while the customer waits. So it fetches their first
 * screens ahead, one by one, while the customer looks at the home.
 */
export async function bringBundles() {
  for (const name of new Set([...MOST_OPENED, ...knownBundles()])) {
    const scenes = Object.entries(findBundle(name)?.scenes ?? {}).filter(isFirst);
    for (const [, scene] of name === BASE_BUNDLE ? [] : scenes) await scene.load?.().catch(() => {}); // whoever opens it is told
  }
}
