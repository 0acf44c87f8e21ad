import { screens } from '@/core/bundles';

export const statementScreens = screens({
  PixStatement: () => import('./PixStatement'),
  PixTransactionPaymentDetails: () => import('./detail/PixTransactionDetails'),
  PixTransactionReceivementDetails: () => import('./detail/PixTransactionDetails'),
  PixTransactionAnalysisDetails: () => import('./med/PixAnalysisDetails'),
  PixMedHistory: () => import('./med/PixAnalysisDetails'),
  PixRefund: () => import('./refund/PixRefund'),
  PixRefundConfirmation: () => import('./refund/PixRefundConfirmation'),
});
