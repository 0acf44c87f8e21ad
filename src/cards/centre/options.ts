import { additionalCardsOption } from '../additional/options';
import { benefitsOption } from '../benefits/options';
import { braceletsOption } from '../bracelets/options';
import { contestationOption } from '../contestation/options';
import { controlOptions } from '../controls/options';
import { customCardOption } from '../custom/options';
import { trackingOption } from '../delivery/options';
import { digitalCardOption } from '../digital/options';
import { dueDayOption } from '../due-day/options';
import { invoiceOptions } from '../invoices/options';
import { limitOption } from '../limits/options';
import type { CardOption } from '../options';
import { qrOption } from '../qr/options';
import { reissueOption } from '../reissue/options';
import { timelineOption } from '../timeline/options';
import { tollTagOption } from '../toll-tag/options';
import { upgradeOption } from '../upgrade/options';
import { virtualCardsOption } from '../virtual/options';
import { walletOption } from '../wallets/options';

/** All options for a card, in the order in which they appear. A feature adds its options with one line. */
// biome-ignore format: one feature a line, so that they can be added side by side
export const cardOptions: CardOption[] = [
  // Block, use abroad and the other switches.
  ...controlOptions,
  dueDayOption,
  qrOption,

  // Virtual cards, wallets and bracelets.
  virtualCardsOption,
  walletOption,
  braceletsOption,
  tollTagOption,

  // Invoices and purchases.
  ...invoiceOptions,
  contestationOption,

  // Limits, and further cards.
  digitalCardOption,
  benefitsOption,
  additionalCardsOption,
  customCardOption,
  upgradeOption,
  reissueOption,
  trackingOption,
  limitOption,
  timelineOption,
];
