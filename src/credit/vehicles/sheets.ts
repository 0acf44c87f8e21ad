import { buildErrorMessage } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { type News, tellInSheet } from '@/journeys/asking/tellInSheet';
import { run } from '@/journeys/task/run';
import { VehicleFinancingConstants as Constants, VehicleFinancingTexts as Texts } from './constants';
import { getTextTermosConditions } from './operations';

/** The ids of the error sheets, one for each screen. */
export const ErrorSheets = {
  INSTALLMENTS: 'BOTTOM_SHEET_VEHICLE_INSTALLMENTS_ID',
  DOCUMENTS: 'BOTTOM_SHEET_ANALYSIS_DOCUMENTS_ERROR_ID',
  SELLER: 'BOTTOM_SHEET_RESEND_SELLER_DATA_ID',
  PROPOSAL: 'BOTTOM_SHEET_VEHICLE_PROPOSAL_ERROR_ID',
  CLAUSES: 'BOTTOM_SHEET_VEHICLE_CONTRACT_CLAUSES_ERROR_ID',
  HISTORY: 'BOTTOM_SHEET_HISTORIC_DETAILS_PROPOSAL_ID',
  HELP: 'BOTTOM_SHEET_VEHICLE_HELP_ERROR_ID',
};

export interface ErrorSheet {
  id: string;
  navigation: Navigation;
  isNotDismissable?: boolean;
}

/** Offers to try again, or to leave the screen. */
export function newsOf({ id, navigation, isNotDismissable }: ErrorSheet, failure: Error, retry: () => void): News {
  const { error, providencia } = buildErrorMessage(failure);
  return {
    id,
    icon: 'ui-warning',
    title: error,
    text: providencia,
    close: Constants.TRY_AGAIN,
    onConfirm: retry,
    other: { label: Constants.GET_OUT, onPress: () => navigation.goBack() },
    isNotDismissable,
  };
}

/** Runs the task with a loading indicator, then calls `then`. After an error, the sheet offers to repeat both. */
export async function attempt<T>(sheet: ErrorSheet, task: () => Promise<T>, then: (result: T) => unknown): Promise<void> {
  const done = await run(
    async () => ({ result: await task() }),
    (failure) => tellInSheet(newsOf(sheet, failure, () => void attempt(sheet, task, then))),
  );
  if (done) await then(done.result);
}

interface Notice {
  id: string;
  title: string;
  description?: string;
  primaryButtonTitle?: string;
  /** Called after the sheet has closed, but only if the customer pressed the button. */
  onPressOk?(): void;
}

export const showVehicleBottomSheet = ({ id, title, description, primaryButtonTitle = Constants.OK, onPressOk }: Notice) =>
  tellInSheet({ id, title, text: description, close: primaryButtonTitle, onConfirm: onPressOk });

export const showTerms = (navigation: Navigation) =>
  attempt(
    { id: ErrorSheets.PROPOSAL, navigation },
    () => getTextTermosConditions({ directory: Constants.DIRECTORY, localization: Constants.LOCALIZATION }),
    ({ texto = [] }) =>
      showVehicleBottomSheet({
        id: 'BOTTOM_SHEET_VEHICLE_TERMS_CONDITIONS_ID',
        title: Texts.TERMS_CONDITIONS,
        description: texto.join('').trim(),
        primaryButtonTitle: Texts.OK_GOT_IT,
      }),
  );
