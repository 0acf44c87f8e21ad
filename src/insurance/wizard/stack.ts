import { stillOffered } from '@/journeys/asking/stillOffered';
import type { Questionnaire, WizardComponent, WizardRoute, WizardScreen, WizardUpdate } from './description';
import { idOfItem } from './values';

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

function withoutGoneChoice(component: WizardComponent): WizardComponent {
  const { items, value } = component;
  if (!items || value === undefined) return component;
  const options = items.map((item) => ({ id: idOfItem(item) }));
  return { ...component, value: Array.isArray(value) ? stillOffered(value, options) : stillOffered([value], options)[0] };
}

/** Opens a screen on top of the current one. */
export function withScreen(stack: StackEntry[], screen: WizardScreen, { goBackTypes }: WizardRoute): StackEntry[] {
  const components = screen.components.map(withoutGoneChoice);
  const entry = { screenId: screen.id, navigate: { goBackTypes }, screen: { ...screen, components } };
  return trimStackToBasedRoute([...stack, entry], entry);
}

/** Returns to the previous screen. The description keeps the answers of this one, in case the customer opens it again. */
export function withoutLast({ questionnaires, stack }: { questionnaires: Questionnaire[]; stack: StackEntry[] }) {
  const { screenId, screen } = stack[stack.length - 1];
  const described = findScreen(questionnaires, screenId);
  return {
    questionnaires: questionnaires.map((questionnaire) => ({
      ...questionnaire,
      screens: questionnaire.screens.map((each) => (each === described ? screen : each)),
    })),
    stack: stack.slice(0, -1),
  };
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
    const components = screen.components.map(({ value, ...each }) =>
      withoutGoneChoice({ ...each, value: isSent(each.id) ? value : (entered[each.id] ?? value) }),
    );
    return { ...entry, screen: { ...screen, components } };
  });
