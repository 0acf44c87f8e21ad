/*
 * Puts the shopping home screens into a business bundle named by `BUNDLES.SHOPPING`.
 */
import { BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { shoppingScreens } from '@/services/shopping-home/screens';

export default defineBundle({ name: BUNDLES.SHOPPING, isBusiness: true, scenes: shoppingScreens });
