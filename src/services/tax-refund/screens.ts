import { screens } from '@/core/bundles';

export const refundScreens = screens({
  IRFRefundSchedule: () => import('./IRFRefundSchedule'),
  IRFRefundConfirmation: () => import('./IRFRefundConfirmation'),
  RefundSuccess: () => import('./RefundSuccess'),
});
