import type { Questionnaire, WizardComponent, WizardRoute, WizardScreen, WizardUpdate } from './description';

/** A screen that the customer has visited, with their answers. The last one is visible. */
export interface StackEntry {
  screenId: string;
  navigate: Pick<WizardRoute, 'goBackTypes'>;
  screen: WizardScreen;
}

/**
 * If the customer reaches a 'basedRoute' screen again, removes everything visited since the first time. This doesn't apply to the
 * very first screen.
 */
export function trimStackToBasedRoute(stack: StackEntry[], { screenId }: Pick<StackEntry, 'screenId'>): StackEntry[] {
  const place = stack.findIndex((each) => each.navigate.goBackTypes === 'basedRoute' && each.screenId === screenId);
  return place > 0 ? [...stack.slice(0, place), ...stack.slice(-1)] : [...stack];
}

export const findScreen = (questionnaires: Questionnaire[] = [], screenId?: string) =>
  questionnaires.flatMap(({ screens }) => screens).find(({ id }) => id === screenId);

/** Opens a screen on top of the current one. */
export function withScreen(stack: StackEntry[], screen: WizardScreen, { goBackTypes }: WizardRoute): StackEntry[] {
  const entry = { screenId: screen.id, navigate: { goBackTypes }, screen };
  return trimStackToBasedRoute([...stack, entry], entry);
}

/** Stores an answer on the current screen. */
export const withValue = (stack: StackEntry[], id: string, value: WizardComponent['value']): StackEntry[] =>
  stack.map((entry, place) => {
    if (place < stack.length - 1) return entry;
    const components = entry.screen.components.map((each) => (each.id === id ? { ...each, value } : each));
    return { ...entry, screen: { ...entry.screen, components } };
  });

/** All answers, by the component's id. */
export const valuesOf = (stack: StackEntry[]): Record<string, WizardComponent['value']> =>
  Object.fromEntries(
    stack.flatMap(({ screen }) =>
      screen.components.filter(({ value }) => value !== undefined && value !== '').map(({ id, value }) => [id, value]),
    ),
  );

/**
 * The screens with the insurer's current descriptions. The customer's answers stay, unless the insurer's update contains another
 * value, for example the street for a new postcode.
 */
export const refreshed = (stack: StackEntry[], questionnaires: Questionnaire[], update: WizardUpdate): StackEntry[] =>
  stack.map((entry) => {
    const screen = findScreen(questionnaires, entry.screenId) ?? entry.screen;
    const sent = screen.confirmMergeComponents && !update.path ? findScreen(update.questionnaires, entry.screenId) : undefined;
    const isSent = (id: string) => sent?.components.some((each) => each.id === id && each.value !== undefined);
    const entered = valuesOf([entry]);
    const components = screen.components.map(({ value, ...each }) => ({
      ...each,
      value: isSent(each.id) ? value : (entered[each.id] ?? value),
    }));
    return { ...entry, screen: { ...screen, components } };
  });
