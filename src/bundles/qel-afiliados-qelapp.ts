/*
 * Offers the affiliates table, unchanged, as the scenes of its own business bundle.
 */
import { BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { affiliatesScreens } from '@/services/rewards/affiliates/screens';

export default defineBundle({ name: BUNDLES.AFILIADOS, isBusiness: true, scenes: affiliatesScreens });
