import type { ComponentType, ReactNode } from 'react';
import type { Scenes } from './scenes';

export interface Bundle {
  name: string;
  /** Navigation from other bundles may open its screens. */
  isBusiness?: boolean;
  /** The screens that it owns. No other bundle may own one of the same name. */
  scenes: Scenes;
  /** Screens that it shows on its own stack without owning them. Those of the base bundle count in every bundle. */
  shared?: Scenes;
  /**
   * Nested stacks by name: each is a screen of the bundle that starts on its parameter `screen`.
   * The names inside count only there, so every module may have its "Home".
   */
  modules?: Record<string, Scenes>;
  /** Overrules the screen that whoever opens the bundle asks for. */
  start?: (params: any) => string | undefined;
  /** Takes out of the first screen's parameters what no route may carry, such as a key, and gives the others. */
  receive?: (params: any) => object;
  /** Drawn around the bundle's screens. */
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

/** Resolves as soon as the bundle's code has run. */
export function bundleArrival(name: string): Promise<void> {
  if (bundles.has(name)) return Promise.resolve();
  return new Promise((resolve) => awaited.set(name, [...(awaited.get(name) ?? []), resolve]));
}

/** The module that has the screen, unless it is one of the bundle's own. */
export const moduleOfScreen = ({ scenes, modules = {} }: Bundle, screen: string): string | undefined =>
  screen in scenes ? undefined : Object.keys(modules).find((module) => screen in modules[module]);

export interface RoutesRecord {
  isBusiness: boolean;
  routes: { screen: string; module: string }[];
}

/** What the bundle's "routes.json" holds. The screens that others may open belong to the module named like the bundle. */
export function bundleRoutes(name: string): RoutesRecord | undefined {
  const bundle = bundles.get(name);
  if (!bundle) return undefined;
  const inModule = (module: string, scenes: Scenes) => Object.keys(scenes).map((screen) => ({ screen, module }));
  return {
    isBusiness: bundle.isBusiness === true,
    // Of two entries for one screen the later one counts: the bundle's own screens come last.
    routes: [
      ...Object.entries(bundle.modules ?? {}).flatMap(([module, scenes]) => inModule(module, scenes)),
      ...inModule(name, bundle.scenes),
    ],
  };
}
