import { type AccountPF, AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { withoutDigit } from '@/core/accounts/numbers';
import { customerSecrets } from '@/core/storage';
import { KovUser } from '@/core/user';
import type { Receiver } from './accounts';
import { obtainToken } from './operations';

const getTokenKey = (branch?: number | string, account?: number | string) =>
  `pay-or-receive token:${withoutDigit(branch)}-${withoutDigit(account)}`;

/** For the customer who is logged in. A company says for which of its accounts. */
export async function fetchToken(numbers?: AccountPF) {
  const secrets = customerSecrets();
  const answer = await obtainToken(
    KovUser.isPJ() ? { agencia: numbers?.branch, conta: numbers?.number, titularidade: numbers?.holder, pj: true } : undefined,
  );
  // A token that the phone couldn't keep costs no more than a login next time.
  if (answer) await secrets.put(getTokenKey(answer.agencia, answer.conta), answer.token).catch(console.error);
  return answer;
}

/** What the phone holds for an account whose customer isn't logged in. */
export async function heldToken({ account, numbers }: Receiver) {
  const owner = accounts.findClientForAccount(account);
  if (!owner) return undefined;
  const [secrets, key] = [customerSecrets(owner), getTokenKey(numbers?.branch, numbers?.number)];
  const token = await secrets.get(key).catch(() => undefined);
  return token ? { token, forget: () => secrets.remove(key).catch(console.error) } : undefined;
}
