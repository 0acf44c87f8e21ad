import { BackHandler } from 'react-native';
import { HomeUpdater } from '@/core/events';
import { NativeShell } from '@/core/shell';
import { BundleManager } from './BundleManager';
import { KovApplicationContext } from './KovApplicationContext';
import { closeBundles, frontBundle, runningBundles } from './running';

/** Opens and closes whole bundles. */
export const KovBundleNavigation = {
  /** Closes the running bundle. Below the one at the bottom lies only the phone. */
  closeBundle(onClosed?: () => void) {
    const front = frontBundle();
    if (!closeBundles((bundle) => bundle === front)) BackHandler.exitApp();
    onClosed?.();
  },

  closeBundleAndReloadWidget() {
    KovBundleNavigation.closeBundle(HomeUpdater.updateHome);
  },

  /** Back to the base bundle, as the customer left it. */
  goBackToLoginBundle() {
    closeBundles(() => true);
  },

  /** Back to the application's first screen. */
  closeToInitialAppScreen() {
    closeBundles(() => true);
    const [base] = runningBundles();
    if (base?.navigation?.canGoBack()) base.navigation.popToTop();
  },

  /** Takes the screen and its parameters, or one record that names the screen. */
  openBundle(bundle: string, screen?: string | object, params?: object) {
    if (typeof screen === 'string') BundleManager.openBundle(bundle, params, screen);
    else BundleManager.openBundle(bundle, screen ?? params);
  },

  openBundleWithCloseCallback(bundle: string, _: string, start: { screen: string; params?: object }, onClosed: () => void) {
    BundleManager.openBundle(bundle, start, undefined, onClosed);
  },

  /** Tells the shell that the bundle's first view is up. */
  onFinishLoad() {
    NativeShell.onFinishLoad(KovApplicationContext.currentBundle);
  },
};
