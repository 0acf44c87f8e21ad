import { type AccountPF, AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { KovError } from '@/core/errors';
import { customerSecrets } from '@/core/storage';
import { KovUser } from '@/core/user';
import { isTokenOf, type Receiver } from './accounts';
import { obtainToken } from './operations';

const getTokenKey = ({ branch, number }: AccountPF) => `pay-or-receive token:${branch}-${number}`;

const NO_TOKEN = 'Serviço indisponível temporariamente. Tente de novo em instantes.';

/** Only works after a login. Fails if the bank returns no token for this account. */
export async function fetchToken(numbers?: AccountPF): Promise<string> {
  const secrets = customerSecrets();
  const answer = await obtainToken(
    KovUser.isPJ() ? { agencia: numbers?.branch, conta: numbers?.number, titularidade: numbers?.holder, pj: true } : undefined,
  );
  if (!answer || !numbers || !isTokenOf(numbers, answer)) throw new KovError(NO_TOKEN);
  // If the token can't be stored, the customer merely has to log in next time.
  void secrets.put(getTokenKey(numbers), answer.token).catch(console.error);
  return answer.token;
}

/** The stored token of an account, for customers who aren't logged in. */
export async function heldToken({ account, numbers }: Receiver) {
  const owner = accounts.findClientForAccount(account);
  if (!owner || !numbers) return undefined;
  const [secrets, key] = [customerSecrets(owner), getTokenKey(numbers)];
  const token = await secrets.get(key).catch(() => undefined);
  return token ? { token, forget: () => secrets.remove(key).catch(console.error) } : undefined;
}
