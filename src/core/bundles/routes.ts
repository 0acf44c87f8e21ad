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

let routes: RouteMap = {};

/** Which bundle owns which screen. */
export const known = {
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

  async showRouteConflictErrorIfNonProd(firstBundle: string, secondBundle: string, screen: string) {
    if (await isProduction()) return;
    kit().KovAlert.alert(
      `A tela "${screen}" está duplicada entre os bundles "${firstBundle}" e "${secondBundle}".\n\nIsso ocasionará problemas de navegação. Visite a documentação da Nova Arquitetura para saber mais.`,
      'ERROR',
      'Atenção! Tela duplicada',
    );
  },
};

/** The bundle in which others can open this screen. Throws when there is none, or when two bundles claim the name. */
export function findBundleOfScreen(screen: string): string {
  const modules = entryOf(screen);
  const owner = modules && rootOwner(modules);
  if (!owner) throw new Error(`Bundle not found to ${screen}`);
  return owner;
}

export function findBundleOfScreenWithModule({ screen, module }: { screen: string; module: string }): string {
  const modules = entryOf(screen);
  if (modules && Object.hasOwn(modules, module)) return modules[module];
  reportMissingScreen(screen);
  throw new Error(`Bundle not found to ${screen}`);
}

export function isBundleBusiness(bundle: string): boolean {
  readScreens();
  return known.businessBundles.includes(bundle);
}

/** Reads the routes of an installed bundle. Resolves to undefined if it has none, and never rejects. */
export async function readRoutes(bundle: BundleFiles): Promise<RouteMap | undefined> {
  if (bundle.bundleLocation === 'LOCAL') return createRouteMap(bundle.routes, bundle.name);
  if (!(await bundle.existsFile(ROUTES_FILE).catch(() => false))) {
    known.bundlesNotLoaded += `${bundle.name};`;
    return undefined;
  }
  try {
    return createRouteMap(JSON.parse(await bundle.readFile(ROUTES_FILE)), bundle.name);
  } catch {
    known.routesOutOfJsonFormat += `${bundle.name};`;
    return undefined;
  }
}

export function createRouteMap(record: RoutesRecord | undefined, bundle: string): RouteMap | undefined {
  if (record?.isBusiness && !isBundleBusiness(bundle)) known.businessBundles.push(bundle);
  if (!record?.routes) return undefined;
  const own = record.routes.filter(({ module }) => module === bundle);
  learnNeeds(bundle, own[0]?.needs); // without a screen, the bundle opens on its first one
  for (const { screen, needs } of own) learnNeeds(screen, needs);
  // Other bundles may have a screen of the same name, so those inside modules are only known together with their bundle.
  for (const { screen, needs } of record.routes) learnNeeds(`${bundle}/${screen}`, needs);
  return Object.fromEntries(record.routes.map(({ screen, module }) => [screen, { [module]: bundle }]));
}

export function joinRouteMaps([first, ...others]: (RouteMap | undefined)[]): RouteMap {
  const joined: RouteMap = { ...first };
  for (const map of others) {
    for (const [screen, modules] of Object.entries(map ?? {})) {
      const before: ScreenModules | undefined = Object.hasOwn(joined, screen) ? joined[screen] : undefined;
      const [first, second] = [before && rootOwner(before), rootOwner(modules)];
      if (!first || !second || first === second) {
        joined[screen] = { ...before, ...modules };
        continue;
      }
      joined[screen] = Object.assign({ ...before }, { duplicatedOnRoot: true });
      report('BUNDLES_WITH_DUPLICATED_SCREEN_ON_ROOT', screen);
      void known.showRouteConflictErrorIfNonProd(first, second, screen);
    }
  }
  return joined;
}

/** The bundle's code has run. */
export function addBundle(bundle: Bundle) {
  registerBundle(bundle);
  readLater(() => {
    known.routes = joinRouteMaps([known.routes, createRouteMap(bundleRoutes(bundle.name), bundle.name)]);
  });
}

const ROUTES_FILE = 'routes.json';

function entryOf(screen: string) {
  const modules = Object.hasOwn(known.routes, screen) ? known.routes[screen] : undefined;
  if (modules?.duplicatedOnRoot) throw new Error(`Multiples routes found to ${screen}`);
  return modules;
}

/** A bundle's own screens are listed under a module with the bundle's name. */
const rootOwner = (modules: ScreenModules) => Object.entries(modules).find(([module, bundle]) => module === bundle)?.[1];

export function businessOwner(screen: string): string | undefined {
  try {
    const owner = findBundleOfScreen(screen);
    return isBundleBusiness(owner) ? owner : undefined;
  } catch {
    return undefined;
  }
}

export const reportMissingScreen = (screen: string) => report('ROUTE_DOESNT_EXIST_ON_BUNDLE', screen);

export const reportRedirection = (from: string, to: string, label?: string) =>
  report(`ROUTE_REDIRECTED ${from} > ${to}`, label || 'ROUTE_REDIRECTED');

function report(action: string, label: string) {
  AnalyticsCentral.getInstance().sendFirebaseAndMatomoEvent('ROTAS_DINAMICAS', action, label);
}

/** Not every phone has every bundle, so a screen may be missing. A screen inside a module is only found in its own bundle. */
export function hasScreen(screen: string, bundle = KovApplicationContext.currentBundle): boolean {
  const modules = Object.hasOwn(known.routes, screen) ? known.routes[screen] : {};
  if (rootOwner(modules) || Object.values(modules).includes(bundle)) return true;
  return [bundle, BASE_BUNDLE].some((name) => Object.hasOwn(findBundle(name)?.shared ?? {}, screen));
}

/** Whether the phone has the screen or, if only a bundle is named, that bundle. */
export const isOnPhone = ({ target, targetBundle }: Place): boolean =>
  target ? hasScreen(target, targetBundle || undefined) : isBundleBusiness(targetBundle ?? '');
