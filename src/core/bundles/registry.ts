import type { ComponentType, ReactNode } from 'react';
import type { Need } from '@/core/records';
import { timeoutPromise } from '@/core/request';
import { NativeShell } from '@/core/shell';
import { BASE_BUNDLE } from './names';
import type { Scenes } from './scenes';

export interface Bundle {
  name: string;
  /** The name under which the phone starts the whole application. Only the base bundle has one. */
  appName?: string;
  /** Other bundles may open its screens by name. */
  isBusiness?: boolean;
  /** The screens that this bundle owns. Their names must be unique across all bundles. */
  scenes: Scenes;
  /** Screens of other bundles that this one can show on its own stack. Those of the base bundle are always available. */
  shared?: Scenes;
  /**
   * Nested stacks by name. Each becomes a screen of the bundle that starts at its parameter `screen`. Screen names only have to
   * be unique inside the module, so each may have its "Home".
   */
  modules?: Record<string, Scenes>;
  /** Decides on which screen the bundle starts, whatever the caller asked for. */
  start?: (params: any) => string | undefined;
  /** Takes values that must not travel in a route, such as a key, out of the first screen's parameters. Returns the rest. */
  receive?: (params: any) => object;
  /** A component that wraps all screens of the bundle. */
  frame?: ComponentType<{ children: ReactNode }>;
}

const bundles = new Map<string, Bundle>();
const awaited = new Map<string, (() => void)[]>();

export const findBundle = (name: string) => bundles.get(name);
export const knownBundles = () => [...bundles.keys()];

export function registerBundle(bundle: Bundle) {
  bundles.set(bundle.name, bundle);
  for (const arrived of awaited.get(bundle.name) ?? []) arrived();
  awaited.delete(bundle.name);
}

/** Resolves once the bundle's code has run and registered it. */
function bundleArrival(name: string): Promise<void> {
  if (bundles.has(name)) return Promise.resolve();
  return new Promise((resolve) => awaited.set(name, [...(awaited.get(name) ?? []), resolve]));
}

/** Asks the native shell to run the bundle's code, which registers the bundle. */
export const runCode = (name: string, from: { localServer?: string } = {}): Promise<void> =>
  timeoutPromise(
    Promise.resolve(NativeShell.openBundle(name, from)).then(() => bundleArrival(name)),
    20_000,
  );

/** The module that contains the screen. Undefined for the bundle's own screens. */
export const moduleOfScreen = ({ scenes, modules = {} }: Bundle, screen: string): string | undefined =>
  screen in scenes ? undefined : Object.keys(modules).find((module) => screen in modules[module]);

/** Whether a bundle has the screen, in one of its modules too. All bundles can show those of the base bundle. */
export function canShow({ scenes, shared = {}, modules = {} }: Bundle, screen: string): boolean {
  const base = bundles.get(BASE_BUNDLE);
  const tables = [scenes, shared, modules, ...Object.values(modules), base?.scenes, base?.shared];
  return tables.some((table) => table && Object.hasOwn(table, screen));
}

/** The needs of a screen that this bundle can show. Different modules may have screens with the same name. */
export function needsWithin(bundle: string, screen: string): readonly Need[] | undefined {
  const { scenes = {}, modules = {} } = bundles.get(bundle) ?? {};
  const inModule = Object.values(modules).find((module) => screen in module)?.[screen];
  const [first] = Object.values(modules[screen] ?? {});
  const scene = scenes[screen] ?? inModule ?? first;
  return scene && (scene.needs ?? []);
}

export interface RoutesRecord {
  isBusiness: boolean;
  routes: { screen: string; module: string; needs?: readonly Need[] }[];
}

/** The content of the bundle's "routes.json". Screens that others may open are listed under a module with the bundle's name. */
export function bundleRoutes(name: string): RoutesRecord | undefined {
  const bundle = bundles.get(name);
  if (!bundle) return undefined;
  const inModule = (module: string, scenes: Scenes) =>
    Object.entries(scenes).map(([screen, { needs }]) => ({ screen, module, ...(needs?.length && { needs }) }));
  return {
    isBusiness: bundle.isBusiness === true,
    // If a screen is listed twice, the last entry wins. That is why the bundle's own screens come last.
    routes: [
      ...Object.entries(bundle.modules ?? {}).flatMap(([module, scenes]) => inModule(module, scenes)),
      ...inModule(name, bundle.scenes),
    ],
  };
}
