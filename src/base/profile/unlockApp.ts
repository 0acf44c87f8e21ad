import { AuthorizedBundleNavigation as gate } from '@/core/authorisation';
import type { Navigation } from '@/core/navigation';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';

/** Leads to releasing this phone for what moves money, unless the bank has released it already. */
export async function unlockApp({ navigate }: Navigation): Promise<void> {
  await run(() => new Promise<void>((resolve) => void gate.checkAuthorization(resolve)));
  if (gate.isAuthorized()) {
    const isReleased = 'Seu aplicativo já está liberado para realizar transações financeiras.';
    KovAlert.alert(isReleased, 'WARNING', 'Opa...', null, [], null, false, 'check');
  } else if (gate.isWithoutConsult()) gate.alertWithoutConsult();
  else gate.actionNotAuthorized(navigate);
}
