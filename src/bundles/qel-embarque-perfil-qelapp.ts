/*
 * Offers the screens of the profile journey as a business bundle, with ProfileRoot as the frame
 * around them.
 */
import { BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { ProfileRoot } from '@/onboarding/profile/journey/ProfileRoot';
import { profileJourneyScreens } from '@/onboarding/profile/screens';

export default defineBundle({ name: BUNDLES.PERFIL_PF, isBusiness: true, frame: ProfileRoot, scenes: profileJourneyScreens });
