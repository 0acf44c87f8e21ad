import { KovNavigation } from '@/core/navigation';
import { withoutLoader } from '@/journeys/task/run';
import type { Entry } from '../flow/enter';
import { BiometryManager, customerNumber } from './BiometryManager';

/** Asks whoever has just typed a password whether finger or face shall do from now on. Tells whether it asked. */
export async function offerBiometry({ client, account }: Entry): Promise<boolean> {
  const mci = customerNumber(client);
  try {
    if (!(await BiometryManager.shouldOffer(account, mci))) return false;
    await BiometryManager.increaseNumberOfBiometricAuthorizationRequests(mci);
  } catch {
    return false; // whose phone can't count the offers still logs in
  }
  await withoutLoader(
    () =>
      new Promise<void>((callback) => {
        KovNavigation.navigation?.navigate('TouchIdAuthorization', {
          currentClientAccount: account,
          firstAccess: true,
          callback,
        });
      }),
  );
  return true;
}
