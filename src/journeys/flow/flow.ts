import { useState } from 'react';
import { AnalyticsCentral } from '@/core/analytics';
import { KovError } from '@/core/errors';
import { KovNavigation, type Navigation } from '@/core/navigation';
import { scopedStore } from '@/core/state';

/** `Draft` is what the customer puts together over the steps. */
export interface Step<Draft> {
  /** The route of its screen. */
  name: string;
  /** The server's number of the task that is done there. */
  code?: number;
  /** Tells a screen that serves several steps which one it is. */
  property?: object;
  /** What the draft has no need of is passed over. */
  applies?(draft: Draft): boolean;
}

interface Plan<Draft> {
  /** In their order. */
  steps: Step<Draft>[];
  /** The step below every other one: who goes back from a resumed step comes there. By default the first. */
  initialRoute?: string;
  /** Whoever else decides what comes next, such as the server: gives the step's name or number. */
  findNextScreen?(draft: Draft): Promise<string | number>;
}

interface Props {
  navigation: Navigation;
  route: { name: string; params?: { flow?: string } };
}

/**
 * A journey over several screens of one stack. The draft stays here until the customer leaves the bank; the screens'
 * routes carry only its id.
 */
export function defineFlow<Draft extends object>({ steps, initialRoute = steps[0].name, findNextScreen }: Plan<Draft>) {
  const drafts = scopedStore<Record<string, Draft>>('session', () => ({}));
  let begun = 0;

  function keep(draft: Draft): string {
    begun += 1;
    drafts.setState({ [begun]: draft });
    return String(begun);
  }

  function find(wanted: string | number): Step<Draft> {
    const step = steps.find(({ name, code }) => name === wanted || code === wanted);
    if (!step) throw new KovError('Esta etapa só existe na versão mais nova do aplicativo.');
    return step;
  }

  function after(current: string, draft: Draft): string {
    const rest = steps.slice(steps.findIndex(({ name }) => name === current) + 1);
    return rest.find(({ applies }) => applies?.(draft) !== false)?.name ?? current;
  }

  const routeTo = ({ name, property }: Step<Draft>, flow: string) => ({ name, params: { flow, property } });

  /** What a screen of the flow can do with it. */
  function controls(id: string, { navigation, route }: Props) {
    const change = (changes: Partial<Draft>) => drafts.setState({ [id]: { ...drafts.getState()[id], ...changes } });
    return {
      change,
      /** Goes on to the next step, with what this one has brought. */
      async next(changes: Partial<Draft> = {}) {
        change(changes);
        const draft = drafts.getState()[id];
        const wanted = findNextScreen ? await findNextScreen(draft) : after(route.name, draft);
        navigation.navigate(routeTo(find(wanted), id));
      },
      /** Goes to the named step. One that lies below on the stack is gone back to. */
      goTo(name: string, changes: Partial<Draft> = {}) {
        change(changes);
        const { routes } = navigation.getState();
        const above = routes.length - 1 - routes.findLastIndex((each) => each.name === name);
        if (above < routes.length) navigation.pop(above);
        else navigation.navigate(routeTo(find(name), id));
      },
      /** Ends the flow on this screen: nobody goes back from there into the steps. */
      finish(name: string, changes: Partial<Draft> = {}) {
        change(changes);
        KovNavigation.reset(0, [{ name, params: { flow: id } }], navigation);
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
      const first = steps.find(({ applies }) => applies?.(draft) !== false) ?? steps[0];
      navigation.navigate(routeTo(first, keep(draft)));
    },

    /** Takes the journey up again on a later step: nothing of the former stack is left. */
    resume(wanted: string | number, draft: Draft, navigation: Navigation) {
      const step = find(wanted);
      const id = keep(draft);
      const below = step.name === flow.initialRoute ? [] : [find(flow.initialRoute)];
      const routes = [...below, step].map((each) => routeTo(each, id));
      KovNavigation.reset(routes.length - 1, routes, navigation);
      AnalyticsCentral.getInstance().sendFirebaseEvent(step.name);
    },
  };
  return flow;
}

type Flow<Draft extends object> = ReturnType<typeof defineFlow<Draft>>;

/** For the flow's screens. One that others open with parameters of their own makes a draft of them. */
export function useFlow<Draft extends object>(flow: Flow<Draft>, props: Props, draftOf?: (params: any) => NoInfer<Draft>) {
  const { drafts, keep, controls } = flow;
  const { params = {} } = props.route;
  const [id] = useState(() => {
    const known = params.flow && drafts.getState()[params.flow];
    return known || !draftOf ? (params.flow ?? '') : keep(draftOf(params));
  });
  // Drafts go at logout, a moment before the screens do.
  const [atFirst] = useState(() => drafts.getState()[id]);
  const draft = drafts((all) => all[id]) ?? atFirst;
  return { draft, ...controls(id, props) };
}
