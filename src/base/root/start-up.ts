import { followVideos } from '@/base/video/followVideos';
import { askBundles, BASE_BUNDLE, findBundle } from '@/core/bundles';
import { DeviceRiskSettings, deviceStatus, KovUtils } from '@/core/device';
import { FeatureFlag } from '@/core/features';
import { KovRNNotificationManager, KovSettings, NativeShell } from '@/core/shell';
import { KovAsyncStorage } from '@/core/storage';
import { loadGlyphs } from '@/design-system/icons/useGlyph';
import { followEngagement } from './engagement';

/** What the application sees to while the customer looks at the login. */
export async function startUp(): Promise<void> {
  followVideos();
  followEngagement();
  KovRNNotificationManager.addListener('UpdateMessagesScreen', updateMessages);
  await Promise.allSettled([initVsk(), resetWhenAsked(), bringHome()]);
}

async function updateMessages() {
  const { MessagesDataSource } = await import('@/base/messages');
  await MessagesDataSource.updateMessagesAndBadges();
}

/** The services by which the bank tells a stolen phone from its customer's. */
async function initVsk() {
  const isBlocked = DeviceRiskSettings.BlockTMX();
  const isSafeMode = FeatureFlag.isFeatureEnabled('SAFE_MODE');
  const isWanted = isSafeMode || DeviceRiskSettings.isEnabled() || !isBlocked || DeviceRiskSettings.isIncogniaEnabled();
  if (isWanted) {
    void KovUtils.initializaVskIncognia().catch(() => {});
    void KovUtils.initializeVskSdk()
      .then(() => (isBlocked && !isSafeMode ? undefined : readSession()))
      .then(DeviceRiskSettings.storeVskSessionId, () => {}); // without a session the login goes on
  }
  deviceStatus.deviceId = (await KovUtils.getNicknameAndDeviceId()).idDispositivo;
}

async function readSession(): Promise<string> {
  await KovUtils.generateTokenForDeviceLogin();
  return KovUtils.getIdSessionVsk();
}

const resets = new KovAsyncStorage('@BUNDLE_RESET');

/** The bank can have a version of the application begin anew, once. */
async function resetWhenAsked() {
  const version = await KovSettings.getAppVersion();
  if (!version || FeatureFlag.getFeatureValue('RESET_BUNDLE_LOGIN') !== version) return;
  if ((await resets.get('version')) === version) return;
  await resets.put('version', version);
  await NativeShell.resetLogin();
}

/** Whoever logs in finds the home on the phone already, and after it what most homes show first. */
async function bringHome() {
  await Promise.all([findBundle(BASE_BUNDLE)?.scenes.HomeTabContainer?.load?.(), loadGlyphs()]);
  await Promise.all([
    import('@/base/home/screen/WaitingPendencies'),
    import('@/wealth').then((area) => area.loadFinanceWidget()),
  ]);
  await askBundles(); // the home shows only entries whose screens are on the phone
}
