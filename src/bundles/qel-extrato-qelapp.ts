/*
 * Offers the main statement table as the scenes of its own business bundle.
 */
import { BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { statementScreens } from '@/payments/statement/screens';

export default defineBundle({ name: BUNDLES.EXTRATO, isBusiness: true, scenes: statementScreens });
