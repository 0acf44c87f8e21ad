/*
 * Offers the rural credit release screens as a business bundle, apart from the other rural
 * screens.
 */
import { BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { releaseScreens } from '@/credit/rural-release/screens';

export default defineBundle({ name: BUNDLES.LIBERACAO_RURAL, isBusiness: true, scenes: releaseScreens });
