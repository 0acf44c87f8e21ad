/*
 * Builds the business bundle for accounts abroad from an entry table, which forms the scenes, and
 * separate modules, all under the frame AccountsAbroadRoot.
 */
import { BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { AccountsAbroadRoot } from '@/international/accounts-abroad/frame/AccountsAbroadRoot';
import { abroadEntry, abroadModules } from '@/international/accounts-abroad/screens';

export default defineBundle({
  name: BUNDLES.EXTERIOR,
  isBusiness: true,
  scenes: abroadEntry,
  modules: abroadModules,
  frame: AccountsAbroadRoot,
});
