import { screensFor } from '@/core/bundles';

export const statementScreens = screensFor(['account in reais'], {
  PixStatement: () => import('./PixStatement'),
  PixTransactionPaymentDetails: () => import('./detail/PixTransactionDetails'),
  PixTransactionReceivementDetails: () => import('./detail/PixTransactionDetails'),
  PixTransactionAnalysisDetails: () => import('./med/PixAnalysisDetails'),
  PixMedHistory: () => import('./med/PixAnalysisDetails'),
  PixRefund: () => import('./refund/PixRefund'),
  PixRefundConfirmation: () => import('./refund/PixRefundConfirmation'),
});
