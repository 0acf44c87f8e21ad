/*
 * Links the navigation names to screens that are imported on demand; both details names share one
 * component, so they take the same parameters.
 */
import { screensFor } from '@/core/bundles';

const details = () => import('./FgtsInstalmentDetails');

export const fgtsScreens = screensFor(['person', 'in Brazil', 'adult'], {
  CentralCreditFGTSAnticipation: () => import('./FgtsAnticipation'),
  CentralCreditFGTSInstalmentDetails: details,
  CentralCreditFGTSCeiling: () => import('./FgtsCeiling'),
  CentralCreditFGTSCeilingDetails: details,
  CentralCreditFGTSCeilingResult: () => import('./FgtsCeilingResult'),
});
