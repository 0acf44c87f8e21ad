import type { AccountPF, AccountRecord } from '@/core/records';
import { KovLoggingUtil, KovRNBiometry } from '@/core/shell';
import { changeAccount } from './change';
import { find, findWhere } from './find';
import { idOf, type ModeRecord, memberOf, modeOf, modeRecord, personal } from './identity';
import { withoutDigit } from './numbers';

// The phone keeps the biometric token itself. The account only records that there is one.

export const tokenName = (record: ModeRecord) => ({ account: idOf(record) });
export const tokenOf = (account: AccountRecord, token: string) => ({ ...tokenName(modeRecord(account)), token });

/** Saving an empty token deletes the stored one. */
export async function saveBiometry(account: AccountRecord | undefined, token: string): Promise<boolean> {
  if (!account || !(await KovRNBiometry.saveBiometry(tokenOf(account, token)))) return false;
  const isStored = await mark(account, token ? '******' : '');
  // The customer is told that it isn't enabled, so the login mustn't offer it until the next start.
  if (!isStored && token) await dropBiometry(account);
  return isStored;
}

function mark(account: AccountRecord, biometry: string): Promise<boolean> {
  const member = memberOf(modeOf(account));
  return changeAccount(account, (stored) => ({ [member]: { ...stored[member], biometry } }));
}

/**
 * For a token that has turned out to be useless or missing. Even if the phone fails to delete it, the account then counts as having
 * none: after a restore from a backup, there is nothing to delete.
 */
export async function dropBiometry(account: AccountRecord): Promise<void> {
  await forgetToken(account);
  await mark(account, '');
}

type Text = string | number;

/** Customers without a current account may still have a branch and a number. */
export async function saveBiometryAt(branch: Text, number: Text, holder: Text, token: string): Promise<boolean> {
  const found =
    find(personal(branch, number, holder)) ??
    findWhere(
      ({ accountNC }) =>
        withoutDigit(accountNC.branch) === withoutDigit(branch) && withoutDigit(accountNC.accountNumber) === withoutDigit(number),
    );
  return saveBiometry(found?.account, token);
}

/** If this fails, the caller goes on. */
export async function forgetToken(account: AccountRecord): Promise<void> {
  try {
    if ((modeRecord(account) as AccountPF).biometry) await KovRNBiometry.saveBiometry(tokenOf(account, ''));
  } catch (error) {
    KovLoggingUtil.logEntry('accounts', `The token could not be deleted: ${error}`);
  }
}
