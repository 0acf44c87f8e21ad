import { useCallback, useLayoutEffect, useMemo, useRef, useSyncExternalStore } from 'react';
import { AnalyticsCentral } from '@/core/analytics';
import { runningBundles } from '@/core/bundles';
import {
  type Given,
  KovNavigation,
  type Navigation,
  type OpenedWith,
  type Route,
  type ScreenName,
  type ScreenProps,
  unchecked,
} from '@/core/navigation';
import { scopedStore } from '@/core/state';
import { alertError } from '../task/run';
import { withChoices } from './choices';
import { type FlowParams, type FlowRoute, placeAfter, placeOf, placeOfRoute, type Step, type StepScreen } from './steps';

interface Plan<Draft> {
  steps: Step<Draft>[];
  /** For the result and all steps without a `tracking` of their own. */
  tracking?(draft: Draft): object;
  /** Objects that several steps fill in, each with its own members. */
  shared?: (keyof Draft)[];
}

/**
 * The properties of a step's screen. `Params` are the parameters with which others can open the screen to start the journey
 * there. If the flow itself opens the screen, they are missing, so only `draftOf` should read them.
 */
export type FlowProps<Params = unknown> = ScreenProps<Partial<Params> & FlowParams & OpenedWith<Params>>;

let begun = 0;

/** Unique across all flows, so that one never finds the journey of another. */
function newId(): string {
  begun += 1;
  return String(begun);
}

/**
 * Journeys that a screen has started itself, by the key of its route. The id isn't written into the route, because that would
 * draw the whole stack a second time while it opens.
 */
const begunBy = scopedStore<Record<string, { id: string; params?: object } | undefined>>('session', () => ({}));

/** The id of the journey to which a screen belongs. */
export const journeyOf = ({ key = '', params }: FlowRoute): string | undefined => params?.flow ?? begunBy.getState()[key]?.id;

/** True while the customer can go back to a screen of the journey, even if another bundle covers it. */
const isOpen = (id: string) =>
  runningBundles().some(({ modules }) =>
    modules.some(({ navigation }) => navigation.getState().routes.some((route) => journeyOf(route) === id)),
  );

/**
 * A journey over several screens of one stack. The draft is kept here until the customer logs out. Routes only contain its id.
 */
export function defineFlow<Draft extends object>({ steps, tracking: usualTracking, shared }: Plan<Draft>) {
  const drafts = scopedStore<Record<string, Draft | undefined>>('session', () => ({}));

  function keep(draft: Draft, id = newId()): string {
    drafts.setState({ [id]: draft });
    return id;
  }

  function routeTo(step: number, flow: string) {
    const { name, property, tracking = usualTracking } = steps[step];
    const draft = drafts.getState()[flow];
    return { name, params: { flow, step, property, ...(draft && tracking?.(draft)) } } as Route;
  }

  function open(place: number, id: string, navigation: Navigation) {
    const { routes } = navigation.getState();
    const route = routeTo(place, id);
    const index = routes.findLastIndex((each) => journeyOf(each) === id && placeOfRoute(steps, each) === place);
    if (index >= 0) {
      if (index < routes.length - 1) navigation.pop(routes.length - 1 - index);
    } else openNew(route, navigation);
  }

  /** `navigate` would return to an earlier screen of that name, for example to the form with another person's data. */
  function openNew(route: Route, navigation: Navigation, open = navigation.getState().routes) {
    const isOpen = open.some(({ name }) => name === route.name);
    unchecked(navigation)[isOpen ? 'push' : 'navigate'](route);
  }

  /** Removes the journey's first screen and everything above it, and puts these routes there. */
  function replaceBy(next: Route[], id: string | undefined, navigation: Navigation) {
    const stack = navigation.getState().routes;
    const first = id ? stack.findIndex((route) => journeyOf(route) === id) : -1;
    const routes = [...(first < 0 ? stack : stack.slice(0, first)), ...next];
    KovNavigation.reset(routes.length - 1, routes, navigation);
  }

  /** The functions that a screen of the flow can use. After a logout the draft is gone, and they do nothing. */
  function controls(id: string, { navigation, route }: FlowProps) {
    /** The index of the current step. Screens that aren't steps, such as a list of options, act for the step that opened them. */
    function ownPlace(): number | undefined {
      const own = placeOfRoute(steps, route);
      if (own !== undefined) return own;
      const journey = navigation.getState().routes.filter((each) => journeyOf(each) === id);
      return journey.map((each) => placeOfRoute(steps, each)).findLast((each) => each !== undefined) ?? route.params?.step;
    }

    function change(changes: Partial<Draft> = {}): Draft | undefined {
      const draft = drafts.getState()[id];
      if (draft) drafts.setState({ [id]: withChoices({ steps, shared }, draft, changes, ownPlace()) });
      return drafts.getState()[id];
    }

    /** The route of a screen that is no step, but belongs to the journey. */
    const routeBeside = (name: ScreenName, draft: Draft, params?: object) =>
      ({ name, params: { ...usualTracking?.(draft), ...params, flow: id } }) as Route;

    return {
      change: (changes: Partial<Draft>) => void change(changes),
      /** Saves the changes and goes to the next step. If the current step isn't valid, the customer is told why and stays. */
      async next(changes?: Partial<Draft>): Promise<void> {
        const draft = change(changes);
        if (!draft) return;
        const current = ownPlace();
        if (current === undefined) throw new TypeError(`${route.name} is no step of its flow, and lies above none`);
        const problem = steps[current].validate?.(draft);
        if (problem) return alertError(problem);
        open(placeAfter(steps, current, draft), id, navigation);
      },
      /** Goes to the given step. If it is already on the stack, the customer returns to it. */
      goTo(step: StepScreen, changes?: Partial<Draft>) {
        if (change(changes)) open(placeOf(steps, step), id, navigation);
      },
      /** Opens a screen outside the usual order, for example a list to choose from. */
      show<Name extends ScreenName>(name: Name, ...[params]: Given<Name, 'flow'>) {
        const draft = drafts.getState()[id];
        if (!draft) return;
        // Without the top screen, so that pressing two rows quickly doesn't open it twice.
        openNew(routeBeside(name, draft, params), navigation, navigation.getState().routes.slice(0, -1));
      },
      /** Ends the flow with this screen. Going back from it leads to where the flow was started, not into its steps. */
      finish<Name extends ScreenName>(name: Name, changes?: Partial<Draft>, ...[params]: Given<Name>) {
        const draft = change(changes);
        if (!draft) return;
        replaceBy([routeBeside(name, draft, params)], id, navigation);
      },
    };
  }

  return {
    drafts,
    keep,
    controls,

    /** Starts the flow with the first step that the draft needs. */
    begin(draft: Draft, navigation: Navigation) {
      open(placeAfter(steps, -1, draft), keep(draft), navigation);
    },

    /**
     * Starts with what the customer has entered earlier in this login, and writes the changes into it. Returns false if there is
     * no such draft. A message or a menu can lead here while an earlier journey `isOpen` below. Its draft is only wanted if both are
     * about the very same thing, because they then share it.
     */
    continue(isWanted: (draft: Draft, isOpen: boolean) => boolean, changes: Partial<Draft>, navigation: Navigation): boolean {
      const [id, left] =
        Object.entries(drafts.getState()).findLast(([each, draft]) => draft && isWanted(draft, isOpen(each))) ?? [];
      if (!id || !left) return false;
      const draft = withChoices({ steps, shared }, left, changes);
      keep(draft, id);
      open(placeAfter(steps, -1, draft), id, navigation);
      return true;
    },

    /** Continues a journey at a later step. It replaces the one from which it was opened, but none that is open below that. */
    resume(wanted: StepScreen, draft: Draft, navigation: Navigation) {
      const place = placeOf(steps, wanted);
      const id = keep(draft);
      const routes = [...new Set([0, place])].map((each) => routeTo(each, id));
      const open = navigation.getState().routes.map(journeyOf);
      replaceBy(
        routes,
        open.findLast((other = '') => other in drafts.getState()),
        navigation,
      );
      AnalyticsCentral.getInstance().sendFirebaseEvent(steps[place].name);
    },
  };
}

type Flow<Draft extends object> = ReturnType<typeof defineFlow<Draft>>;

/**
 * For the flow's screens. A screen that others open with parameters can create its draft with `draftOf`. If there is no draft,
 * the screen throws, and the customer is offered a way back.
 */
export function useFlow<Draft extends object, Params>(
  flow: Flow<Draft>,
  props: FlowProps<Params>,
  draftOf?: (params: NoInfer<Params>) => NoInfer<Draft>,
) {
  const { drafts, keep, controls } = flow;
  const navigation: Navigation & { isFocused?(): boolean } = props.navigation;
  const { key = '', name, params } = props.route;
  // React may discard a render. So the new draft is only stored in the effect below, once the screen is really there.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only other parameters begin another journey
  const { id, first } = useMemo((): { id: string; first?: Draft } => {
    const given = params?.flow ?? '';
    const begun = begunBy.getState()[key];
    if (drafts.getState()[given]) return { id: given };
    // If the open screen receives different parameters, a new journey begins.
    if (!draftOf || (begun?.params === params && drafts.getState()[begun?.id ?? ''])) return { id: begun?.id ?? given };
    return { id: newId(), first: draftOf((params ?? {}) as Params) };
  }, [params, key]);
  // A layout effect, because the screen's own effects may already change the draft.
  useLayoutEffect(() => {
    if (!first || id in drafts.getState()) return;
    keep(first, id);
    begunBy.setState({ [key]: { id, params } });
  }, [drafts, keep, first, id, key, params]);

  const last = useRef<{ id: string; draft: Draft }>(undefined);
  const subscribe = useCallback(
    (look: () => void) => {
      const stopDrafts = drafts.subscribe(look);
      const stopFocus = navigation.addListener?.('focus', look);
      return () => {
        stopDrafts();
        stopFocus?.();
      };
    },
    [drafts, navigation],
  );
  const draft = useSyncExternalStore(subscribe, () => {
    const shown = last.current?.id === id ? last.current.draft : first;
    // While other screens cover this one, it keeps its draft. Otherwise it would ask the bank again about each of their changes.
    if (shown && navigation.isFocused?.() === false) return shown;
    // At a logout the draft disappears slightly earlier than the screen, which still needs it for its last renders.
    return drafts.getState()[id] ?? shown;
  });
  if (!draft) throw new Error(`${name} was opened without its flow`);
  useLayoutEffect(() => {
    last.current = { id, draft };
  }, [id, draft]);
  return { id, draft: draft as Readonly<Draft>, ...controls(id, props) };
}

/** What `useFlow` returns. */
export type Journey<Draft extends object> = ReturnType<typeof useFlow<Draft, unknown>>;
