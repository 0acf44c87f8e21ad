import { isRefusal, isWrongPassword, KovError } from '@/core/errors';
import { timeoutPromise } from '@/core/request';
import { currentLogin, onLoginEnd } from '@/core/user';
import { Unconfirmed } from './uncertain';

export interface Creation<A, E> {
  /** What is created, with its content. Another try with the same key counts as the same creation. */
  key: unknown[];
  send(): Promise<A>;
  /** The entries at the bank, to which the new one is added. */
  list(): Promise<E[]>;
  idOf(entry: E, place: number): string | number;
  /** Whether a new entry can be the one that was sent. */
  isLike?(entry: E): boolean;
  /** Returns what `send` would have returned for this entry. */
  read(entry: E): A | Promise<A>;
}

const LIST_COMES_IN = 20_000;

/** The entries from before a creation whose answer got lost, by the creation's key. */
const lost = new Map<string, (string | number)[]>();
onLoginEnd(() => lost.clear());

/** Whether the bank may already have created this, because an answer got lost. */
export const mayExist = (key: unknown[]) => lost.has(JSON.stringify(key));

const TRY_AGAIN = 'Ainda não sabemos se deu certo. Tente de novo: antes de enviar, o aplicativo confere se já foi feito.';

/** The customer can try again, and keeps what they have entered. */
function tryAgain(failure: unknown): never {
  const error = failure instanceof KovError ? failure : new KovError('');
  throw isRefusal(error) ? error : new Unconfirmed(error, TRY_AGAIN);
}

/**
 * Creates something at the bank that moves no money, for example a request for money or an appointment. If the answer gets lost,
 * the new entry is searched for in the list, immediately and before the next try. So no entry is created twice.
 */
export async function createOnce<A, E>({ key, send, list, idOf, isLike = () => true, read }: Creation<A, E>): Promise<A> {
  const login = currentLogin();
  const name = JSON.stringify(key);
  const load = () => timeoutPromise(list(), LIST_COMES_IN);
  const findNew = async (before: (string | number)[]) => {
    const found = (await load()).find((entry, place) => !before.includes(idOf(entry, place)) && isLike(entry));
    if (found === undefined) return undefined;
    const answer = await read(found);
    // Not before it has been read: otherwise the next try would create it again.
    lost.delete(name);
    return { answer };
  };

  let before = lost.get(name);
  const known = before && (await findNew(before).catch(tryAgain));
  if (known) return known.answer;
  before ??= await load().then(
    (entries) => entries.map(idOf),
    (failure) => {
      // Sent with the request too, a wrong password would count twice.
      if (isWrongPassword(failure)) throw failure;
      return undefined;
    },
  );

  try {
    const answer = await send();
    lost.delete(name);
    return answer;
  } catch (failure) {
    if (!before || login.isOver || (failure instanceof KovError && isRefusal(failure))) throw failure;
    lost.set(name, before);
    const created = await findNew(before).catch(() => undefined);
    return created ? created.answer : tryAgain(failure);
  }
}
