import { AnalyticsCentral } from '@/core/analytics';
import { KovError } from '@/core/errors';
import { KovNavigation, type Navigation } from '@/core/navigation';

export interface Step {
  /** The route of its screen. */
  name: string;
  /** The server's number of the task that is done there. */
  code?: number;
  /** Tells a screen that serves several steps which one it is. */
  property?: object;
}

interface Flow {
  /** Of all features that take part. */
  steps: Step[];
  /** The step below every other one: who goes back from a resumed step comes there. By default the first. */
  initialRoute?: string;
  /** Whoever decides what comes next, such as the server: gives the step's name or number. */
  findNextScreen(params: object): Promise<string | number>;
}

/** A journey over several screens of one stack. */
export function stepFlow({ steps, initialRoute = steps[0].name, findNextScreen }: Flow) {
  function find(wanted: string | number): Step {
    const step = steps.find(({ name, code }) => name === wanted || code === wanted);
    if (!step) throw new KovError('Esta etapa só existe na versão mais nova do aplicativo.');
    return step;
  }
  const routeOf = ({ name, property }: Step, params?: object) => ({ name, params: { ...params, property } });

  const flow = {
    initialRoute,

    navigate(wanted: string | number, navigation: Navigation, params?: object) {
      navigation.navigate(routeOf(find(wanted), params));
    },

    async navigateToNextScreen(navigation: Navigation, params: object = {}) {
      flow.navigate(await findNextScreen(params), navigation, params);
    },

    /** Takes the journey up again: nothing of the former stack is left. */
    resetStackToScreen(wanted: string | number, navigation: Navigation, params?: object) {
      const step = find(wanted);
      const below = step.name === flow.initialRoute ? [] : [find(flow.initialRoute)];
      const routes = [...below, step].map((each) => routeOf(each, params));
      KovNavigation.reset(routes.length - 1, routes, navigation);
      AnalyticsCentral.getInstance().sendFirebaseEvent(step.name);
    },
  };
  return flow;
}
