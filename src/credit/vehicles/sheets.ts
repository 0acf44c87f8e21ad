import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { run } from '@/journeys/task/run';
import { VehicleFinancingConstants as Constants, VehicleFinancingTexts as Texts } from './constants';
import { getTextTermosConditions } from './operations';

interface Notice {
  id?: string;
  title: string;
  description?: string;
  primaryButtonTitle?: string;
  /** Called after the sheet has closed, but only if the customer pressed the button. */
  onPressOk?(): void;
}

export const showVehicleBottomSheet = ({ id, title, description, primaryButtonTitle = Constants.OK, onPressOk }: Notice) =>
  tellInSheet({ id, title, text: description, close: primaryButtonTitle, onConfirm: onPressOk });

export async function showTerms() {
  const terms = await run(() =>
    getTextTermosConditions({ directory: Constants.DIRECTORY, localization: Constants.LOCALIZATION }),
  );
  if (!terms) return;
  showVehicleBottomSheet({
    id: 'BOTTOM_SHEET_VEHICLE_TERMS_CONDITIONS_ID',
    title: Texts.TERMS_CONDITIONS,
    description: (terms.texto ?? []).join('').trim(),
    primaryButtonTitle: Texts.OK_GOT_IT,
  });
}
