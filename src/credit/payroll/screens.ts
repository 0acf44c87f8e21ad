import { screens } from '@/core/bundles';

const authorization = () => import('./PayerAuthorization');

export const payrollScreens = screens({
  CentralCreditAuthorizationINSS: authorization,
  INSSAuthorizationNonAccountHolder: authorization,
  CentralCreditAuthorizationMPDG: authorization,
  AccountHolderPermissionRequestSCC: authorization,
  CentralCreditSimulateLoanMPDG: () => import('./SimulateLoanMPDG'),
});
