/*
 * Maps the refund's screen names to dynamic imports, so each module loads on demand.
 */
import { screensFor } from '@/core/bundles';

export const refundScreens = screensFor(['person', 'account in reais', 'adult'], {
  IRFRefundSchedule: () => import('./IRFRefundSchedule'),
  IRFRefundConfirmation: () => import('./IRFRefundConfirmation'),
  RefundSuccess: () => import('./RefundSuccess'),
});
