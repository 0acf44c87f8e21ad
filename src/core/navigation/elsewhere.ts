import { BASE_BUNDLE, BundleManager, findBusinessOwner, KovApplicationContext, reportMissingScreen } from '@/core/bundles';
import { kit } from '@/core/ports';
import { type Navigation, unchecked } from '@/core/records';
import { NOT_AVAILABLE, shellHas } from '@/core/shell';

let underWay: Promise<boolean> | undefined;

/** If the running bundle doesn't have the screen, another business bundle may own it. That one is opened. */
export function openElsewhere(screen: string, params?: object): void {
  underWay = findBusinessOwner(screen).then((owner) => {
    const isElsewhere = owner && owner !== BASE_BUNDLE && !KovApplicationContext.isCurrentBundle(owner);
    if (isElsewhere) return BundleManager.openBundle(owner, params, screen);
    reportMissingScreen(screen);
    // Without this function, nobody knows which bundle has the screen.
    tellNotShown(shellHas('NativeShell', 'installedBundles') ? undefined : NOT_AVAILABLE);
    return false;
  });
}

/** Navigates, and resolves to whether the screen opened, in this bundle or in its own. */
export function navigateAnywhere(navigation: Navigation, screen: string, params?: object): Promise<boolean> {
  underWay = undefined;
  unchecked(navigation).navigate(screen, params);
  return underWay ?? Promise.resolve(true);
}

export const tellNotShown = (text = 'Não foi possível apresentar esta tela...') => kit().KovAlert.description(text, 'Ops...');
