import type { Navigate } from '@/core/navigation';
import { kit } from '@/core/ports';
import { startRelease } from './release';
import { askStatus, isAuthorized, isUnsettled, isWithoutConsult } from './status';

export const MSG_ERROR_QUERY_FINANCIAL_TRANSACTION_STATUS =
  'Não foi possível consultar a situação deste dispositivo. Tente novamente mais tarde.';

export const alertWithoutConsult = () => kit().KovAlert.alert(MSG_ERROR_QUERY_FINANCIAL_TRANSACTION_STATUS);

type Action = () => void;

function decide(navigate?: Navigate, open?: Action): boolean {
  if (isAuthorized()) return true;
  if (isWithoutConsult()) alertWithoutConsult();
  else startRelease(navigate, open);
  return false;
}

const askAndDecide = async (navigate?: Navigate, open?: Action) => (await askStatus()) && decide(navigate, open);

/**
 * Whether this device may move money. Asks the bank if the stored status doesn't settle it. When the result is false, the
 * customer has already been told why, or has been sent to release the device. After the release, `open` leads to what it was for.
 */
export const passGate = async (navigate?: Navigate, open?: Action): Promise<boolean> =>
  isUnsettled() ? askAndDecide(navigate, open) : decide(navigate, open);

/** Returns whether the action ran. */
export async function proceedIfAuthorized(action: Action, navigate?: Navigate): Promise<boolean> {
  const passes = await passGate(navigate, action);
  if (passes) action();
  return passes;
}

/**
 * Answers without waiting for the bank: false when the bank has to be asked first. The action still runs later if the bank
 * agrees.
 */
export async function proceedNow(action: Action, navigate?: Navigate): Promise<boolean> {
  const waits = isUnsettled();
  const proceeding = proceedIfAuthorized(action, navigate);
  return !waits && proceeding;
}

/** Asks the bank even if the status is known. */
export async function proceedAfterAsking(action: Action, navigate?: Navigate): Promise<void> {
  if (await askAndDecide(navigate, action)) action();
}
