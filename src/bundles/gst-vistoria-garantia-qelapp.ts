import { BUNDLES, joinScreens } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { MODULE_NAME } from '@/payments/agreements/constants';
import { agreementScreens } from '@/payments/agreements/screens';
import { laterAgreementEntry } from '@/payments/agreements/selection/screens';
import { remittanceScreens } from '@/payments/remittances/screens';

defineBundle({
  name: BUNDLES.GARANTIA,
  isBusiness: true,
  scenes: joinScreens(remittanceScreens, laterAgreementEntry),
  shared: agreementScreens,
  modules: { [MODULE_NAME]: agreementScreens },
});
