/*
 * Maps five payroll screen names to lazily imported components, four of them sharing one loader,
 * under the conditions person, in Brazil and adult.
 */
import { screensFor } from '@/core/bundles';

const authorization = () => import('./PayerAuthorization');

export const payrollScreens = screensFor(['person', 'in Brazil', 'adult'], {
  CentralCreditAuthorizationINSS: authorization,
  INSSAuthorizationNonAccountHolder: authorization,
  CentralCreditAuthorizationMPDG: authorization,
  AccountHolderPermissionRequestSCC: authorization,
  CentralCreditSimulateLoanMPDG: () => import('./SimulateLoanMPDG'),
});
