import type { OpenedWith, ParamsOf, ScreenName } from '@/core/navigation';

/** The screens that can be a step. Their props are `FlowProps`, and they need no other parameters. */
export type StepScreen = {
  [Name in ScreenName]: 'flow' extends keyof ParamsOf<Name> ? OpensInFlow<Name, ParamsOf<Name>> : never;
}[ScreenName];
type OpensInFlow<Name, Params> = keyof OpenedWith<unknown> extends keyof Params ? Name : object extends Params ? Name : never;

declare const isChecked: unique symbol;
export interface Property {
  [isChecked]: true;
}

/** The name of a step's screen, and what it shows in this step. */
export const showing = <Name extends ScreenName>(name: Name, property: NonNullable<PropertyOf<ParamsOf<Name>>>) =>
  ({ name, property }) as unknown as { name: StepScreen; property: Property };
type PropertyOf<Params> = Params extends { property?: infer Property } ? Property : never;

/** `Draft` is the data that the customer enters during the flow. */
export interface Step<Draft> {
  name: StepScreen;
  /** An older name of the same screen. */
  alias?: string;
  /** Passed to a screen that is used for several steps, so that it knows what to show. Created by `showing`. */
  property?: Property;
  /** Added to the route's parameters, and so to the analytics event of the screen. */
  tracking?(draft: Draft): object;
  /** If it returns false, the step is skipped. */
  applies?(draft: Draft): boolean;
  /** What the answers of this step depend on. If it changes, the answers are removed, and also if the step no longer applies. */
  dependsOn?(draft: Draft): unknown;
  /** Returns an error text if the customer can't go on yet. */
  validate?(draft: Draft): string | undefined;
}

export interface FlowParams {
  /** The journey's id. */
  flow?: string;
  /** The index of the step. */
  step?: number;
}

/** A screen on the stack. */
export interface FlowRoute {
  key?: string;
  name: string;
  params?: FlowParams;
}

export function placeOf(steps: { name: string }[], wanted: string): number {
  const place = steps.findIndex(({ name }) => name === wanted);
  if (place < 0) throw new TypeError(`${wanted} is no step of this flow`);
  return place;
}

/** The step that a screen belongs to. Undefined for screens that aren't steps, even if they have received a step's parameters. */
export function placeOfRoute<Draft>(steps: Step<Draft>[], { name, params }: FlowRoute): number | undefined {
  if (params?.step !== undefined && steps[params.step]?.name === name) return params.step;
  const place = steps.findIndex((step) => step.name === name || step.alias === name);
  return place < 0 ? undefined : place;
}

/** The index of the next step that the draft needs. */
export function placeAfter<Draft>(steps: Step<Draft>[], current: number, draft: Draft): number {
  const place = steps.findIndex(({ applies }, index) => index > current && applies?.(draft) !== false);
  if (place < 0) throw new TypeError('The flow has no further step: its last one calls finish()');
  return place;
}
