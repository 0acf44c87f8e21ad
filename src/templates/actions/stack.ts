import { CommonActions } from '@react-navigation/native';
import type { Navigation, TemplateJourney } from '@/core/records';
import type { Configuration } from '../description/configuration';
import type { ScreenAddress } from '../description/operations';

export interface BaseParams extends ScreenAddress {
  /** The parameters with which the journey was opened. */
  journey: TemplateJourney;
  /** Identical on all screens of a journey. The stack may contain other journeys too. */
  journeyId: string;
  /** A description that is already known, so that no request is needed. */
  configuration?: Configuration;
  error?: { message?: string };
  firstScreen?: boolean;
  /** The description is the bank's answer to a successful order, or that answer led to it. */
  isResult?: boolean;
  /** What to show while the description is loading. */
  nextTemplate?: { title?: string };
  callbackActionsPerformer?(): void;
  /** How many descriptions without a screen came directly before this one. */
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

type Acts = { inARow: number; areResult?: boolean };

const begun = new WeakSet<TemplateJourney>();

/** Whether these parameters were created by a journey's screen. Parameters from links or messages can't imitate that. */
export const isOwnScreen = (params?: BaseParams) => params !== undefined && begun.has(params.journey);

/** Survives the logout, because it's only the time. */
let lastTime = 0;

/** Makes sure that two screens opened in the same millisecond have different keys. */
function baseKey(): string {
  lastTime = Math.max(lastTime + 1, Date.now());
  return `Base${lastTime}`;
}

/** What a screen can do to its journey's stack. Does nothing if the screen has been closed. */
export function journeyStack(navigation: Navigation, key: string, { journey, journeyId }: BaseParams, acts: Acts) {
  begun.add(journey);
  const base = (params: NextScreen): Route => ({
    name: 'Base',
    key: baseKey(),
    params: { isResult: acts.areResult, ...params, journey, journeyId, actsInARow: acts.inARow },
  });

  function change(rearrange: (routes: Route[], places: { own: number; first: number }) => Route[]) {
    const state = navigation.getState() as { index: number; key?: string; routes: Route[] };
    const own = state.routes.findIndex((route) => route.key === key);
    if (own < 0) return;
    const first = state.routes.findIndex((route) => route.key === journeyId || route.params?.journeyId === journeyId);
    const routes = rearrange(state.routes, { own, first });
    // A stack can't be empty. Going back from its only screen closes whatever contains it.
    const kept = routes.length > 0 ? routes : [state.routes[own]];
    navigation.dispatch({ ...CommonActions.reset({ ...state, index: kept.length - 1, routes: kept }), target: state.key });
    if (routes.length === 0) navigation.goBack();
  }

  /** Replaces all screens of the journey. */
  const startOver = (params: NextScreen) => change((routes, { first }) => [...routes.slice(0, first), base(params)]);
  const closeNavigationStack = () => change((routes, { first }) => routes.slice(0, first));

  /** The journey's screen to which customers can go back. */
  function findBelow(): Route | undefined {
    const { routes } = navigation.getState() as { routes: Route[] };
    const below = routes[routes.findIndex((route) => route.key === key) - 1];
    return below?.key === journeyId || below?.params?.journeyId === journeyId ? below : undefined;
  }

  return {
    startOver,
    isFirst: () => findBelow() === undefined,
    /** Stays the same if customers go back one screen and return, but not once the journey has started over. */
    getPlace: () => findBelow()?.key ?? key,
    isThere: () => (navigation.getState().routes as Route[]).some((route) => route.key === key),
    navigateTo: (params: NextScreen) => change((routes, { own }) => [...routes.slice(0, own + 1), base(params)]),
    replacePrevious: (params: NextScreen) =>
      change((routes, { own, first }) => (own > first ? [...routes.slice(0, own - 1), base(params)] : routes)),
    /** Removes this screen, even if others are above it. */
    leave: () => change((routes, { own }) => routes.filter((_, at) => at !== own)),
    resetTo({ goToFirstScreen }: { goToFirstScreen?: unknown } = {}) {
      if (goToFirstScreen === true) startOver({ ...firstAddress(journey), firstScreen: true, animated: false });
      else closeNavigationStack();
    },
  };
}

export const firstAddress = ({ entryPoint, versionFlow, requestParams }: TemplateJourney): ScreenAddress => ({
  entryPoint,
  versionFlow,
  requestParams,
});
