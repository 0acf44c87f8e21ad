/*
 * Builds the youth account bundle: its own screens are the scenes, YouthRoot frames them, and the
 * general account opening screens are shared.
 */
import { BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { openingScreens } from '@/onboarding/screens';
import { youthScreens } from '@/onboarding/youth/screens';
import { YouthRoot } from '@/onboarding/youth/YouthRoot';

export default defineBundle({
  name: BUNDLES.KOVCASH,
  isBusiness: true,
  frame: YouthRoot,
  scenes: youthScreens,
  shared: openingScreens,
});
