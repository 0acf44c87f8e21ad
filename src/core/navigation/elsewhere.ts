import { BASE_BUNDLE, BundleManager, findBusinessOwner, KovApplicationContext, reportMissingScreen } from '@/core/bundles';
import { kit } from '@/core/ports';
import type { Navigation } from '@/core/records';

let underWay: Promise<boolean> | undefined;

/** A screen that the running bundle lacks may belong to another business bundle, which is then opened. */
export function openElsewhere(screen: string, params?: object): void {
  underWay = findBusinessOwner(screen).then((owner) => {
    if (owner && owner !== BASE_BUNDLE && !KovApplicationContext.isCurrentBundle(owner)) {
      return BundleManager.openBundle(owner, params, screen);
    }
    reportMissingScreen(screen);
    tellNotShown();
    return false;
  });
}

/** Navigates, and tells whether the screen opened, here or in its own bundle. */
export function navigateAnywhere(navigation: Navigation, screen: string, params?: object): Promise<boolean> {
  underWay = undefined;
  navigation.navigate(screen, params);
  return underWay ?? Promise.resolve(true);
}

export const tellNotShown = () => kit().KovAlert.description('Não foi possível apresentar esta tela...', 'Ops...');
