/*
 * Asks for the phone's status first and lets the gate choose what follows: a notice that the app
 * is already released, an alert about the consult, or the action for phones not yet authorised.
 */
import { askStatus, AuthorizedBundleNavigation as gate } from '@/core/authorisation';
import type { Navigation } from '@/core/navigation';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';

/** Starts the release of this phone, unless it has already been released. */
export async function unlockApp({ navigate }: Navigation): Promise<void> {
  // A falsy result ends here, before the gate is asked anything.
  if (!(await run(askStatus))) return;
  if (gate.isAuthorized()) {
    const isReleased = 'Seu aplicativo já está liberado para realizar transações financeiras.';
    KovAlert.alert(isReleased, 'WARNING', 'Opa...');
  } else if (gate.isWithoutConsult()) gate.alertWithoutConsult();
  else gate.actionNotAuthorized(navigate);
}
