import { customerText, KovError } from '@/core/errors';
import { kit } from '@/core/ports';
import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { wayToNewLogin } from '@/journeys/task/expired';
import { closeInsuranceFlow } from './exits';

/** Puts what was being done in front of a failure's text. An ended session and a lost answer keep their own telling. */
export const explained = <T>(doing: string, task: Promise<T>): Promise<T> =>
  task.catch((error) => {
    const isSpecial = wayToNewLogin(error) || (error?.wasChanging && error.outcomeUnknown);
    throw isSpecial ? error : new KovError(doing + customerText(error), { cause: error });
  });

export const BottomSheetMessageType = { ERROR: 'ERROR', SUCCESS: 'SUCCESS', INFO: 'INFO', CRITICAL: 'CRITICAL' } as const;

const BottomSheetTitle: Record<string, string> = { ERROR: 'Opa...', CRITICAL: 'Opa...', SUCCESS: 'Atenção', INFO: 'Importante' };

/** A message of the insurer. One of an unknown kind counts as an error. */
export function showMessage(text: string, kind: string = BottomSheetMessageType.ERROR, onClose?: () => void) {
  const isNews = kind === BottomSheetMessageType.SUCCESS || kind === BottomSheetMessageType.INFO;
  const title = BottomSheetTitle[kind] ?? BottomSheetTitle.ERROR;
  tellInSheet({ id: `INSURANCE_MESSAGE ${text}`, icon: isNews ? 'ui-information' : 'ui-warning', title, text, onClose });
}

/** For a flow that can't go on. */
export const closeBundleAfterErrorMessage = (message: string) =>
  kit().KovAlert.alert(message, 'ERROR', 'Opa...', closeInsuranceFlow);
