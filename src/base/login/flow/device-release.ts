import { modeOf } from '@/core/accounts';
import { AuthorizedBundleNavigation, openNativeRelease, settleStatus } from '@/core/authorisation';
import { DeviceUtils } from '@/core/device/DeviceUtils';
import { FeatureFlag } from '@/core/features';
import { KovUser } from '@/core/user';
import { withoutLoader } from '@/journeys/task/run';

/** Customers abroad release their phone in their own area, and the native screens can't do it for them. */
const isRequired = () =>
  FeatureFlag.isFeatureEnabled('EXIGE_HABILITACAO_DISPOSITIVO') &&
  modeOf(KovUser.account) !== 'AAI' &&
  Boolean(AuthorizedBundleNavigation.vskSessionId && AuthorizedBundleNavigation.deviceId);

/** If the bank requires it, customers have to release their phone before they see the home. */
export async function releaseDevice(): Promise<void> {
  if (!isRequired()) return;
  await settleStatus(); // not every login tells whether the phone is released
  if (!DeviceUtils.isAuthorizedDevice()) await withoutLoader(openNativeRelease);
}
