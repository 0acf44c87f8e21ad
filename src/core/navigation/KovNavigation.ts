import { CommonActions } from '@react-navigation/native';
import {
  BASE_BUNDLE,
  frontBundle,
  isBundleBusiness,
  KovApplicationContext,
  KovBundleNavigation,
  runBundle,
} from '@/core/bundles';
import type { Navigation, Route } from '@/core/records';
import { registerNavigator } from './modules';
import { withNavigation } from './withNavigation';

/** The stack that the customer sees: the innermost module's, or else the bundle's own. */
function frontModule() {
  const { modules = [], navigation: own } = frontBundle() ?? {};
  const inFront = modules.filter(({ navigation }) => navigation === own || (navigation as Nested).isFocused?.());
  return inFront.sort((a, b) => depthOf(b.navigation) - depthOf(a.navigation))[0];
}

type Nested = Navigation & { isFocused?(): boolean; getParent?(): Navigation | undefined };

const depthOf = (navigation: Navigation): number => {
  const parent = (navigation as Nested).getParent?.();
  return parent ? 1 + depthOf(parent) : 0;
};

/** Navigation for code that isn't inside a screen. It always acts on the bundle in front. */
export const KovNavigation = {
  get navigation(): Navigation | undefined {
    return frontBundle()?.navigation;
  },
  /** The running bundle's stacks by module name. The bundle's own stack is listed under the bundle's name. */
  get moduleNavigators(): Record<string, Navigation> {
    return Object.fromEntries((frontBundle()?.modules ?? []).map(({ name, navigation }) => [name, navigation]));
  },

  /**
   * Goes back one screen, or closes the bundle on its first screen. `reloadWidget` also reloads the home's widgets when the
   * bundle closes.
   */
  goBack(reloadWidget = false): void {
    const { navigation } = KovNavigation;
    const isBusiness = isBundleBusiness(KovApplicationContext.currentBundle);
    // The navigator of a business bundle closes the bundle by itself.
    if (isBusiness ? !reloadWidget : navigation?.canGoBack()) navigation?.goBack();
    else if (reloadWidget) KovBundleNavigation.closeBundleAndReloadWidget();
    else KovBundleNavigation.closeBundle();
  },

  /** Like `goBack`, but safe to call at any time: it never throws and never closes the base bundle. */
  goBackOrCloseBundle(): void {
    try {
      const { navigation } = KovNavigation;
      if (KovApplicationContext.isCurrentBundle(BASE_BUNDLE) || navigation?.canGoBack()) {
        navigation?.dispatch(CommonActions.goBack());
      } else {
        KovBundleNavigation.closeBundle();
      }
    } catch {}
  },

  /** Replaces the stack by these routes, up to and including the one at `index`. */
  reset(index: number, routes: Route[], navigation?: Navigation): void {
    (navigation ?? KovNavigation.navigation)?.dispatch(CommonActions.reset({ index, routes: routes.slice(0, index + 1) }));
  },
  /** Replaces the innermost module's stack by this screen. */
  moduleResetTo(route: Route, navigation?: Navigation): void {
    KovNavigation.reset(0, [route], navigation ?? frontModule()?.navigation);
  },

  moduleBack(): void {
    frontModule()?.navigation.goBack();
  },
  canModuleGoBack: (): boolean => (frontModule()?.navigation.getState().index ?? 0) > 0,

  /** Closes a module, by default the one in front, after running `action` on its stack. False if there was nothing to close. */
  moduleClose(module?: string | { noRedirect?: boolean }, action?: object): boolean {
    const named = typeof module === 'string';
    const closing = named ? frontBundle()?.modules.findLast(({ name }) => name === module) : frontModule();
    if (action) closing?.navigation.dispatch(action);
    return closing?.leave() ?? false;
  },
  closeModule: (module?: string): boolean => KovNavigation.moduleClose(module),

  /** For a stack that isn't drawn by `KovNavigationManager`. */
  setTopLevelNavigator(navigator: Navigation, module?: string): void {
    registerNavigator(frontBundle() ?? runBundle({ name: KovApplicationContext.currentBundle }), navigator, module);
  },

  withNavigation,
};
