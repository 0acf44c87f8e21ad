import { BundleManager } from './BundleManager';
import { businessOwner, DynamicRoutes as routes } from './DynamicRoutes';
import { KovApplicationContext } from './KovApplicationContext';
import { BASE_BUNDLE } from './names';

/** Undefined when the screen stays on the caller's stack. Otherwise it resolves to whether the owning bundle opened. */
export function openInOwner(route: any, fromOperation: boolean, originBundle?: string): Promise<boolean> | undefined {
  const screen = fromOperation ? route.screen : route.name;
  const targetBundle = businessOwner(screen);
  if (!targetBundle) return undefined;
  if (!fromOperation && (KovApplicationContext.isCurrentBundle(targetBundle) || targetBundle === BASE_BUNDLE)) return undefined;
  const originalBundle = originBundle || KovApplicationContext.currentBundle;
  if (originalBundle !== targetBundle) {
    routes.sendRouteRedirectedEvents({ screenName: screen, originalBundle, targetBundle }, screen);
  }
  return BundleManager.openBundle(targetBundle, route, screen);
}

/** Only complete here, because opening a bundle looks for the owners of screens itself. */
export const DynamicRoutes = Object.assign(routes, {
  /**
   * If the screen belongs to another business bundle, opens that bundle and returns true. Operations may also reopen the running
   * one.
   */
  checkBusinessAndNavigate: (route: any, fromOperation = false, originBundle?: string): boolean =>
    openInOwner(route, fromOperation, originBundle) !== undefined,
});
