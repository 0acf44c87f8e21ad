import type { Navigation } from '@/core/navigation';
import { leavePayment, resetFromPixHome, resetNavigationToSpecificScreenFromPixInitial } from '../../shared/leave';
import { inPilot } from '../../shared/pilots';
import { COME_FROM, PAYMENT_ORIGIN, SCREEN_NAMES } from '../../shared/tables';
import type { PixDraft } from '../draft';

/** Only a certain refusal goes back to a flow that could pay in another way. */
export function closeResult(draft: PixDraft, navigation: Navigation, refusal?: Error) {
  if (refusal) leavePayment(draft, navigation, refusal);
  else resetFromPixHome(navigation, { safeMode: draft.safeMode });
}

/** The payment answered one of the received charges, and the customer may have more of them. */
export const leadsBackToRequests = ({ comeFrom }: PixDraft) =>
  Object.values(COME_FROM).some((flow) => flow === comeFrom) && inPilot('PIX_COBRANCAS_RECEBIDAS');

/** The next payment begins as this one did. A copied code is pasted at the home of the area. */
export function payAgain(draft: PixDraft, navigation: Navigation) {
  const { origin, safeMode } = draft;
  if (leadsBackToRequests(draft))
    return resetNavigationToSpecificScreenFromPixInitial(navigation, 'PixReceivedRequests', { safeMode });
  if (origin === PAYMENT_ORIGIN.COPY_PASTE) return closeResult(draft, navigation);
  const screen = origin === PAYMENT_ORIGIN.READ_QRCODE ? SCREEN_NAMES.PIX_READ_QRCODE : SCREEN_NAMES.PIX_PAYMENT_CENTRAL;
  resetNavigationToSpecificScreenFromPixInitial(navigation, screen, { safeMode });
}
