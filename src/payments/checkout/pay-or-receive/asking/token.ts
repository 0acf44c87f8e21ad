import { type AccountPF, AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { withoutDigit } from '@/core/accounts/numbers';
import { customerSecrets } from '@/core/storage';
import { KovUser } from '@/core/user';
import type { Receiver } from './accounts';
import { obtainToken } from './operations';

const getTokenKey = (branch?: number | string, account?: number | string) =>
  `pay-or-receive token:${withoutDigit(branch)}-${withoutDigit(account)}`;

/** Only works after a login. Companies have to pass one of their accounts. */
export async function fetchToken(numbers?: AccountPF) {
  const secrets = customerSecrets();
  const answer = await obtainToken(
    KovUser.isPJ() ? { agencia: numbers?.branch, conta: numbers?.number, titularidade: numbers?.holder, pj: true } : undefined,
  );
  // If the token can't be stored, the customer merely has to log in next time.
  if (answer) await secrets.put(getTokenKey(answer.agencia, answer.conta), answer.token).catch(console.error);
  return answer;
}

/** The stored token of an account, for customers who aren't logged in. */
export async function heldToken({ account, numbers }: Receiver) {
  const owner = accounts.findClientForAccount(account);
  if (!owner) return undefined;
  const [secrets, key] = [customerSecrets(owner), getTokenKey(numbers?.branch, numbers?.number)];
  const token = await secrets.get(key).catch(() => undefined);
  return token ? { token, forget: () => secrets.remove(key).catch(console.error) } : undefined;
}
