import { tell } from '@/journeys/asking/ask';
import { alertError } from '@/journeys/task/run';
import { closeInsuranceFlow } from './exits';

export const BottomSheetMessageType = { ERROR: 'ERROR', SUCCESS: 'SUCCESS', INFO: 'INFO', CRITICAL: 'CRITICAL' } as const;

const BottomSheetTitle: Record<string, string> = { ERROR: 'Opa...', CRITICAL: 'Opa...', SUCCESS: 'Atenção', INFO: 'Importante' };

/** Shows a message from the insurer. Unknown types are shown as errors. */
export function showMessage(text: string, kind: string = BottomSheetMessageType.ERROR) {
  const isNews = kind === BottomSheetMessageType.SUCCESS || kind === BottomSheetMessageType.INFO;
  const title = BottomSheetTitle[kind] ?? BottomSheetTitle.ERROR;
  tell({ icon: isNews ? 'ui-information' : 'ui-warning', title, text });
}

/** For journeys that can't continue after an error. */
export const closeBundleAfterErrorMessage = (message: string) =>
  alertError(message, { title: 'Opa...', leave: closeInsuranceFlow });
