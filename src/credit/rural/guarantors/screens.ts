/*
 * Registers the guarantors screen, loaded through its own import.
 */
import { screensFor } from '@/core/bundles';

export const guarantorScreens = screensFor(['person', 'account in reais', 'adult'], {
  GuarantorsScene: () => import('./GuarantorsScene'),
});
