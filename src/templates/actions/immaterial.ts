import type { Action, Configuration, Parameters } from '../description/configuration';
import { entryOf } from '../description/reading';

type Execute = (action?: Action) => Promise<void>;

/** Templates that act in place of showing something. */
const immaterialTemplates: Record<string, (parameters: Parameters, execute: Execute) => Promise<void>> = {
  PerformAction: ({ performAction }, execute) => execute(performAction?.action),
};

/** What such a description does; nothing for one that is drawn. */
export function immaterialOf(configuration?: Configuration) {
  const parameters = configuration?.parameters;
  const resolve = entryOf(immaterialTemplates, parameters?.name);
  return parameters && resolve && ((execute: Execute) => resolve(parameters, execute));
}
