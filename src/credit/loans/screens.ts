/*
 * Maps route names to the loan screens under shared conditions, with import functions that delay
 * loading a screen's code until they are called.
 */
import { screensFor } from '@/core/bundles';

export const loanScreens = screensFor(['in Brazil', 'adult'], {
  MyLoans: () => import('./list/LoanListScreen'),
  LoanDetails: () => import('./details/LoanDetails'),
  LoanOperationDetails: () => import('./details/LoanOperationDetails'),
  IrpfOperationDocuments: () => import('./details/IrpfOperationDocuments'),
  CancelLoan: () => import('./cancellation/CancelLoan'),
  LoanCancelled: () => import('./cancellation/LoanCancelled'),
});
