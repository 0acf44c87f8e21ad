import { AnalyticsCentral } from '@/core/analytics';
import { kit } from '@/core/ports';
import { isProduction } from './environment';
import { KovApplicationContext } from './KovApplicationContext';
import { BASE_BUNDLE } from './names';
import { type Bundle, bundleRoutes, findBundle, type RoutesRecord, registerBundle } from './registry';
import { learnNeeds, type Place, readLater, readScreens } from './rights';

/** Screen name → the modules that have it → the bundle of each module. */
type RouteMap = Record<string, ScreenModules>;
type ScreenModules = { [module: string]: string } & { duplicatedOnRoot?: any };

/** An installed bundle. One that is "LOCAL" brings its routes in memory, the others have a file "routes.json". */
export interface BundleFiles {
  name: string;
  bundleLocation?: 'LOCAL';
  routes?: RoutesRecord;
  existsFile(path: string): Promise<boolean>;
  readFile(path: string): Promise<string>;
}

interface Redirection {
  screenName: string;
  originalBundle: string;
  targetBundle: string;
}

let routes: RouteMap = {};

/** Knows which bundle owns which screen. */
export const DynamicRoutes = {
  get routes(): RouteMap {
    readScreens();
    return routes;
  },
  set routes(next) {
    readScreens();
    routes = next;
  },
  businessBundles: [] as string[],
  /** Names of the bundles whose routes can't be read, each followed by ";". */
  routesOutOfJsonFormat: '',
  /** Names of the bundles without routes, each followed by ";". */
  bundlesNotLoaded: '',

  /** The bundle in which others can open this screen. Throws when there is none, or when two bundles claim the name. */
  findBundleOfScreen(screen: string): string {
    const modules = entryOf(screen);
    const owner = modules && rootOwner(modules);
    if (!owner) throw new Error(`Bundle not found to ${screen}`);
    return owner;
  },

  findBundleOfScreenWithModule({ screen, module }: { screen: string; module: string }): string {
    const modules = entryOf(screen);
    if (modules && Object.hasOwn(modules, module)) return modules[module];
    reportMissingScreen(screen);
    throw new Error(`Bundle not found to ${screen}`);
  },

  isBundleBusiness(bundle: string): boolean {
    readScreens();
    return DynamicRoutes.businessBundles.includes(bundle);
  },

  sendRouteRedirectedEvents({ originalBundle, targetBundle }: Redirection, label?: string) {
    report(`ROUTE_REDIRECTED ${originalBundle} > ${targetBundle}`, label || 'ROUTE_REDIRECTED');
  },

  /** The name of the screen that a route into a business bundle finally shows. */
  _getBusinessScreen(route?: { key?: string; params?: any }, routeName?: string): string {
    const named = route?.params?.params?.screen ?? route?.params?.screen;
    if (named) return named;
    if (!route?.key || (routeName && route.key.includes(routeName))) return 'UnidentifiedBusinessScreen';
    return route.key.split('-')[0];
  },

  /** Reads the routes of an installed bundle. Resolves to undefined if it has none, and never rejects. */
  async __persistBundleRoutesIfExists(bundle: BundleFiles): Promise<RouteMap | undefined> {
    if (bundle.bundleLocation === 'LOCAL') return DynamicRoutes._createRouteMapFromSingleFile(bundle.routes, bundle.name);
    if (!(await bundle.existsFile(ROUTES_FILE).catch(() => false))) {
      DynamicRoutes.bundlesNotLoaded += `${bundle.name};`;
      return undefined;
    }
    try {
      return DynamicRoutes._createRouteMapFromSingleFile(JSON.parse(await bundle.readFile(ROUTES_FILE)), bundle.name);
    } catch {
      DynamicRoutes.routesOutOfJsonFormat += `${bundle.name};`;
      return undefined;
    }
  },

  _createRouteMapFromSingleFile(record: RoutesRecord | undefined, bundle: string): RouteMap | undefined {
    if (record?.isBusiness && !DynamicRoutes.isBundleBusiness(bundle)) DynamicRoutes.businessBundles.push(bundle);
    if (!record?.routes) return undefined;
    const own = record.routes.filter(({ module }) => module === bundle);
    learnNeeds(bundle, own[0]?.needs); // without a screen, the bundle opens on its first one
    for (const { screen, needs } of own) learnNeeds(screen, needs);
    // Other bundles may have a screen of the same name, so those inside modules are only known together with their bundle.
    for (const { screen, needs } of record.routes) learnNeeds(`${bundle}/${screen}`, needs);
    return Object.fromEntries(record.routes.map(({ screen, module }) => [screen, { [module]: bundle }]));
  },

  joinMultipleRouteMaps([first, ...others]: (RouteMap | undefined)[]): RouteMap {
    const joined: RouteMap = { ...first };
    for (const map of others) {
      for (const [screen, modules] of Object.entries(map ?? {})) {
        const known: ScreenModules | undefined = Object.hasOwn(joined, screen) ? joined[screen] : undefined;
        const [first, second] = [known && rootOwner(known), rootOwner(modules)];
        if (!first || !second || first === second) {
          joined[screen] = { ...known, ...modules };
          continue;
        }
        joined[screen] = Object.assign({ ...known }, { duplicatedOnRoot: true });
        report('BUNDLES_WITH_DUPLICATED_SCREEN_ON_ROOT', screen);
        void DynamicRoutes.showRouteConflictErrorIfNonProd(first, second, screen);
      }
    }
    return joined;
  },

  async showRouteConflictErrorIfNonProd(firstBundle: string, secondBundle: string, screen: string) {
    if (await isProduction()) return;
    kit().KovAlert.alert(
      `A tela "${screen}" está duplicada entre os bundles "${firstBundle}" e "${secondBundle}".\n\nIsso ocasionará problemas de navegação. Visite a documentação da Nova Arquitetura para saber mais.`,
      'ERROR',
      'Atenção! Tela duplicada',
    );
  },
};

/** The bundle's code has run. */
export function addBundle(bundle: Bundle) {
  registerBundle(bundle);
  readLater(() => {
    const own = DynamicRoutes._createRouteMapFromSingleFile(bundleRoutes(bundle.name), bundle.name);
    DynamicRoutes.routes = DynamicRoutes.joinMultipleRouteMaps([DynamicRoutes.routes, own]);
  });
}

const ROUTES_FILE = 'routes.json';

function entryOf(screen: string) {
  const modules = Object.hasOwn(DynamicRoutes.routes, screen) ? DynamicRoutes.routes[screen] : undefined;
  if (modules?.duplicatedOnRoot) throw new Error(`Multiples routes found to ${screen}`);
  return modules;
}

/** A bundle's own screens are listed under a module with the bundle's name. */
const rootOwner = (modules: ScreenModules) => Object.entries(modules).find(([module, bundle]) => module === bundle)?.[1];

export function businessOwner(screen: string): string | undefined {
  try {
    const owner = DynamicRoutes.findBundleOfScreen(screen);
    return DynamicRoutes.isBundleBusiness(owner) ? owner : undefined;
  } catch {
    return undefined;
  }
}

export const reportMissingScreen = (screen: string) => report('ROUTE_DOESNT_EXIST_ON_BUNDLE', screen);

function report(action: string, label: string) {
  AnalyticsCentral.getInstance().sendFirebaseAndMatomoEvent('ROTAS_DINAMICAS', action, label);
}

/** Not every phone has every bundle, so a screen may be missing. A screen inside a module is only found in its own bundle. */
export function hasScreen(screen: string, bundle = KovApplicationContext.currentBundle): boolean {
  const modules = Object.hasOwn(DynamicRoutes.routes, screen) ? DynamicRoutes.routes[screen] : {};
  if (rootOwner(modules) || Object.values(modules).includes(bundle)) return true;
  return [bundle, BASE_BUNDLE].some((name) => Object.hasOwn(findBundle(name)?.shared ?? {}, screen));
}

/** Whether the phone has the screen or, if only a bundle is named, that bundle. */
export const isOnPhone = ({ target, targetBundle }: Place): boolean =>
  target ? hasScreen(target, targetBundle || undefined) : DynamicRoutes.isBundleBusiness(targetBundle ?? '');
