import { LogoutService } from '@/base';
import { DeviceRiskSettings } from '@/core/device';
import { KovRNUtils } from '@/core/shell';

/** Ends the login and deletes all of the customer's data, also in the service that detects risky devices. */
export function logout(): void {
  LogoutService.logout();
  if (DeviceRiskSettings.isIncogniaEnabled()) KovRNUtils.clearIncogniaAccountId();
}
