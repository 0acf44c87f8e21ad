/*
 * Registers the remittance screens for company customers, each behind a dynamic import, so that
 * its code is loaded on demand. The keys are the names used for navigation:
 * `SpecialReleaseScreen`, for example, must match the menu entry in the sandbox.
 */
import { screensFor } from '@/core/bundles';

export const remittanceScreens = screensFor(['company'], {
  SpecialReleaseScreen: () => import('./list/SpecialReleaseScreen'),
  RemittanceBatchDetail: () => import('./batch/RemittanceBatchDetail'),
  RemittanceBatchList: () => import('./batch/RemittanceBatchList'),
  RemittanceBatchFilters: () => import('./batch/RemittanceBatchFilters'),
  RemittancePayment: () => import('./batch/RemittancePayment'),
  RemittanceReleaseSummary: () => import('./release/RemittanceReleaseSummary'),
  RemittanceReleaseResult: () => import('./release/RemittanceReleaseResult'),
  RemittanceDashboard: () => import('./dashboard/RemittanceDashboard'),
  RemittanceTutorial: () => import('./tutorial/RemittanceTutorial'),
});
