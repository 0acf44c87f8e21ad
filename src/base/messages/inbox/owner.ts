import { type AccountRecord, AccountManagerPersistenceAS as accounts, modeOf, type NormalizedAccount } from '@/core/accounts';
import { readAccountPF } from '@/core/accounts/numbers';
import { KovUser } from '@/core/user';
import type { InboxMessage } from './InboxMessage';

/** The account numbers in the bank's messages. For companies that are logged in, it is the account that they currently use. */
function numbersOf(account: AccountRecord, contas: NormalizedAccount[]) {
  const chosen = account.idAccount === KovUser.account?.idAccount ? KovUser.currentAccountPFFromPJ : undefined;
  if (chosen) return [chosen];
  return contas
    .filter(({ agencia, conta }) => agencia && conta)
    .map(({ agencia, conta, titularidade }) => readAccountPF(agencia, conta, titularidade));
}

/** The phone stores the messages of all accounts together. This finds those of one account. */
export function getMessagesByAccount(account: AccountRecord, messages: InboxMessage[]): InboxMessage[] {
  const { contas } = accounts.normalizeAccountsToUnregisterFromPush(account);
  const own = numbersOf(account, contas);
  // The bank addresses customers without an account by their customer number.
  if (own.length === 0) return messages.filter(({ mciPF }) => mciPF && contas.some(({ mci }) => String(mci) === mciPF));
  const hasHolders = modeOf(account) !== 'NC';
  const key = account.accountPJ.enterpriseKey;
  return messages.filter(({ agencia, conta, titularidade, enterpriseKey }) => {
    // All users of a company have the same account, but each has messages of their own.
    if (key && enterpriseKey && key !== enterpriseKey) return false;
    const { branch, number, holder } = readAccountPF(agencia, conta, titularidade);
    return own.some((each) => each.branch === branch && each.number === number && (!hasHolders || each.holder === holder));
  });
}
