import { LogoutService } from '@/base';
import { DeviceRiskSettings } from '@/core/device';
import { KovRNUtils } from '@/core/shell';

/** Ends the login, and with it all that is known of the customer. The device-risk service forgets who was here. */
export function logout(): void {
  LogoutService.logout();
  if (DeviceRiskSettings.isIncogniaEnabled()) KovRNUtils.clearIncogniaAccountId();
}
