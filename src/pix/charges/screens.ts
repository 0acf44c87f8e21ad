/*
 * Registers the screens for charges under the names used for navigating, all with the same two
 * conditions. Each entry is a function around import(), so a module is requested only when its
 * function is called.
 */
import { screensFor } from '@/core/bundles';

export const chargeScreens = screensFor(['account in reais', 'released phone'], {
  PixQRCodeGenerate: () => import('./wizard/PixQRCodeGenerate'),
  PixRequestDueDate: () => import('./wizard/PixRequestDueDate'),
  PixRequestBenefits: () => import('./wizard/PixRequestBenefits'),
  PixRequestPayerInfo: () => import('./wizard/PixRequestPayerInfo'),
  PixRequestConfirmation: () => import('./wizard/PixRequestConfirmation'),
  // A second name for the confirmation: both lead to the same component.
  PixQRCodeGenerateConfirmation: () => import('./wizard/PixRequestConfirmation'),
  PixRequestGenerated: () => import('./wizard/PixRequestGenerated'),
  PixTransactionsRequest: () => import('./list/PixTransactionsRequest'),
  PixArchivedTransactionsRequest: () => import('./list/PixArchivedTransactionsRequest'),
  PixTransactionRequestDetails: () => import('./detail/PixTransactionRequestDetails'),
  PixTransactionRequestPayments: () => import('./detail/PixTransactionRequestPayments'),
});
