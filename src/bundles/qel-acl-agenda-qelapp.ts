/*
 * Offers the receivables part of the statement as its own business bundle.
 */
import { BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { receivablesScreens } from '@/payments/statement/receivables/screens';

export default defineBundle({ name: BUNDLES.AGENDA, isBusiness: true, scenes: receivablesScreens });
