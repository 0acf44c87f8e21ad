import type { AccountRecord } from '@/core/accounts';
import { KovError } from '@/core/errors';
import { run } from '@/journeys/task/run';
import { BiometryManager } from './BiometryManager';
import { hasBiometry } from './hasBiometry';

/** Disables biometric login. False if that failed, in which case the customer has been told. */
export async function withdrawBiometry(account: AccountRecord): Promise<boolean> {
  const isOff = await run(async () => {
    await BiometryManager.clearBiometryForAccount(account).catch(() => {}); // the check below decides whether it worked
    if (hasBiometry(account)) throw new KovError('Não foi possível desabilitar agora. Tente de novo.');
    return true;
  });
  return isOff === true;
}
