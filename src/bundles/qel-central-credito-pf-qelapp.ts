import { BUNDLES, joinScreens } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { textScreens } from '@/credit/texts/screens';

// biome-ignore format: one feature a line, so that they can be added side by side
const scenes = joinScreens(
  textScreens,
);

defineBundle({ name: BUNDLES.CREDITO, isBusiness: true, scenes });
