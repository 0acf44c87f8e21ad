import { pageScreens } from '@/cards/pages/screens';
import { BUNDLES, joinScreens } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';

// biome-ignore format: one feature a line, so that they can be added side by side
const scenes = joinScreens(
  pageScreens,
);

defineBundle({ name: BUNDLES.CARTAO, isBusiness: true, scenes });
