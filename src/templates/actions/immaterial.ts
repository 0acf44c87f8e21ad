import type { Action, Configuration, Parameters } from '../description/configuration';
import { entryOf } from '../description/reading';

type Execute = (action?: Action) => Promise<void>;

/** Templates that run an action instead of showing something. */
const immaterialTemplates: Record<string, (parameters: Parameters, execute: Execute) => Promise<void>> = {
  PerformAction: ({ performAction }, execute) => execute(performAction?.action),
};

/** Runs such a template. Undefined for descriptions that have to be drawn. */
export function immaterialOf(configuration?: Configuration) {
  const parameters = configuration?.parameters;
  const resolve = entryOf(immaterialTemplates, parameters?.name);
  return parameters && resolve && ((execute: Execute) => resolve(parameters, execute));
}
