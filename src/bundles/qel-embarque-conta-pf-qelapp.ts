/*
 * Offers the account data step of onboarding as its own business bundle.
 */
import { BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { accountDataScreens } from '@/onboarding/account-data/screens';

export default defineBundle({ name: BUNDLES.CONTA_PF, isBusiness: true, scenes: accountDataScreens });
