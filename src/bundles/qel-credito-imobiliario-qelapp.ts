/*
 * Combines real estate credit with the rewards programmes and the marketplace in one business
 * bundle. The scenes hold the real estate screens, wrapped by withOwnEntry, and the entries of the
 * rewards areas, whose other screens come as modules. What arrives from outside is handed to
 * receiveEntry.
 */
import { BUNDLES, joinScreens } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { financingBillScreens } from '@/credit/financing-bills/screens';
import { receiveEntry } from '@/credit/real-estate/entry';
import { withOwnEntry } from '@/credit/real-estate/OwnEntry';
import { realEstateScreens } from '@/credit/real-estate/screens';
import { repaymentScreens } from '@/credit/repayment/screens';
import { marketplaceScreens } from '@/services/marketplace/screens';
import { affiliatesScreens } from '@/services/rewards/affiliates/screens';
import { benefitsEntries, benefitsModules } from '@/services/rewards/benefits/screens';
import { clubEntry, clubModules } from '@/services/rewards/club/screens';
import { companyPointsEntry, companyPointsModules } from '@/services/rewards/company-points/screens';
import { conversionModules } from '@/services/rewards/conversion/screens';
import { missionsEntry, missionsModules } from '@/services/rewards/missions-game/screens';

/**
 * Of the repayment screens only GeneratedSlip is shared, picked by its key. The modules are spread
 * into one object, so if two areas used the same module name, the later one would silently replace
 * the earlier.
 */
export default defineBundle({
  name: BUNDLES.IMOBILIARIO,
  isBusiness: true,
  scenes: joinScreens(withOwnEntry(realEstateScreens), benefitsEntries, companyPointsEntry, clubEntry, missionsEntry),
  shared: { ...financingBillScreens, GeneratedSlip: repaymentScreens.GeneratedSlip },
  modules: {
    affiliates: affiliatesScreens,
    marketplace: marketplaceScreens,
    ...benefitsModules,
    ...conversionModules,
    ...companyPointsModules,
    ...clubModules,
    ...missionsModules,
  },
  receive: receiveEntry,
});
