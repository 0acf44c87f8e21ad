import type { AccountPF, AccountRecord, ClientRecord, NormalizedAccount } from '@/core/records';
import { KovRNAccountManager, KovRNPlatform } from '@/core/shell';
import { allAccounts, findSaved } from './find';
import { modeOf } from './identity';
import { readAccountPF, subAccountsOf } from './numbers';

// Accounts in the formats that the phone's native side expects.

/** iOS also shows personal accounts outside the application. */
export function showAccountsToPhone(): void {
  if (KovRNPlatform.OS !== 'ios') return;
  KovRNAccountManager.setAccountList(
    allAccounts()
      .filter(({ accountPF }) => accountPF.idAccountPF)
      .map(({ image, nickname, lastaccess, mci, accountPF }) => ({
        image,
        nickname,
        lastaccess: lastaccess?.toISOString(), // native code can't take a Date
        mci,
        ...accountPF,
      })),
  );
}

/** The account as the phone's login manager expects it. A company is represented by its first sub-account. */
export function normalizeAccount(account: AccountRecord, clients?: ClientRecord[] | null): NormalizedAccount | undefined {
  const client = findSaved(account, clients)?.client;
  return client && entry(client, account, heldNumbers(client, account)[0] ?? {});
}

/** The push service has one entry for each account, and for a company one for each sub-account. */
export function pushEntries(account: AccountRecord): NormalizedAccount[] {
  const client = findSaved(account)?.client;
  return client ? heldNumbers(client, account).map((numbers) => entry(client, account, numbers)) : [];
}

function heldNumbers(client: ClientRecord, account: AccountRecord): AccountPF[] {
  const { branch, accountNumber } = account.accountNC;
  if (modeOf(account) === 'PJ') return subAccountsOf(client, account);
  return [branch && accountNumber ? readAccountPF(branch, accountNumber, 1) : account.accountPF];
}

const withDigit = (number?: number, digit?: number | string) => (number === undefined ? '' : `${number}-${digit}`);

const entry = (client: ClientRecord, account: AccountRecord, numbers: AccountPF): NormalizedAccount => ({
  identificador: client.idClient,
  agencia: withDigit(numbers.branch, numbers.branch_digit),
  conta: withDigit(numbers.number, numbers.number_digit),
  titularidade: numbers.holder ?? 1,
  mci: client.mci,
  mciPJ: client.mciPJ,
  nomeCliente: account.nickname,
  segmento: numbers.segment,
});
