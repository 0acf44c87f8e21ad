/*
 * Offers the batch control table, unchanged, as the scenes of its own business bundle.
 */
import { BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { batchControlScreens } from '@/payments/batches/screens';

export default defineBundle({ name: BUNDLES.CONTROLE_LOTE, isBusiness: true, scenes: batchControlScreens });
