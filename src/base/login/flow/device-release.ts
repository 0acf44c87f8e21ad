import { AuthorizedBundleNavigation, openNativeRelease, settleStatus } from '@/core/authorisation';
import { DeviceUtils } from '@/core/device/DeviceUtils';
import { FeatureFlag } from '@/core/features';
import { withoutLoader } from '@/journeys/task/run';

const isRequired = () =>
  FeatureFlag.isFeatureEnabled('EXIGE_HABILITACAO_DISPOSITIVO') &&
  Boolean(AuthorizedBundleNavigation.vskSessionId && AuthorizedBundleNavigation.deviceId);

/** If the bank requires it, customers have to release their phone before they see the home. */
export async function releaseDevice(): Promise<void> {
  if (!isRequired()) return;
  await settleStatus(); // not every login tells whether the phone is released
  if (!DeviceUtils.isAuthorizedDevice()) await withoutLoader(openNativeRelease);
}
