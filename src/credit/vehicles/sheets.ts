/*
 * Shows messages in a bottom sheet, and fetches the terms for one of them. Both functions end in
 * ask, whose answer decides whether a callback runs.
 */
import { ask } from '@/journeys/asking/ask';
import { run } from '@/journeys/task/run';
import { VehicleFinancingConstants as Constants, VehicleFinancingTexts as Texts } from './constants';
import { getTextTermosConditions } from './operations';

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

export async function showTerms() {
  const where = { directory: Constants.DIRECTORY, localization: Constants.LOCALIZATION };
  // Trying again starts showTerms afresh, so the new call fetches the text and opens its own
  // sheet.
  const terms = await run(() => getTextTermosConditions(where), { again: () => void showTerms() });
  // Without terms no sheet opens, while terms that lack texto give an empty description.
  if (!terms) return;
  await showVehicleBottomSheet({
    title: Texts.TERMS_CONDITIONS,
    description: (terms.texto ?? []).join('').trim(),
    primaryButtonTitle: Texts.OK_GOT_IT,
  });
}
