import { useLayoutEffect, useMemo, useRef } from 'react';
import { AnalyticsCentral } from '@/core/analytics';
import { KovError } from '@/core/errors';
import { KovNavigation, type Navigation } from '@/core/navigation';
import { scopedStore } from '@/core/state';
import { alertError, run } from '../task/run';
import { type FlowRoute, placeAfter, placeOf, placeOfRoute, type Step, type StepName } from './steps';

interface Plan<Draft> {
  /** In their order. */
  steps: Step<Draft>[];
  /** The step below every other one: who goes back from a resumed step comes there. By default the first. */
  initialRoute?: string;
  /** Whoever else decides what comes next, such as the server. It is asked under the loader. */
  findNextScreen?(draft: Draft): Promise<StepName>;
  /** `finish` and `resume` also take away the screens that led to the flow. Never in a stack that holds the home. */
  ownsStack?: boolean;
}

export interface FlowProps {
  navigation: Navigation;
  route: FlowRoute;
}

let begun = 0;

/** Counted over all flows, so that none takes the journey of another for its own. */
function newId(): string {
  begun += 1;
  return String(begun);
}

/**
 * The journeys that a screen began by itself, by the key of its route. To write them into the route, where all others are, would
 * draw the whole stack a second time while it opens.
 */
const begunBy = scopedStore<Record<string, { id: string; params?: object } | undefined>>('session', () => ({}));

/** The id of the journey that a screen belongs to. */
export const journeyOf = ({ key = '', params }: FlowRoute): string | undefined => params?.flow ?? begunBy.getState()[key]?.id;

/**
 * A journey over several screens of one stack. The draft stays here until the customer leaves the bank; the screens'
 * routes carry only its id.
 */
export function defineFlow<Draft extends object>({
  steps,
  initialRoute = steps[0].name,
  findNextScreen,
  ownsStack,
}: Plan<Draft>) {
  const drafts = scopedStore<Record<string, Draft | undefined>>('session', () => ({}));

  function keep(draft: Draft, id = newId()): string {
    drafts.setState({ [id]: draft });
    return id;
  }

  function routeTo(step: number, flow: string) {
    const { name, property, tracking } = steps[step];
    const draft = drafts.getState()[flow];
    return { name, params: { flow, step, property, ...(draft && tracking?.(draft)) } };
  }

  function open(place: number, id: string, navigation: Navigation) {
    const { routes } = navigation.getState();
    const route = routeTo(place, id);
    const index = routes.findLastIndex((each) => journeyOf(each) === id && placeOfRoute(steps, each) === place);
    if (index >= 0) {
      if (index < routes.length - 1) navigation.pop(routes.length - 1 - index);
    } else if (routes.some(({ name }) => name === route.name)) {
      // To navigate would go back to the other step that this screen shows.
      navigation.push(route);
    } else navigation.navigate(route);
  }

  /** Puts these routes in the place of the first screen that `belongs` to the flow, and of all above it. */
  function replaceBy(next: FlowRoute[], belongs: (id?: string) => boolean, navigation: Navigation) {
    const stack = ownsStack ? [] : navigation.getState().routes;
    const first = stack.findIndex((route) => belongs(journeyOf(route)));
    const routes = [...(first < 0 ? stack : stack.slice(0, first)), ...next];
    KovNavigation.reset(routes.length - 1, routes, navigation);
  }

  /** What a screen of the flow can do with it. Once the draft has gone with its customer, none of it does anything. */
  function controls(id: string, { navigation, route }: FlowProps) {
    function change(changes: Partial<Draft> = {}): Draft | undefined {
      const draft = drafts.getState()[id];
      if (draft) drafts.setState({ [id]: { ...draft, ...changes } });
      return drafts.getState()[id];
    }

    /** A screen outside the table, such as a list to choose from, acts for the step that it was opened from. */
    function ownPlace(): number {
      const journey = navigation.getState().routes.filter((each) => journeyOf(each) === id);
      const places = [...journey, route].map((each) => placeOfRoute(steps, each));
      const place = places.findLast((each) => each !== undefined) ?? route.params?.step;
      if (place === undefined) throw new TypeError(`${route.name} is no step of its flow, and lies above none`);
      return place;
    }

    return {
      change: (changes: Partial<Draft>) => void change(changes),
      /** Goes on to the next step, with what this one has brought. What the step finds wrong is told, and stays in the draft. */
      async next(changes?: Partial<Draft>): Promise<void> {
        const draft = change(changes);
        if (!draft) return;
        const current = ownPlace();
        const problem = steps[current].validate?.(draft);
        if (problem) return alertError(new KovError(problem));
        const place = findNextScreen
          ? await run(async () => placeOf(steps, await findNextScreen(draft)))
          : placeAfter(steps, current, draft);
        if (place !== undefined && drafts.getState()[id]) open(place, id, navigation);
      },
      /** Goes to the named step. One that lies below on the stack is gone back to. */
      goTo(step: StepName, changes?: Partial<Draft>) {
        if (change(changes)) open(placeOf(steps, step), id, navigation);
      },
      /** Ends the flow on this screen: going back from there leads to where the flow was begun, never into its steps. */
      finish(name: string, changes?: Partial<Draft>, params?: object) {
        if (change(changes)) replaceBy([{ name, params: { ...params, flow: id } }], (other) => other === id, navigation);
      },
    };
  }

  const flow = {
    initialRoute,
    drafts,
    keep,
    controls,

    /** Opens the first step that the draft needs. */
    begin(draft: Draft, navigation: Navigation) {
      open(placeAfter(steps, -1, draft), keep(draft), navigation);
    },

    /** Takes the journey up again on a later step, in place of the flow's screens that are open. */
    resume(wanted: StepName, draft: Draft, navigation: Navigation) {
      const place = placeOf(steps, wanted);
      const id = keep(draft);
      const routes = [...new Set([placeOf(steps, flow.initialRoute), place])].map((each) => routeTo(each, id));
      replaceBy(routes, (other = '') => other in drafts.getState(), navigation);
      AnalyticsCentral.getInstance().sendFirebaseEvent(steps[place].name);
    },
  };
  return flow;
}

type Flow<Draft extends object> = ReturnType<typeof defineFlow<Draft>>;

/**
 * For the flow's screens. One that others open with parameters of their own makes a draft of them. Without a draft the screen
 * fails as a whole, and the customer is offered the way back.
 */
export function useFlow<Draft extends object>(flow: Flow<Draft>, props: FlowProps, draftOf?: (params: any) => NoInfer<Draft>) {
  const { drafts, keep, controls } = flow;
  const { key = '', name, params } = props.route;
  // React may throw a drawing away: what the screen begins is kept only once the screen is there.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only other parameters begin another journey
  const { id, first } = useMemo((): { id: string; first?: Draft } => {
    const given = params?.flow ?? '';
    const begun = begunBy.getState()[key];
    if (drafts.getState()[given]) return { id: given };
    // Whoever is sent to the open screen with other parameters begins anew.
    if (!draftOf || (begun?.params === params && drafts.getState()[begun?.id ?? ''])) return { id: begun?.id ?? given };
    return { id: newId(), first: draftOf(params ?? {}) };
  }, [params, key]);
  // Before any effect of the screen's own, which may already change the draft.
  useLayoutEffect(() => {
    if (!first || id in drafts.getState()) return;
    keep(first, id);
    begunBy.setState({ [key]: { id, params } });
  }, [drafts, keep, first, id, key, params]);

  // Drafts go at logout, a moment before the screens do.
  const last = useRef<{ id: string; draft: Draft }>(undefined);
  const draft = drafts((all) => all[id] ?? (last.current?.id === id ? last.current.draft : first));
  if (!draft) throw new Error(`${name} was opened without its flow`);
  useLayoutEffect(() => {
    last.current = { id, draft };
  }, [id, draft]);
  return { id, draft, ...controls(id, props) };
}
