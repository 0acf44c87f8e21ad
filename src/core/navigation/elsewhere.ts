import {
  BASE_BUNDLE,
  BundleManager,
  DynamicRoutes,
  findBusinessOwner,
  KovApplicationContext,
  reportMissingScreen,
} from '@/core/bundles';
import { kit } from '@/core/ports';
import { type Navigation, unchecked } from '@/core/records';
import { NOT_AVAILABLE, shellHas } from '@/core/shell';

let underWay: Promise<boolean> | undefined;

/** If the running bundle doesn't have the screen, another business bundle may own it. That one is opened. */
export function openElsewhere(screen: string, params?: object): void {
  underWay = findBusinessOwner(screen).then((owner) => {
    if (owner && owner !== BASE_BUNDLE && !KovApplicationContext.isCurrentBundle(owner)) {
      const originalBundle = KovApplicationContext.currentBundle;
      DynamicRoutes.sendRouteRedirectedEvents({ screenName: screen, originalBundle, targetBundle: owner }, screen);
      return BundleManager.openBundle(owner, params, screen);
    }
    reportMissingScreen(screen);
    tellNotShown();
    return false;
  });
}

/** Navigates, and resolves to whether the screen opened, in this bundle or in its own. */
export function navigateAnywhere(navigation: Navigation, screen: string, params?: object): Promise<boolean> {
  underWay = undefined;
  unchecked(navigation).navigate(screen, params);
  return underWay ?? Promise.resolve(true);
}

export function tellNotShown() {
  const knowsBundles = shellHas('NativeShell', 'installedBundles');
  kit().KovAlert.description(knowsBundles ? 'Não foi possível apresentar esta tela...' : NOT_AVAILABLE, 'Ops...');
}
