/*
 * Offers the social savings part of onboarding as a business bundle of its own.
 */
import { BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { socialSavingsScreens } from '@/onboarding/social-savings/screens';

export default defineBundle({ name: BUNDLES.POUPANCA_SOCIAL, isBusiness: true, scenes: socialSavingsScreens });
