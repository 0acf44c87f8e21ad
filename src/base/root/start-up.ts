import { forgetAtLoginEnd } from '@/base/device/accounts/forget';
import { tellPreviews } from '@/base/messages/settings/preview';
import { followVideos } from '@/base/video/followVideos';
import { askBundles, BASE_BUNDLE, findBundle } from '@/core/bundles';
import { DeviceRiskSettings, deviceStatus, KovUtils } from '@/core/device';
import { FeatureFlag } from '@/core/features';
import { bankChanged } from '@/core/query';
import { KovRNNotificationManager, KovSettings, NativeShell } from '@/core/shell';
import { KovAsyncStorage } from '@/core/storage';
import { addUpdateCurrentClientObserver } from '@/core/user';
import { loadGlyphs } from '@/design-system/icons/useGlyph';

/** Work for the start of the application, while the customer sees the login. */
export async function startUp(): Promise<void> {
  followVideos();
  forgetAtLoginEnd();
  KovRNNotificationManager.addListener('UpdateMessagesScreen', updateMessages);
  tellPreviews();
  addUpdateCurrentClientObserver('previews', tellPreviews);
  await Promise.allSettled([initVsk(), resetWhenAsked(), bringHome()]);
}

/** A message may tell of money that has arrived, or of anything else that the customer sees. */
async function updateMessages() {
  bankChanged();
  const { MessagesDataSource } = await import('@/base/messages');
  await MessagesDataSource.updateMessagesAndBadges();
}

/** Services with which the bank recognises a stolen phone. */
async function initVsk() {
  const isBlocked = DeviceRiskSettings.BlockTMX();
  const isSafeMode = FeatureFlag.isFeatureEnabled('SAFE_MODE');
  const isWanted = isSafeMode || DeviceRiskSettings.isEnabled() || !isBlocked || DeviceRiskSettings.isIncogniaEnabled();
  if (isWanted) {
    void KovUtils.initializaVskIncognia().catch(() => {});
    void KovUtils.initializeVskSdk()
      .then(() => (isBlocked && !isSafeMode ? undefined : readSession()))
      .then(DeviceRiskSettings.storeVskSessionId, () => {}); // the login also works without a session
  }
  deviceStatus.deviceId = (await KovUtils.getNicknameAndDeviceId()).idDispositivo;
}

async function readSession(): Promise<string> {
  await KovUtils.generateTokenForDeviceLogin();
  return KovUtils.getIdSessionVsk();
}

const resets = new KovAsyncStorage('@BUNDLE_RESET');

/** The bank can reset a version of the application, once per phone. */
async function resetWhenAsked() {
  const version = await KovSettings.getAppVersion();
  if (!version || FeatureFlag.getFeatureValue('RESET_BUNDLE_LOGIN') !== version) return;
  if ((await resets.get('version')) === version) return;
  await resets.put('version', version);
  // A phone that can't read this again would reset at every start.
  if ((await resets.get('version')) === version) await NativeShell.resetLogin();
}

/** Loads the code of the home in advance, and after that what most homes show first. */
async function bringHome() {
  await Promise.all([findBundle(BASE_BUNDLE)?.scenes.HomeTabContainer?.load?.(), loadGlyphs()]);
  await Promise.all([
    import('@/base/home/screen/WaitingPendencies'),
    import('@/wealth').then((area) => area.loadFinanceWidget()),
  ]);
  await askBundles(); // the home hides entries whose screens aren't on the phone, so it needs this list
}
