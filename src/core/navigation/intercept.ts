import type { NavigationAction, Router, StackNavigationState } from '@react-navigation/native';
import type { StoreApi } from 'zustand';
import { afterPilots, tellRefusal, type WantedScreen } from '@/core/bundles';

type State = StackNavigationState<any>;
type StackRouter = Router<State, any>;
type Options = Parameters<StackRouter['getStateForAction']>[2];

export interface StackRules {
  bundle: string;
  /** All that the stack can show. */
  screens: string[];
  /** Those of them that the platform knows of. */
  declared: StoreApi<string[]>;
  startParams?: object;
  /** True when it has done the action in another bundle. */
  doElsewhere?: (action: NavigationAction) => boolean;
}

/** The rules that stand before the stack's own, whatever road leads to a screen: navigate, push, replace or reset. */
export const intercept = (rules: StackRules) => (stack: StackRouter) => ({
  getInitialState(options: Options) {
    const state = stack.getInitialState(options);
    // As the route's initial parameters they would also go to every later visit of that screen.
    return { ...state, routes: [{ ...state.routes[0], params: rules.startParams }] };
  },

  getStateForAction(state: State, action: NavigationAction, options: Options) {
    const routeNames = rules.screens;
    const full = { ...state, routeNames };
    const allowed = allow(action, full, rules.bundle);
    // The unchanged state says that the action is dealt with.
    if (!allowed || rules.doElsewhere?.(allowed)) return state;
    const next = stack.getStateForAction(full, allowed, { ...options, routeNames });
    if (next === null || next === full) return next && state;
    const complete = next.stale === false ? (next as State) : stack.getRehydratedState(next, { ...options, routeNames });
    return { ...complete, routeNames: declare(complete, rules.declared) };
  },
});

/** All declared screens, with those of the state. */
function declare({ routes }: State, declared: StoreApi<string[]>): string[] {
  const known = declared.getState();
  const opened = new Set(routes.map(({ name }) => name).filter((name) => !known.includes(name)));
  if (opened.size > 0) declared.setState([...known, ...opened], true);
  return declared.getState();
}

/** The action with the screens that this customer gets, or nothing when one of them is refused. */
function allow(action: NavigationAction, state: State, bundle: string): NavigationAction | undefined {
  const payload = action.payload as any;

  const allowScreen = (wanted: WantedScreen) => {
    const screen = afterPilots(wanted, bundle, state.routeNames);
    if (typeof screen !== 'string') return screen;
    tellRefusal(screen, bundle);
    return undefined;
  };

  if (action.type === 'RESET' && payload?.routes) {
    const isOpen = (key?: string) => state.routes.some((route) => route.key === key);
    const routes = payload.routes.map((route: any) => (isOpen(route.key) ? route : allowScreen(route)));
    if (routes.includes(undefined)) return undefined;
    // A whole state must list the screens as the router does now.
    const { routeNames } = payload.routeNames ? state : payload;
    return { ...action, payload: { ...payload, routes, routeNames } };
  }
  if (!payload?.name) return action;

  const isNavigate = action.type === 'NAVIGATE';
  const screen = allowScreen({ name: payload.name, params: isNavigate ? { initial: false, ...payload.params } : payload.params });
  // A screen that is open already is gone back to; `push` is there for a second one.
  return screen && { ...action, payload: { ...payload, ...screen, pop: payload.pop ?? isNavigate } };
}
