import { isAboutAccess, isRefusal, KovError } from '@/core/errors';
import { KovRNConnection } from '@/core/shell';
import { currentLogin, onLoginEnd } from '@/core/user';

/** Changes that the bank may have made, because its answer got lost. */
const lost = new Set<string>();
onLoginEnd(() => lost.clear());

/** Secrets aren't kept here. So the same change counts as the same with another password, too. */
const SECRET = /senha|password|credential|cvv/i;
const nameOf = (change: unknown) => JSON.stringify(change, (name, value) => (SECRET.test(name) ? undefined : value));

/**
 * Waits for the answer to a request that changes something. After a lost answer, customers may try the same again, and the bank
 * refuses it because it's already done. So that refusal doesn't prove that nothing was done, and is marked with `perhapsDone`. Without a
 * connection, the request hasn't left the phone, so it has simply failed.
 */
export async function followChange<A>(request: unknown, sent: Promise<A>): Promise<A> {
  const change = nameOf(request);
  const login = currentLogin();
  const isOffline = KovRNConnection.isOffline().catch(() => false);
  try {
    const answer = await sent;
    lost.delete(change);
    return answer;
  } catch (failure) {
    if (!(failure instanceof KovError)) throw failure;
    if (failure.code === KovError.ERROR_CODES.NETWORK_ERROR && (await isOffline)) throw failure;
    failure.wasChanging = true;
    if (login.isOver) throw failure;
    if (!isRefusal(failure)) lost.add(change);
    else if (lost.has(change) && !isAboutAccess(failure)) Object.assign(failure, { nothingDone: false, perhapsDone: true });
    throw failure;
  }
}
