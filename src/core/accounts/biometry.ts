import { KovRNBiometry } from '@/core/shell';
import { changeAccount } from './change';
import { idOf, type ModeRecord, memberOf, modeOf } from './identity';
import type { AccountRecord } from './types';

// The phone keeps the token that a biometric login sends; the account only shows that there is one.

export const modeRecord = (account: AccountRecord): ModeRecord => account[memberOf(modeOf(account))] ?? {};

/** Under which name the phone keeps the token. */
export const tokenName = (record: ModeRecord) => ({ account: idOf(record) });
export const tokenOf = (account: AccountRecord, token: string) => ({ ...tokenName(modeRecord(account)), token });

/** An empty token forgets the kept one. */
export async function saveBiometry(account: AccountRecord | undefined, token: string): Promise<boolean> {
  if (!account || !(await KovRNBiometry.saveBiometry(tokenOf(account, token)))) return false;
  const member = memberOf(modeOf(account));
  return changeAccount(account, (stored) => ({ [member]: { ...stored[member], biometry: token ? '******' : '' } }));
}
