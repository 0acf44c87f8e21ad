/*
 * Puts the terminal sales screens into a business bundle named by `BUNDLES.MAQUININHA`.
 */
import { BUNDLES } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { terminalScreens } from '@/services/rewards/terminal-sales/screens';

export default defineBundle({ name: BUNDLES.MAQUININHA, isBusiness: true, scenes: terminalScreens });
