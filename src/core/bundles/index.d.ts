/*
 * Declares the types with which bundles describe their screens, open and close one another and
 * find out who owns a screen. A bundle hands its scenes to `defineBundle`, and others reach them
 * by bundle and screen name. Several calls that open a bundle return nothing here, so callers
 * can't wait for the result.
 */
import type * as React from 'react';

export type Scene = { screen: React.ComponentType<any>; id?: string; name?: string; description?: string };
export type Scenes = Record<string, Scene>;
export function defineBundle(bundle: { name: string; isBusiness?: boolean; scenes: Scenes;
  modules?: Record<string, Scenes>; start?: (params: any) => string | undefined;
  frame?: React.ComponentType<{ children: React.ReactNode }> }): void;

export class BundleManager {
  /**
   * The parameters come before the screen here, whereas `KovBundleNavigation.openBundle` takes the
   * screen first.
   */
  static openBundle(bundle: string, params?: any, screen?: string): void;  // everywhere
  init(): Promise<unknown>;
  forceInstall(bundle: string, showLoader?: boolean): Promise<void>;
  clearAppCatalog(): void; clear(): void; updateBundleLogin(force: boolean): Promise<void>;
}
export const KovBundleNavigation: {
  closeBundle(onClosed?: () => void): void;  // everywhere
  /**
   * If `screen` is an object, it serves as the whole record and `params` is ignored.
   */
  openBundle(bundle: string, screen?: string | object, params?: object): void;
  openBundleWithCloseCallback(bundle: string, _: string, start: { screen: string; params?: object }, onClosed: () => void): void;
  closeBundleAndReloadWidget(): void; goBackToLoginBundle(): void; closeToInitialAppScreen(): void; onFinishLoad(): void;
};
export const KovApplicationContext: {
  readonly currentBundle: string; _getCurrentBundle(): string; isCurrentBundle(name: string): boolean;
  testAndSetBundle(name: string): void;
  getNicknameAndDeviceId(): Promise<{ idDispositivo: string; apelido: string }>;  // everywhere
};
export const DynamicRoutes: {
  findBundleOfScreen(screen: string): string;  // throws when unknown or claimed twice at the root
  findBundleOfScreenWithModule(entry: { screen: string; module: string }): string;
  isBundleBusiness(bundle: string): boolean;
  /**
   * Reads the screen's name from `route.name`, or from `route.screen` if `fromOperation` is true.
   * A result of true means that opening has begun, not that it has finished.
   */
  checkBusinessAndNavigate(route: object, fromOperation?: boolean, originBundle?: string): boolean;
  sendRouteRedirectedEvents(r: { screenName: string; originalBundle: string; targetBundle: string }, label?: string): void;
};
export const VersionUtil: { normalizeVersion(v: string): string; eq(a: string, b: string): boolean; lt(a: string, b: string): boolean };
export const VersionDataSource: { sharedInstance: { getVersion(): string } };
export const BUNDLES: Record<string, string>;  // names under "Open, decided here"

/**
 * In a declaration file, this keeps declarations without `export` from being exported
 * automatically.
 */
export {};
