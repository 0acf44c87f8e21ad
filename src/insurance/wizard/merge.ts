import type { Questionnaire, WizardUpdate } from './description';

type Identified = { id: string };

const twinOf = <T extends Identified>(one: Identified, others: T[] = []) => others.find(({ id }) => id === one.id);

/** Replaces questionnaires that have the same id. The order stays the same, and no new ones are added. */
export const replaceQuestionnaires = (current: Questionnaire[], incoming: Questionnaire[]) =>
  current.map((each) => twinOf(each, incoming) ?? each);

/** Updates the components of screens that allow it with the fields sent by the insurer. */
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

/** Replaces the questionnaire named in the path, and the items of one of its components. */
export function replaceComponentItemsByPath(current: Questionnaire[], update: WizardUpdate, path: string): Questionnaire[] {
  const [questionnaireId, screenId, componentId] = path.split('/');
  const sent = twinOf({ id: questionnaireId }, update.questionnaires);
  if (!sent?.screens.length) return current;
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

/** Applies the insurer's answer to the wizard. */
export function merged(current: Questionnaire[], update: WizardUpdate): Questionnaire[] {
  if (update.path) return replaceComponentItemsByPath(current, update, update.path);
  return mergeConfirmedComponents(current, update.questionnaires ?? []);
}
