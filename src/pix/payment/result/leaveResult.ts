import { inPilot } from '@/core/features';
import type { Navigation } from '@/core/navigation';
import { leavePayment, resetFromPixHome, resetNavigationToSpecificScreenFromPixInitial } from '../../shared/leave';
import { COME_FROM, PAYMENT_ORIGIN, SCREEN_NAMES } from '../../shared/tables';
import type { PixDraft } from '../draft';

/** Other ways to pay are only offered if the bank has certainly refused the payment. */
export function closeResult(draft: PixDraft, navigation: Navigation, refusal?: Error) {
  if (refusal) leavePayment(draft, navigation, refusal);
  else resetFromPixHome(navigation, { safeMode: draft.safeMode });
}

/** The payment was for a received charge, and there may be more of them. */
export const leadsBackToRequests = ({ comeFrom }: PixDraft) =>
  Object.values(COME_FROM).some((flow) => flow === comeFrom) && inPilot('PIX_COBRANCAS_RECEBIDAS');

/** Starts the next payment in the same way as this one. For pasted codes that is the home of the Pix area. */
export function payAgain(draft: PixDraft, navigation: Navigation) {
  const { origin, safeMode } = draft;
  if (leadsBackToRequests(draft))
    return resetNavigationToSpecificScreenFromPixInitial(navigation, 'PixReceivedRequests', { safeMode });
  if (origin === PAYMENT_ORIGIN.COPY_PASTE) return closeResult(draft, navigation);
  const screen = origin === PAYMENT_ORIGIN.READ_QRCODE ? SCREEN_NAMES.PIX_READ_QRCODE : SCREEN_NAMES.PIX_PAYMENT_CENTRAL;
  resetNavigationToSpecificScreenFromPixInitial(navigation, screen, { safeMode });
}
