import { BackHandler } from 'react-native';
import { HomeUpdater } from '@/core/events';
import type { ScreenName } from '@/core/records';
import { NativeShell } from '@/core/shell';
import { BundleManager } from './BundleManager';
import { KovApplicationContext } from './KovApplicationContext';
import { closeBundles, frontBundle, runningBundles } from './running';

/** Opens and closes whole bundles. */
export const KovBundleNavigation = {
  /** Closes the running bundle. If it is the last one, the application goes to the background. */
  closeBundle(onClosed?: () => void) {
    const front = frontBundle();
    if (!closeBundles((bundle) => bundle === front)) BackHandler.exitApp();
    onClosed?.();
  },

  closeBundleAndReloadWidget() {
    KovBundleNavigation.closeBundle(HomeUpdater.updateHome);
  },

  /** Returns to the base bundle, on the screen where the customer left it. */
  goBackToLoginBundle() {
    closeBundles(() => true);
  },

  /** Returns to the very first screen of the application. */
  closeToInitialAppScreen() {
    closeBundles(() => true);
    const [base] = runningBundles();
    if (base?.navigation?.canGoBack()) base.navigation.popToTop();
  },

  /** Takes either the screen's name and its parameters, or one record that contains both. */
  openBundle(bundle: string, screen?: ScreenName | object, params?: object) {
    if (typeof screen === 'string') void BundleManager.openBundle(bundle, params, screen);
    else void BundleManager.openBundle(bundle, screen ?? params);
  },

  openBundleWithCloseCallback(bundle: string, _: string, start: { screen: string; params?: object }, onClosed: () => void) {
    void BundleManager.openBundle(bundle, start, undefined, onClosed);
  },

  /** Tells the native shell that the bundle's first screen is visible. */
  onFinishLoad() {
    NativeShell.onFinishLoad(KovApplicationContext.currentBundle);
  },
};
