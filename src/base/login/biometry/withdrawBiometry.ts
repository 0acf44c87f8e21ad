import type { AccountRecord } from '@/core/accounts';
import { KovError } from '@/core/errors';
import { run } from '@/journeys/task/run';
import { BiometryManager } from './BiometryManager';
import { hasBiometry } from './hasBiometry';

/** False when finger or face still opens the account: the customer has been told. */
export async function withdrawBiometry(account: AccountRecord): Promise<boolean> {
  const isOff = await run(async () => {
    await BiometryManager.clearBiometryForAccount(account).catch(() => {}); // what is left counts
    if (hasBiometry(account)) throw new KovError('Não foi possível desabilitar agora. Tente de novo.');
    return true;
  });
  return isOff === true;
}
