import { BUNDLES, joinScreens } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { exchangeScreens } from '@/international/exchange/screens';
import { openFinanceEntry, openFinanceModules } from '@/international/open-finance/screens';

// biome-ignore format: one feature per line, so that several can be added without conflicts
const scenes = joinScreens(
  exchangeScreens,
  openFinanceEntry,
);

export default defineBundle({ name: BUNDLES.CAMBIO, isBusiness: true, scenes, modules: openFinanceModules });
