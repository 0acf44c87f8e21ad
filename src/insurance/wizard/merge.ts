import type { Questionnaire, WizardUpdate } from './description';

type Identified = { id: string };

const twinOf = <T extends Identified>(one: Identified, others: T[] = []) => others.find(({ id }) => id === one.id);

/** Whole questionnaires take the place of those with their id. The order stays, and none is added. */
export const replaceQuestionnaires = (current: Questionnaire[], incoming: Questionnaire[]) =>
  current.map((each) => twinOf(each, incoming) ?? each);

/** Screens that allow it take over the fields that the insurer has sent of their components. */
export const mergeConfirmedComponents = (current: Questionnaire[], incoming: Questionnaire[]): Questionnaire[] =>
  current.map((questionnaire) => {
    const sent = twinOf(questionnaire, incoming)?.screens;
    return {
      ...questionnaire,
      screens: questionnaire.screens.map((screen) => {
        const twin = screen.confirmMergeComponents && twinOf(screen, sent);
        if (!twin) return screen;
        const components = screen.components.map((component) => ({ ...component, ...twinOf(component, twin.components) }));
        return { ...screen, components };
      }),
    };
  });

/** The named questionnaire is replaced by the one that was sent, with new items for one of its components. */
export function replaceComponentItemsByPath(current: Questionnaire[], update: WizardUpdate, path: string): Questionnaire[] {
  const [questionnaireId, screenId, componentId] = path.split('/');
  const sent = twinOf({ id: questionnaireId }, update.questionnaires);
  if (!sent) return current;
  const screens = sent.screens.map((screen) => ({
    ...screen,
    components: screen.components.map((component) =>
      screen.id === screenId && component.id === componentId && component.items && update.items
        ? { ...component, items: update.items }
        : component,
    ),
  }));
  return replaceQuestionnaires(current, [{ ...sent, screens }]);
}

/** What an answer makes of the wizard. */
export function merged(current: Questionnaire[], update: WizardUpdate): Questionnaire[] {
  if (update.path) return replaceComponentItemsByPath(current, update, update.path);
  return mergeConfirmedComponents(current, update.questionnaires ?? []);
}
