import type { Navigate } from '@/core/navigation';
import { kit } from '@/core/ports';
import { startRelease } from './release';
import { askStatus, isAuthorized, isUnsettled, isWithoutConsult } from './status';

export const MSG_ERROR_QUERY_FINANCIAL_TRANSACTION_STATUS =
  'Não foi possível consultar a situação deste dispositivo. Tente novamente mais tarde.';

export const alertWithoutConsult = () => kit().KovAlert.alert(MSG_ERROR_QUERY_FINANCIAL_TRANSACTION_STATUS);

function decide(navigate?: Navigate): boolean {
  if (isAuthorized()) return true;
  if (isWithoutConsult()) alertWithoutConsult();
  else startRelease(navigate);
  return false;
}

const askAndDecide = async (navigate?: Navigate) => (await askStatus()) && decide(navigate);

/**
 * Whether this device may go on to what moves money. The bank is asked where only the bank can tell.
 * If not, the customer has been told why, or is led to releasing the device.
 */
export const passGate = async (navigate?: Navigate): Promise<boolean> =>
  isUnsettled() ? askAndDecide(navigate) : decide(navigate);

type Action = () => void;

/** Answers whether the action ran. */
export async function proceedIfAuthorized(action: Action, navigate?: Navigate): Promise<boolean> {
  const passes = await passGate(navigate);
  if (passes) action();
  return passes;
}

/** Doesn't wait for the bank: false when it must be asked first, though after a good answer the action still runs. */
export async function proceedNow(action: Action, navigate?: Navigate): Promise<boolean> {
  const waits = isUnsettled();
  const proceeding = proceedIfAuthorized(action, navigate);
  return !waits && proceeding;
}

/** Asks the bank in any case. */
export async function proceedAfterAsking(action: Action, navigate?: Navigate): Promise<void> {
  if (await askAndDecide(navigate)) action();
}
