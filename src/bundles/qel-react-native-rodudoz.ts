/*
 * Puts three separate areas into one business bundle: DDA, pension and consortium. DDA adds only
 * its entry to the scenes and brings the rest as modules.
 */
import { BUNDLES, joinScreens } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { consortiumScreens } from '@/credit/consortium/screens';
import { ddaEntry, ddaModules } from '@/payments/dda/screens';
import { profileScreens } from '@/wealth/investments/profile/screens';
import { pensionScreens } from '@/wealth/pension/screens';

/**
 * The investor profile belongs to the investments area and is only shared here, so changes to it
 * reach both bundles.
 */
export default defineBundle({
  name: BUNDLES.PREVIDENCIA,
  isBusiness: true,
  scenes: joinScreens(ddaEntry, pensionScreens, consortiumScreens),
  shared: profileScreens,
  modules: ddaModules,
});
