import type { Questionnaire, WizardComponent, WizardRoute, WizardScreen } from './description';

/** A screen that was reached, with what the customer has entered there. The last one is on display. */
export interface StackEntry {
  screenId: string;
  navigate: Pick<WizardRoute, 'goBackTypes'>;
  screen: WizardScreen;
}

/** Who comes to a base again leaves out what was shown since the first time. The first screen of all is no such base. */
export function trimStackToBasedRoute(stack: StackEntry[], { screenId }: Pick<StackEntry, 'screenId'>): StackEntry[] {
  const place = stack.findIndex((each) => each.navigate.goBackTypes === 'basedRoute' && each.screenId === screenId);
  return place > 0 ? [...stack.slice(0, place), ...stack.slice(-1)] : [...stack];
}

export const findScreen = (questionnaires: Questionnaire[], screenId?: string) =>
  questionnaires.flatMap(({ screens }) => screens).find(({ id }) => id === screenId);

/** Opens a screen above the one on display. */
export function withScreen(stack: StackEntry[], screen: WizardScreen, { goBackTypes }: WizardRoute): StackEntry[] {
  const entry = { screenId: screen.id, navigate: { goBackTypes }, screen };
  return trimStackToBasedRoute([...stack, entry], entry);
}

/** Keeps what the customer has entered on the screen on display. */
export const withValue = (stack: StackEntry[], id: string, value: WizardComponent['value']): StackEntry[] =>
  stack.map((entry, place) => {
    if (place < stack.length - 1) return entry;
    const components = entry.screen.components.map((each) => (each.id === id ? { ...each, value } : each));
    return { ...entry, screen: { ...entry.screen, components } };
  });

/** All that was entered, by the ids of its components. */
export const valuesOf = (stack: StackEntry[]): Record<string, WizardComponent['value']> =>
  Object.fromEntries(
    stack.flatMap(({ screen }) =>
      screen.components.filter(({ value }) => value !== undefined && value !== '').map(({ id, value }) => [id, value]),
    ),
  );

/** The screens as the insurer describes them now, with what the customer has entered. */
export const refreshed = (stack: StackEntry[], questionnaires: Questionnaire[]): StackEntry[] =>
  stack.map((entry) => {
    const screen = findScreen(questionnaires, entry.screenId) ?? entry.screen;
    const entered = valuesOf([entry]);
    const components = screen.components.map((each) => ({ ...each, value: entered[each.id] ?? each.value }));
    return { ...entry, screen: { ...screen, components } };
  });
