import { CommonActions, StackActions } from '@react-navigation/native';
import type { RunningBundle } from '@/core/bundles';
import { type Navigation, unchecked } from '@/core/records';
import { KovLoggingUtil } from '@/core/shell';

/** The first navigator that registers stays the bundle's top-level one. Returns a function that unregisters it. */
export function registerNavigator(
  bundle: RunningBundle,
  navigation: Navigation,
  module?: string,
  leave = () => toFirstScreen(navigation),
): () => void {
  if (!bundle.navigation) {
    unchecked(navigation).push ??= (screen, params) => navigation.dispatch(StackActions.push(String(screen), params));
    navigation.popToTop ??= () => navigation.dispatch(StackActions.popToTop());
    bundle.navigation = navigation;
  }
  if (module) {
    bundle.modules = [...bundle.modules, { name: module, navigation, leave }];
    KovLoggingUtil.logEntry('navigation', `Modules: ${bundle.modules.map(({ name }) => name).join(', ')}`);
  }
  return () => {
    bundle.modules = bundle.modules.filter((registered) => registered.navigation !== navigation);
    if (bundle.navigation === navigation) bundle.navigation = undefined;
  };
}

/** False when the stack already shows its first screen, so that the caller can close the bundle. */
function toFirstScreen(navigation: Navigation): boolean {
  if (navigation.getState().index === 0) return false;
  navigation.popToTop();
  return true;
}

/** Removes the screen that holds a module, with everything above it. */
export function leaveScreen(navigation: any, key: string): boolean {
  const state = navigation.getState();
  const at = state.routes.findIndex((route: { key: string }) => route.key === key);
  if (at < 1) return false;
  const below = CommonActions.reset({ ...state, index: at - 1, routes: state.routes.slice(0, at) });
  navigation.dispatch({ ...below, target: state.key });
  return true;
}
