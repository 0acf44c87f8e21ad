/*
 * Offers the portal screens as a business bundle, with the screens for its ending passed as
 * shared.
 */
import { BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { portalEnding, portalScreens } from '@/onboarding/portal/screens';

export default defineBundle({ name: BUNDLES.PORTAL_PJ, isBusiness: true, scenes: portalScreens, shared: portalEnding });
