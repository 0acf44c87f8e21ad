import { BUNDLES, joinScreens } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { accidentEntry, accidentModules } from '@/insurance/accident/screens';
import { assistanceEntry, assistanceModules } from '@/insurance/assistance/screens';
import { autoEntry, autoModules } from '@/insurance/auto/screens';
import { benefitScreens } from '@/insurance/benefits/screens';
import { bondScreens } from '@/insurance/bonds/screens';
import { businessEntry, businessModules } from '@/insurance/business/screens';
import { callScreens } from '@/insurance/calls/screens';
import { centralScreens } from '@/insurance/central/screens';
import { claimModules, claimScreens } from '@/insurance/claims/screens';
import { creditEntry, creditModules } from '@/insurance/credit-protection/screens';
import { insuranceDentalModules } from '@/insurance/dental/screens';
import { endorsementModules, endorsementScreens } from '@/insurance/endorsements/screens';
import { lifeEntry, lifeModules } from '@/insurance/life/screens';
import { itemsEntry, itemsModules } from '@/insurance/personal-items/screens';
import { protectionEntry, protectionModules } from '@/insurance/protection/screens';
import { servedScreens } from '@/insurance/quote/served/screens';
import { requestScreens } from '@/insurance/requests/screens';
import { homeEntries, homeModules } from '@/insurance/residential/screens';
import { wizardEntry, wizardModules } from '@/insurance/wizard/screens';
import { schedulingEntry, schedulingModules } from '@/services/attendance/screens';
import { assistanceRequestEntry, assistanceRequestModules } from '@/services/employee-assistance/screens';
import { incomeEntries, incomeModules } from '@/services/employee-income/screens';
import { packageEntry, packageModules } from '@/services/fee-packages/screens';

// The bundle opens with the first screen of the first table. Each sale is a module, because their screens have the same names.
export default defineBundle({
  name: BUNDLES.SEGUROS,
  isBusiness: true,
  scenes: joinScreens(
    centralScreens,
    callScreens,
    benefitScreens,
    bondScreens,
    servedScreens,
    endorsementScreens,
    wizardEntry,
    requestScreens,
    assistanceEntry,
    claimScreens,
    lifeEntry,
    autoEntry,
    homeEntries,
    businessEntry,
    protectionEntry,
    creditEntry,
    accidentEntry,
    itemsEntry,
    packageEntry,
    incomeEntries,
    schedulingEntry,
    assistanceRequestEntry,
  ),
  modules: {
    ...lifeModules,
    ...endorsementModules,
    ...wizardModules,
    ...assistanceModules,
    ...claimModules,
    ...autoModules,
    ...homeModules,
    ...businessModules,
    ...insuranceDentalModules,
    ...protectionModules,
    ...creditModules,
    ...accidentModules,
    ...itemsModules,
    ...packageModules,
    ...incomeModules,
    ...schedulingModules,
    ...assistanceRequestModules,
  },
});
