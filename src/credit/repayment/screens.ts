/*
 * Registers the repayment screens by name under the given conditions. Each name maps to a function
 * that imports its module, so listing a screen here doesn't load it.
 */
import { screensFor } from '@/core/bundles';

/**
 * Two route names share this loader and so open the same slip page.
 */
const slip = () => import('./slip/GeneratedSlip');

export const repaymentScreens = screensFor(['in Brazil', 'adult'], {
  AdvanceInstallmentsScreen: () => import('./choice/AdvanceInstallmentsScreen'),
  ListBillToPay: () => import('./choice/ListBillToPay'),
  NewInstallmentValue: () => import('./choice/NewInstallmentValue'),
  PaymentSelection: () => import('./PaymentSelection'),
  PaymentConfirmation: () => import('./PaymentConfirmation'),
  LoanPaid: () => import('./LoanPaid'),
  PaymentSlip: () => import('./slip/PaymentSlip'),
  LoanSlipSummary: () => import('./slip/LoanSlipSummary'),
  GeneratedSlip: slip,
  GeneratedBill: slip,
  SkipInstallment: () => import('./SkipInstallment'),
});
