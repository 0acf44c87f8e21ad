import type * as React from 'react';
import type { Scenes } from '@/core/bundles';

export const NavigationTypes: { SCREEN: 1; REACT: 1; RENDER: 2; BROWSER: 3; WEBVIEW: 4; OPERATION: 5; OSTREL: 6;
  NATIVE_SCREEN: 7; EXTERNAL_APP: 8; [kind: number]: string };  // everywhere
export const AudienceTypes: { PF: "PF"; PJ: "PJ"; NC: "NC" };
export type Navigate = (screen: string | { name: string; params?: object }, params?: object) => void;
export interface Navigation { navigate: Navigate; push: Navigate; replace: Navigate; pop(count?: number): void; popToTop(): void;
  goBack(): void; canGoBack(): boolean; dispatch(action: object): void; getRootState(): { routeNames: string[] };
  getState(): { index: number; routes: { name: string; params?: any }[] };
  addListener(event: "focus" | "blur", callback: () => void): () => void }  // everywhere
export interface NavigationRecord {  // everywhere
  type: number | string;  // a number, or its name
  target?: string;  // route, action string, address or operation code
  targetBundle?: string;  // absent or "": the running bundle
  params?: Record<string, any>; screenParams?: Record<string, any>;  // one thing, two names; `params` wins
  pilot?: string; loginRequired?: boolean; checkAuthorization?: boolean;
  targetAccount?: { branch?: string; number?: string; holder?: string | number; enterpriseKey?: string; cpf?: string } | "";
  audiences?: ("pf" | "pj" | "nc")[];
  accessibility?: NavigationRecord;  // used in its place while the screen reader is on
  partnerName?: string; serviceName?: string; entryPoint?: string; requestParams?: object;  // OSTREL, also inside `params`
}
export function open(target: NavigationRecord, navigation?: Navigation): Promise<boolean>;  // everywhere
export const navigate: typeof open;  // everywhere
export const KovRenderer: { render(action: string, params?: object | null): void };  // everywhere: `hideDismissButton` in params hides the close button

export const KovNavigation: {
  readonly navigation?: Navigation;  // everywhere: top-level navigator of the running bundle
  readonly moduleNavigators: Record<string, Navigation>;
  goBack(reloadWidget?: boolean): void;  // everywhere
  goBackOrCloseBundle(): void;
  reset(index: number, routes: { name: string; params?: object }[], navigation?: Navigation): void;  // everywhere
  moduleBack(): void;  // everywhere
  moduleClose(module?: string | { noRedirect?: boolean }, action?: object): boolean;  // everywhere
  closeModule(module?: string): boolean;  // the same function
  canModuleGoBack(): boolean;
  moduleResetTo(route: string, params: object, navigation?: Navigation): void;
  setTopLevelNavigator(navigator: Navigation, module?: string): void;
  withNavigation<P>(component: React.ComponentType<P>): React.ComponentType<Omit<P, "navigation">>;
};
export const NavigationBackHandler: {  // everywhere
  createNavigationBackHandler(navigation: Navigation, onBack: () => void): { removeListeners(): void };  // everywhere
};
export function KovNavigationManager(props: {  // everywhere
  scenes: Scenes; moduleName: string; screen?: string; params?: object;
  isNewBundle?: boolean; bundleRootView?: boolean; onStopTrace?: () => void; [more: string]: unknown }): React.ReactElement;
export function navigationInterceptor(routes: object, actions: object,
  onStop: (message: string, title: string, kind: "block" | "pilot") => void): void;

export {};
