import { screens } from '@/core/bundles';

const details = () => import('./FgtsInstalmentDetails');

export const fgtsScreens = screens({
  CentralCreditFGTSAnticipation: () => import('./FgtsAnticipation'),
  CentralCreditFGTSInstalmentDetails: details,
  CentralCreditFGTSCeiling: () => import('./FgtsCeiling'),
  CentralCreditFGTSCeilingDetails: details,
  CentralCreditFGTSCeilingResult: () => import('./FgtsCeilingResult'),
});
