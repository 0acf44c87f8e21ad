/*
 * Joins the screens of 27 card features into one business bundle and puts them inside a common
 * frame. The features keep their own tables, and this code brings them together in a single scenes
 * table. There are no modules or shared screens here, so a card screen belongs to the bundle only
 * if its table is in the joined list. Importing a table without listing it has no effect on the
 * scenes.
 */
import { additionalScreens } from '@/cards/additional/screens';
import { benefitScreens } from '@/cards/benefits/screens';
import { braceletScreens } from '@/cards/bracelets/screens';
import { CardBundleFrame } from '@/cards/centre/CardBundleFrame';
import { centreScreens } from '@/cards/centre/screens';
import { companyCardScreens } from '@/cards/company/screens';
import { contactScreens } from '@/cards/contact/screens';
import { contestationScreens } from '@/cards/contestation/screens';
import { controlScreens } from '@/cards/controls/screens';
import { customCardScreens } from '@/cards/custom/screens';
import { deliveryScreens } from '@/cards/delivery/screens';
import { digitalCardScreens } from '@/cards/digital/screens';
import { dueDayScreens } from '@/cards/due-day/screens';
import { holderScreens } from '@/cards/holder/screens';
import { invoiceScreens } from '@/cards/invoices/screens';
import { limitScreens } from '@/cards/limits/screens';
import { consentScreens } from '@/cards/open-finance/screens';
import { pageScreens } from '@/cards/pages/screens';
import { purchaseScreens } from '@/cards/purchases/screens';
import { qrScreens } from '@/cards/qr/screens';
import { registerScreens } from '@/cards/register/screens';
import { reissueScreens } from '@/cards/reissue/screens';
import { requestScreens } from '@/cards/request/screens';
import { timelineScreens } from '@/cards/timeline/screens';
import { tollTagScreens } from '@/cards/toll-tag/screens';
import { upgradeScreens } from '@/cards/upgrade/screens';
import { virtualCardScreens } from '@/cards/virtual/screens';
import { walletScreens } from '@/cards/wallets/screens';
import { BUNDLES, joinScreens } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';

// biome-ignore format: one feature per line, so that several can be added without conflicts
const scenes = joinScreens(
  centreScreens,
  controlScreens,
  dueDayScreens,
  invoiceScreens,
  purchaseScreens,
  contestationScreens,
  limitScreens,
  companyCardScreens,
  qrScreens,
  virtualCardScreens,
  walletScreens,
  braceletScreens,
  tollTagScreens,
  consentScreens,
  requestScreens,
  reissueScreens,
  benefitScreens,
  additionalScreens,
  customCardScreens,
  upgradeScreens,
  deliveryScreens,
  timelineScreens,
  holderScreens,
  registerScreens,
  contactScreens,
  digitalCardScreens,
  pageScreens,
);

/**
 * CardBundleFrame is given once for the whole bundle and not per table, so a change to it can
 * affect every card feature above. No start function is passed either, which makes centreScreens,
 * as the first table, the one whose first screen opens the bundle. Keep it at the top when adding
 * features.
 */
export default defineBundle({ name: BUNDLES.CARTAO, isBusiness: true, scenes, frame: CardBundleFrame });
