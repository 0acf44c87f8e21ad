import type { Configuration, Parameters } from '../description/configuration';
import { entryOf } from '../description/reading';
import type { ActionPerformer } from './screen';

/** Templates that act in place of showing something. */
const immaterialTemplates: Record<string, (parameters: Parameters, performer: ActionPerformer) => Promise<void>> = {
  PerformAction: ({ performAction }, performer) => performer.executeAction(performAction?.action),
};

/** What such a description does; nothing for one that is drawn. */
export function immaterialOf(configuration?: Configuration) {
  const parameters = configuration?.parameters;
  const resolve = entryOf(immaterialTemplates, parameters?.name);
  return parameters && resolve && ((performer: ActionPerformer) => resolve(parameters, performer));
}
