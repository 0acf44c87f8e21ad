import { KovNavigation } from '@/core/navigation';
import { customerNumber } from '@/core/user';
import { withoutLoader } from '@/journeys/task/run';
import type { LoggedIn } from '../flow/enter';
import { BiometryManager } from './BiometryManager';

/** After a login by password, offers biometric login for the future. Returns whether it did. */
export async function offerBiometry({ client, account }: LoggedIn): Promise<boolean> {
  const mci = customerNumber(client);
  try {
    if (!(await BiometryManager.shouldOffer(account, mci))) return false;
    await BiometryManager.increaseNumberOfBiometricAuthorizationRequests(mci);
  } catch {
    return false; // if the offers can't be counted, the login still has to go on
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
