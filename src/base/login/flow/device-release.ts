import { AuthorizedBundleNavigation, settleStatus } from '@/core/authorisation';
import { DeviceUtils } from '@/core/device/DeviceUtils';
import { FeatureFlag } from '@/core/features';
import { KovRenderer } from '@/core/navigation';
import { KovEventEmitter } from '@/core/shell';
import { withoutLoader } from '@/journeys/task/run';

const isRequired = () =>
  FeatureFlag.isFeatureEnabled('EXIGE_HABILITACAO_DISPOSITIVO') &&
  Boolean(AuthorizedBundleNavigation.vskSessionId && AuthorizedBundleNavigation.deviceId);

const useReleaseScreens = () =>
  new Promise<void>((resolve) => {
    const returned = KovEventEmitter.createEventEmitterOnResume(() => {
      returned.remove();
      resolve();
    });
    KovRenderer.render('tela/AutorizacaoParaTransacoesFinanceiras/entrada');
  });

/** If the bank requires it, customers have to release their phone before they see the home. */
export async function releaseDevice(): Promise<void> {
  if (!isRequired()) return;
  await settleStatus(); // not every login tells whether the phone is released
  if (!DeviceUtils.isAuthorizedDevice()) await withoutLoader(useReleaseScreens);
}
