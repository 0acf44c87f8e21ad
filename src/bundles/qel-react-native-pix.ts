/*
 * Joins the tables for Pix itself, keys, statement and charges into one business bundle.
 * pixScreens comes first, and its first screen opens the bundle.
 */
import { BUNDLES, joinScreens } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { chargeScreens } from '@/pix/charges/screens';
import { keyScreens } from '@/pix/keys/screens';
import { pixScreens } from '@/pix/screens';
import { statementScreens } from '@/pix/statement/screens';

export default defineBundle({
  name: BUNDLES.PIX,
  isBusiness: true,
  scenes: joinScreens(pixScreens, keyScreens, statementScreens, chargeScreens),
});
