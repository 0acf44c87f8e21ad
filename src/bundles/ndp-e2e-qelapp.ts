/*
 * Offers the marketplace table, unchanged, as the scenes of its own business bundle.
 */
import { BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { marketplaceScreens } from '@/services/marketplace/screens';

export default defineBundle({ name: BUNDLES.MARKETPLACE, isBusiness: true, scenes: marketplaceScreens });
