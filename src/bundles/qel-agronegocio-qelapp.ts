import { BUNDLES, joinScreens } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { ruralScreens } from '@/credit/rural/screens';

// biome-ignore format: one feature a line, so that they can be added side by side
const scenes = joinScreens(
  ruralScreens,
);

defineBundle({ name: BUNDLES.AGRO, isBusiness: true, scenes });
