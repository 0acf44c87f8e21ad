import type { AccountPF, AccountRecord, ClientRecord, NormalizedAccount } from '@/core/records';
import { KovRNAccountManager, KovRNPlatform } from '@/core/shell';
import { allAccounts, findSaved } from './find';
import { modeOf } from './identity';
import { readAccountPF, subAccountsOf } from './numbers';

// Accounts in the forms that the phone's own side takes.

/** iOS shows the personal accounts outside the application as well. */
export function showAccountsToPhone(): void {
  if (KovRNPlatform.OS !== 'ios') return;
  KovRNAccountManager.setAccountList(
    allAccounts()
      .filter(({ accountPF }) => accountPF.idAccountPF)
      .map(({ image, nickname, lastaccess, mci, accountPF }) => ({
        image,
        nickname,
        lastaccess: lastaccess?.toISOString(), // dates don't reach native code
        mci,
        ...accountPF,
      })),
  );
}

/** One entry for the phone's login manager; a company's is that of its first sub-account. */
export function normalizeAccount(account: AccountRecord, clients?: ClientRecord[] | null): NormalizedAccount | undefined {
  const client = findSaved(account, clients)?.client;
  return client && entry(client, account, heldNumbers(client, account)[0] ?? {});
}

/** The entries under which the push service knows the account: a company has one for each of its sub-accounts. */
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
