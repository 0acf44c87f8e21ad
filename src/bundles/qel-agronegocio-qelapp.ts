import { BUNDLES, joinScreens } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { budgetScreens } from '@/credit/rural/budget/screens';
import { dueScreens } from '@/credit/rural/due/screens';
import { fundingScreens } from '@/credit/rural/funding/screens';
import { landScreens } from '@/credit/rural/land/screens';
import { plantingScreens } from '@/credit/rural/planting/screens';
import { ruralScreens } from '@/credit/rural/screens';

// biome-ignore format: one feature a line, so that they can be added side by side
const scenes = joinScreens(
  ruralScreens,
  fundingScreens,
  plantingScreens,
  landScreens,
  budgetScreens,
  dueScreens,
);

defineBundle({ name: BUNDLES.AGRO, isBusiness: true, scenes });
