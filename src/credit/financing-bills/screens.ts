/*
 * Loads the financing bills screen on demand for the listed customer conditions.
 */
import { screensFor } from '@/core/bundles';

export const financingBillScreens = screensFor(['person', 'account in reais', 'adult'], {
  FinancingBills: () => import('./FinancingBills'),
});
