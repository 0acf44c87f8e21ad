import { CommonActions, type NavigationContainerRef, StackActions } from '@react-navigation/native';
import type { RefObject } from 'react';
import { frontBundle, onFrontChange, type RunningBundle } from '@/core/bundles';
import type { Navigation } from '@/core/records';

/** Bundles that aren't in this repository may put the screen's name into `routeName` or `key`. */
interface RouteRecord {
  name?: string;
  routeName?: string;
  key?: string;
  params?: object;
}

/** Callers name the screen in different ways. Returns its name and parameters. */
function wanted(screen: string | RouteRecord, params?: object): [name: string, params?: object] {
  if (typeof screen === 'string') return [screen, params];
  return [screen.name ?? screen.routeName ?? screen.key ?? '', screen.params];
}

type Dispatch = (action: any) => void;
const roads = (dispatch: Dispatch) => ({
  navigate: (screen: string | RouteRecord, params?: object) => dispatch(CommonActions.navigate(...wanted(screen, params))),
  push: (screen: string | RouteRecord, params?: object) => dispatch(StackActions.push(...wanted(screen, params))),
  replace: (screen: string | RouteRecord, params?: object) => dispatch(StackActions.replace(...wanted(screen, params))),
});

const isInFront = (bundle: RunningBundle) => frontBundle() === bundle;

/** The `navigation` that a screen receives. It also reports the screen as out of focus while another bundle covers it. */
export function screenNavigation(navigation: any, bundle: RunningBundle): Navigation & { isFocused(): boolean } {
  return {
    ...navigation,
    ...roads(navigation.dispatch),
    isFocused: () => isInFront(bundle) && navigation.isFocused(),
    addListener(event: string, callback: (event?: unknown) => void) {
      const removeOwn = navigation.addListener(event, callback);
      if (event !== 'focus' && event !== 'blur') return removeOwn;
      const removeOther = onFrontChange(bundle, (inFront) => {
        if (inFront === (event === 'focus') && navigation.isFocused()) callback({ type: event });
      });
      return () => {
        removeOwn();
        removeOther();
      };
    },
  };
}

export const moduleNavigation = (navigation: any): Navigation => ({ ...navigation, ...roads(navigation.dispatch) });

/** A bundle's top-level navigator. It passes each action on to the stack in front. */
export function topLevelNavigation(
  container: RefObject<NavigationContainerRef<any> | null>,
  bundle: RunningBundle,
  routeNames: string[],
): Navigation & { isFocused(): boolean; onReady(): void } {
  const early: object[] = [];
  const dispatch: Dispatch = (action) => {
    if (container.current?.isReady()) container.current.dispatch(action);
    else early.push(action); // a first screen may navigate before the stack is ready, so the action is kept
  };
  // The library lists only the screens that have been opened. Callers expect all that the stack can show.
  const getRootState = () => ({ ...(container.current?.getRootState() ?? { index: 0, routes: [] }), routeNames });
  return {
    ...roads(dispatch),
    dispatch,
    pop: (count) => dispatch(StackActions.pop(count)),
    popToTop: () => dispatch(StackActions.popToTop()),
    goBack: () => dispatch(CommonActions.goBack()),
    canGoBack: () => container.current?.canGoBack() ?? false,
    getRootState,
    getState: getRootState as Navigation['getState'],
    isFocused: () => isInFront(bundle),
    addListener: (event, callback) =>
      onFrontChange(bundle, (inFront) => {
        if (inFront === (event === 'focus')) callback();
      }),
    onReady: () => early.splice(0).forEach(dispatch),
  };
}
