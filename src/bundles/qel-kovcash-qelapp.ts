import { BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { openingScreens } from '@/onboarding/screens';
import { teenScreens } from '@/onboarding/teen/screens';
import { TeenRoot } from '@/onboarding/teen/TeenRoot';

export default defineBundle({
  name: BUNDLES.KOVCASH,
  isBusiness: true,
  frame: TeenRoot,
  scenes: teenScreens,
  shared: openingScreens,
});
