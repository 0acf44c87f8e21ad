import { CommonActions } from '@react-navigation/native';
import type { Journey, Navigation } from '@/core/records';
import type { Configuration } from '../description/configuration';
import type { ScreenAddress } from '../description/operations';

export interface BaseParams extends ScreenAddress {
  /** How the journey began. */
  journey: Journey;
  /** The same on all screens of one journey. Another one may lie below on the same stack. */
  journeyId: string;
  /** Shown as it is, without a request. */
  configuration?: Configuration;
  error?: { message?: string };
  firstScreen?: boolean;
  /** The bank has carried out an order, and this is its answer. */
  isResult?: boolean;
  /** What is known of the screen while it loads. */
  nextTemplate?: { title?: string };
  callbackActionsPerformer?(): void;
  /** How many descriptions that only act have led here, one after the other. */
  actsInARow?: number;
  previousScreen?: { configName?: string; templateName?: string };
  animated?: boolean;
}

export type NextScreen = Omit<BaseParams, 'journey' | 'journeyId'>;

interface Route {
  key: string;
  name: string;
  params?: any;
}

const begun = new WeakSet<Journey>();

/** Whether a screen of a journey has made these parameters. Nothing that came as text can pass for that. */
export const isOwnScreen = (params?: BaseParams) => params !== undefined && begun.has(params.journey);

let lastTime = 0;

/** Two screens of one millisecond still get two keys. */
function baseKey(): string {
  lastTime = Math.max(lastTime + 1, Date.now());
  return `Base${lastTime}`;
}

/** What a screen can do to the stack on which its journey lies. Once the screen has gone, nothing. */
export function journeyStack(navigation: Navigation, key: string, { journey, journeyId }: BaseParams, acts: { inARow: number }) {
  begun.add(journey);
  const base = (params: NextScreen): Route => ({
    name: 'Base',
    key: baseKey(),
    params: { ...params, journey, journeyId, actsInARow: acts.inARow },
  });

  function change(rearrange: (routes: Route[], places: { own: number; first: number }) => Route[]) {
    const state = navigation.getState() as { index: number; key?: string; routes: Route[] };
    const own = state.routes.findIndex((route) => route.key === key);
    if (own < 0) return;
    const first = state.routes.findIndex((route) => route.key === journeyId || route.params?.journeyId === journeyId);
    const routes = rearrange(state.routes, { own, first });
    // A stack can't be empty: going back from its only screen closes what holds it.
    const kept = routes.length > 0 ? routes : [state.routes[own]];
    navigation.dispatch({ ...CommonActions.reset({ ...state, index: kept.length - 1, routes: kept }), target: state.key });
    if (routes.length === 0) navigation.goBack();
  }

  /** The screen takes the place of all of the journey's. */
  const startOver = (params: NextScreen) => change((routes, { first }) => [...routes.slice(0, first), base(params)]);
  const closeNavigationStack = () => change((routes, { first }) => routes.slice(0, first));

  return {
    startOver,
    isThere: () => (navigation.getState().routes as Route[]).some((route) => route.key === key),
    navigateTo: (params: NextScreen) => change((routes, { own }) => [...routes.slice(0, own + 1), base(params)]),
    replacePrevious: (params: NextScreen) =>
      change((routes, { own, first }) => (own > first ? [...routes.slice(0, own - 1), base(params)] : routes)),
    /** Takes this screen away, also from under others. */
    leave: () => change((routes, { own }) => routes.filter((_, at) => at !== own)),
    resetTo({ goToFirstScreen }: { goToFirstScreen?: unknown } = {}) {
      if (goToFirstScreen === true) startOver({ ...firstAddress(journey), firstScreen: true, animated: false });
      else closeNavigationStack();
    },
  };
}

export const firstAddress = ({ entryPoint, versionFlow, requestParams }: Journey): ScreenAddress => ({
  entryPoint,
  versionFlow,
  requestParams,
});
