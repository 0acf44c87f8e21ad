/*
 * Keeps the questionnaires and the stack of visited screens in one store, and gives the page the
 * last screen with its placeholders filled in. The answers aren't stored apart: they are worked
 * out from the stack on each render. Every change goes through `keep`, which updates a ref and the
 * state together. A press first signs the order or sends the stage if its route asks for it, and
 * only then opens the next screen or closes the flow.
 */
import { useRef, useState } from 'react';
import { tell } from '@/journeys/asking/ask';
import { alertError, run } from '@/journeys/task/run';
import { evaluate } from '@/templates';
import { endorse } from '../endorsements/endorse';
import { closeInsuranceFlow } from '../kit/exits';
import { closeBundleAfterErrorMessage, showMessage } from '../kit/failures';
import type { Questionnaire, WizardComponent, WizardRoute } from './description';
import { merged } from './merge';
import { sendStage, sendWizard, type WizardKey } from './operations';
import { findScreen, refreshed, valuesOf, withoutLast, withScreen, withValue } from './stack';
import { writtenScreen } from './texts';

/** The current description, the visited screens, and the functions for the last one. */
export function useWizardStores(wizard: WizardKey, description: Questionnaire[]) {
  const [store, setStore] = useState(() => ({
    questionnaires: description,
    stack: withScreen([], description.flatMap(({ screens }) => screens)[0], { type: 'navigation' }),
  }));
  // Requests use this to get the latest answers, since the customer may have changed some in the meantime.
  const latest = useRef(store);
  latest.current = store;
  const keep = (changes: Partial<typeof store>) => {
    // The ref changes before the state does, so a second change in the same event builds on the
    // first instead of overwriting it.
    latest.current = { ...latest.current, ...changes };
    setStore(latest.current);
  };

  const { stack } = store;
  const values = valuesOf(stack);
  const screen = writtenScreen(stack[stack.length - 1].screen, values);

  function openScreen(route: WizardRoute) {
    // A route to an unknown screen ends with an error message, while a route without a screen id
    // does nothing here.
    const next = findScreen(latest.current.questionnaires, route.screenId);
    if (next) keep({ stack: withScreen(latest.current.stack, next, route) });
    else if (route.screenId) closeBundleAfterErrorMessage('A próxima etapa não está disponível agora.');
  }

  function openBottomSheet(id: string) {
    const sheet = screen.components.find((each) => each.id === id && each.type === 'bottomSheet');
    if (!sheet) return;
    // The sheet comes from the written screen, so its texts are already filled in. `props` is
    // spread last and wins over the component's own fields.
    const { lead, title, description: text, primaryButtonTitle: close }: Record<string, any> = { ...sheet, ...sheet.props };
    tell({ lead, title, text, yes: close });
  }

  async function press({ title = '', route }: WizardComponent) {
    if (!route) return;
    if (route.sends === 'order') {
      // Without a completed order the customer stays on this screen, with the answers untouched.
      const isDone = await endorse(title, (password) => sendWizard({ ...wizard, respostas: values }, password));
      if (!isDone) return;
    }
    if (route.sends === 'stage') {
      const update = await run(() => sendStage({ ...wizard, screenId: screen.id, respostas: values }));
      if (!update) return;
      // The customer may have typed while the stage was being sent, so the update is merged into
      // the ref and not into the `store` of this render.
      const questionnaires = merged(latest.current.questionnaires, update);
      keep({ questionnaires, stack: refreshed(latest.current.stack, questionnaires, update) });
      if (update.message) showMessage(update.message, 'INFO');
    }
    // After the order, a missing screen is no failure: the customer has already read the insurer's answer.
    const isOver = route.sends === 'order' && !findScreen(latest.current.questionnaires, route.screenId);
    if (isOver || route.type === 'closeModule') closeInsuranceFlow();
    else openScreen(route);
  }

  return {
    screen,
    isFirst: stack.length === 1,
    goBack: () => keep(withoutLast(latest.current)),
    press,
    context: {
      values,
      isSingle: screen.type === 'single',
      change: (id: string, value: WizardComponent['value']) => keep({ stack: withValue(latest.current.stack, id, value) }),
      run(expression: string) {
        try {
          evaluate(
            expression,
            { values },
            { openBottomSheet, navigate: (screenId) => openScreen({ type: 'navigation', screenId }) },
          );
        } catch (error) {
          alertError(error as Error);
        }
      },
    },
  };
}
