import { KovApplicationContext } from './KovApplicationContext';
import { BASE_BUNDLE } from './names';
import { openOwner } from './openOwner';
import {
  businessOwner,
  createRouteMap,
  findBundleOfScreen,
  findBundleOfScreenWithModule,
  isBundleBusiness,
  joinRouteMaps,
  known,
  readRoutes,
  reportRedirection,
} from './routes';

interface Redirection {
  screenName: string;
  originalBundle: string;
  targetBundle: string;
}

/** The names under which bundles that aren't in this repository ask who owns a screen. */
export const DynamicRoutes = Object.assign(known, {
  findBundleOfScreen,
  findBundleOfScreenWithModule,
  isBundleBusiness,
  joinMultipleRouteMaps: joinRouteMaps,
  __persistBundleRoutesIfExists: readRoutes,
  _createRouteMapFromSingleFile: createRouteMap,
  sendRouteRedirectedEvents: ({ originalBundle, targetBundle }: Redirection, label?: string) =>
    reportRedirection(originalBundle, targetBundle, label),

  /**
   * If the screen belongs to another business bundle, opens that bundle and returns true. Operations may also reopen the running
   * one.
   */
  checkBusinessAndNavigate(route: any, fromOperation = false, originBundle?: string): boolean {
    const screen = fromOperation ? route.screen : route.name;
    const owner = businessOwner(screen);
    const isHere = owner === BASE_BUNDLE || owner === KovApplicationContext.currentBundle;
    if (!owner || (isHere && !fromOperation)) return false;
    void openOwner(owner, screen, route, originBundle);
    return true;
  },

  /** The name of the screen that a route into a business bundle finally shows. */
  _getBusinessScreen(route?: { key?: string; params?: any }, routeName?: string): string {
    const named = route?.params?.params?.screen ?? route?.params?.screen;
    if (named) return named;
    if (!route?.key || (routeName && route.key.includes(routeName))) return 'UnidentifiedBusinessScreen';
    return route.key.split('-')[0];
  },
});
