/*
 * Bundles the inspection and remittance screens with the entry to later agreements. The agreement
 * screens are passed twice, as shared screens and as the module called MODULE_NAME, so a change to
 * their table affects both.
 */
import { BUNDLES, joinScreens } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { inspectionScreens } from '@/credit/inspection/screens';
import { MODULE_NAME } from '@/payments/agreements/constants';
import { agreementScreens } from '@/payments/agreements/screens';
import { laterAgreementEntry } from '@/payments/agreements/selection/screens';
import { remittanceScreens } from '@/payments/remittances/screens';

export default defineBundle({
  name: BUNDLES.GARANTIA,
  isBusiness: true,
  scenes: joinScreens(inspectionScreens, remittanceScreens, laterAgreementEntry),
  shared: agreementScreens,
  modules: { [MODULE_NAME]: agreementScreens },
});
