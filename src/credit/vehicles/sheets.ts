import type { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { ask } from '@/journeys/asking/ask';
import { run } from '@/journeys/task/run';
import { Unconfirmed } from '@/journeys/task/uncertain';
import { VehicleFinancingConstants as Constants, VehicleFinancingTexts as Texts } from './constants';
import { getTextTermosConditions } from './operations';

const NO_ANSWER = { title: 'Ainda não sabemos se deu certo', subject: 'Tente de novo: nada será feito duas vezes.' };

/**
 * Runs a task that can safely be repeated. If it fails, customers can try again, leave the screen, or close the sheet and stay. The
 * result is then undefined.
 */
export const attempt = <T>(task: () => Promise<T>, navigation: Navigation) =>
  new Promise<T | undefined>((resolve) => {
    async function tellFailure(failure: Error) {
      const { title, subject } = failure instanceof Unconfirmed ? NO_ANSWER : (failure as KovError);
      const { TRY_AGAIN, GET_OUT } = Constants;
      const again = await ask({ icon: 'ui-warning', title, text: subject, yes: TRY_AGAIN, no: GET_OUT });
      if (again === false) navigation.goBack();
      resolve(again ? attempt(task, navigation) : undefined);
    }
    void run(task, tellFailure).then((result) => result !== undefined && resolve(result));
  });

interface Notice {
  title: string;
  description?: string;
  primaryButtonTitle?: string;
  /** Called after the sheet has closed, but only if the customer pressed the button. */
  onPressOk?(): void;
}

export async function showVehicleBottomSheet({ title, description, primaryButtonTitle = Constants.OK, onPressOk }: Notice) {
  if (await ask({ title, text: description, yes: primaryButtonTitle })) onPressOk?.();
}

export async function showTerms(navigation: Navigation) {
  const where = { directory: Constants.DIRECTORY, localization: Constants.LOCALIZATION };
  const terms = await attempt(() => getTextTermosConditions(where), navigation);
  if (!terms) return;
  await showVehicleBottomSheet({
    title: Texts.TERMS_CONDITIONS,
    description: (terms.texto ?? []).join('').trim(),
    primaryButtonTitle: Texts.OK_GOT_IT,
  });
}
