import type { NavigationAction, Router, StackNavigationState } from '@react-navigation/native';
import type { StoreApi } from 'zustand';
import { afterRules, tellRefusal, type WantedScreen } from '@/core/bundles';

type State = StackNavigationState<any>;
type StackRouter = Router<State, any>;
type Options = Parameters<StackRouter['getStateForAction']>[2];

export interface StackRules {
  bundle: string;
  /** Every screen that the stack can show. */
  screens: string[];
  /** The screens that the navigation library already knows. */
  declared: StoreApi<string[]>;
  startParams?: object;
  /** Returns true if it has handled the action in another bundle. */
  doElsewhere?: (action: NavigationAction) => boolean;
}

/** Rules that are applied before the stack changes, whether by navigate, push, replace or reset. */
export const intercept = (rules: StackRules) => (stack: StackRouter) => ({
  getInitialState(options: Options) {
    const state = stack.getInitialState(options);
    // If they were the route's `initialParams`, every later visit to this screen would get them too.
    return { ...state, routes: [{ ...state.routes[0], params: rules.startParams }] };
  },

  getStateForAction(state: State, action: NavigationAction, options: Options) {
    const routeNames = rules.screens;
    const full = { ...state, routeNames };
    const allowed = allow(action, full, rules.bundle);
    // Returning the state unchanged tells the library that the action has been handled.
    if (!allowed || rules.doElsewhere?.(allowed)) return state;
    const next = stack.getStateForAction(full, allowed, { ...options, routeNames });
    if (next === null || next === full) return next && state;
    const complete = next.stale === false ? (next as State) : stack.getRehydratedState(next, { ...options, routeNames });
    return { ...complete, routeNames: declare(complete, rules.declared) };
  },
});

/** Adds the screens that the state uses to the declared ones. */
function declare({ routes }: State, declared: StoreApi<string[]>): string[] {
  const known = declared.getState();
  const opened = new Set(routes.map(({ name }) => name).filter((name) => !known.includes(name)));
  if (opened.size > 0) declared.setState([...known, ...opened], true);
  return declared.getState();
}

/** Replaces the screens in the action by those that the customer's pilots allow. Undefined if one of them is refused. */
function allow(action: NavigationAction, state: State, bundle: string): NavigationAction | undefined {
  const payload = action.payload as any;

  const allowScreen = (wanted: WantedScreen) => {
    const screen = afterRules(wanted, bundle, state.routeNames);
    if (typeof screen !== 'string') return screen;
    tellRefusal(screen, bundle);
    return undefined;
  };

  if (action.type === 'RESET' && payload?.routes) {
    const isOpen = (key?: string) => state.routes.some((route) => route.key === key);
    const routes = payload.routes.map((route: any) => (isOpen(route.key) ? route : allowScreen(route)));
    if (routes.includes(undefined)) return undefined;
    // A complete state has to list the same route names as the router does now.
    const { routeNames } = payload.routeNames ? state : payload;
    return { ...action, payload: { ...payload, routes, routeNames } };
  }
  if (!payload?.name) return action;

  const isNavigate = action.type === 'NAVIGATE';
  const screen = allowScreen({ name: payload.name, params: isNavigate ? { initial: false, ...payload.params } : payload.params });
  // `navigate` returns to the screen if it is already open. Use `push` to open it a second time.
  return screen && { ...action, payload: { ...payload, ...screen, pop: payload.pop ?? isNavigate } };
}
