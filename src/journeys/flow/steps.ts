import { KovError } from '@/core/errors';

/** `Draft` is what the customer puts together over the steps. */
export interface Step<Draft> {
  /** The route of its screen. */
  name: string;
  /** An older route that shows the same screen. */
  alias?: string;
  /** Names the step where its screen serves several. */
  id?: string;
  /** The server's number of the task that is done there. */
  code?: number;
  /** Tells a screen that serves several steps what to show. */
  property?: object;
  /** What its route, and so its screen's event, says of the journey so far. */
  tracking?(draft: Draft): object;
  /** What the draft has no need of is passed over. */
  applies?(draft: Draft): boolean;
  /** Gives what the customer must mend before going on. */
  validate?(draft: Draft): string | undefined;
}

/** A step's id, its code, or the route of its screen. */
export type StepName = string | number;

/** A screen on the stack. `flow` is its journey, and `step` the place in the table by which steps are told apart. */
export interface FlowRoute {
  key?: string;
  name: string;
  params?: { flow?: string; step?: number };
}

export function placeOf<Draft>(steps: Step<Draft>[], wanted: StepName): number {
  const named = steps.findIndex(({ id, code }) => id === wanted || code === wanted);
  const place = named >= 0 ? named : steps.findIndex(({ name }) => name === wanted);
  if (place < 0) throw new KovError('Esta etapa só existe na versão mais nova do aplicativo.');
  return place;
}

/** The step that a screen shows. One outside the table shows none, even if it was handed a step's parameters. */
export function placeOfRoute<Draft>(steps: Step<Draft>[], { name, params }: FlowRoute): number | undefined {
  if (params?.step !== undefined && steps[params.step]?.name === name) return params.step;
  const place = steps.findIndex((step) => step.name === name || step.alias === name);
  return place < 0 ? undefined : place;
}

/** The first step after the given one that the draft needs. */
export function placeAfter<Draft>(steps: Step<Draft>[], current: number, draft: Draft): number {
  const place = steps.findIndex(({ applies }, index) => index > current && applies?.(draft) !== false);
  if (place < 0) throw new TypeError('The flow has no further step: its last one calls finish()');
  return place;
}
