import {
  CONNECTION_ERROR_MESSAGE,
  customerText,
  GENERAL_ERROR_MESSAGE,
  isAboutAccess,
  KovError,
  TIMEOUT_ERROR_MESSAGE,
  UNKNOWN_OUTCOME_MESSAGE,
} from '@/core/errors';
import { hasContent, mayRepeat } from '@/core/request';
import { KovRNConnection } from '@/core/shell';
import { currentLogin, type Login, onLoginEnd } from '@/core/user';
import { labelOf, type Movement } from '../movement/movement';
import { wayOut } from '../task/wayOut';
import { type Effect, noEffectIn } from './effect';
import { type Ending, endingOfFailure, GIVEN_UP, isWrongPassword } from './ending';
import { poll } from './poll';

/** Something that the bank must do exactly once. `A` is the type of its answer, and `P` that of the result of `prepare`. */
export interface Order<A, P = void> {
  /** What the customer confirms. They may have changed it before they give an order with the same id again. */
  title?: Movement | string;
  /**
   * Everything that has to happen before the order, such as a check. If it fails nothing has been sent, so the order counts as
   * refused.
   */
  prepare?(): Promise<P>;
  /** Must call the operation right away, and pass on its answer or failure unchanged. */
  send(prepared: P): Promise<A>;
  /**
   * The bank's identifier for this order. If the outcome is unknown, an order with the same id is never sent again, only looked
   * up. It only names what is moved. With more in it, an order that was changed a little would be a new one, and the money could move twice.
   */
  id?(prepared: P): string;
  /**
   * Asks the bank what became of the order. `told` is the answer to the order, if there was one. Return undefined or throw if the
   * bank doesn't know the order: it may still arrive, so that isn't a refusal.
   */
  lookUp?(prepared: P, told?: NoInfer<A>): Promise<NoInfer<A> | undefined>;
  /** The bank has accepted the order but not finished it. It is looked up for a while, and the last answer counts as done. */
  isUnderWay?(answer: NoInfer<A>): boolean;
  /** For systems that answer with 200 even when they refuse. What cards and loans use is known already, see `Effect`. */
  refusalIn?(answer: NoInfer<A>): KovError | undefined;
}

export const NOT_SENT = 'Nada foi enviado. Confira sua conexão e tente de novo.';
/** Time limit for all look-ups of an order, because the customer is waiting. */
export const LOOK_UP_TIME = 20_000;
const PATIENCE = { count: 5, interval: 1500, within: LOOK_UP_TIME };

/** Orders whose outcome is unknown: their ids, and what they are about. */
const uncertain = new Map<string, string | undefined>();
onLoginEnd(() => uncertain.clear());

/** Sends an order and finds out how it ended. It shows nothing and never throws. Screens use `order` or `sign` instead. */
export async function settle<A, P = void>(order: Order<A, P>): Promise<Ending<A>> {
  const login = currentLogin();
  let ready: { prepared: P; id?: string };
  try {
    const prepared = (await order.prepare?.()) as P;
    ready = { prepared, id: order.id?.(prepared) };
  } catch (failure) {
    return login.isOver ? GIVEN_UP : { kind: 'refused', error: notSent(failure) };
  }
  const isOffline = await KovRNConnection.isOffline().catch(() => false);
  if (login.isOver) return GIVEN_UP;

  const { prepared, id } = ready;
  const hasLeft = id !== undefined && uncertain.has(id);
  const title = order.title && labelOf(order.title);
  const former = hasLeft ? uncertain.get(id) : title;
  // Without a connection, don't even try: the outcome would be reported as unknown.
  if (!hasLeft && isOffline) return { kind: 'refused', error: new KovError(NOT_SENT) };
  if (id) uncertain.set(id, former);
  const first: Ending<A> = hasLeft ? { kind: 'unknown', told: new KovError(NOT_REPEATED) } : await deliver(order, prepared);
  const ending = await follow(order, prepared, first, login).catch((failure) => endingOfFailure(failure));
  if (login.isOver) return GIVEN_UP;
  if (id && ending.kind !== 'unknown') uncertain.delete(id);
  return ending.kind === 'done' && former !== title ? { kind: 'unknown', told: doneBefore(former) } : ending;
}

/** Without this, customers who have checked as advised would do it again and again, and nothing would ever be sent. */
export const NOT_REPEATED =
  'Ainda não sabemos se o que você confirmou antes foi concluído, por isso nada foi enviado agora. Se não tiver sido feito, saia da sua conta, entre de novo e repita.';

/**
 * The bank has carried out what was confirmed first, and not what the customer has changed it to. This isn't a refusal: customers who stay
 * on the screen would press again, and pay twice.
 */
const doneBefore = (former = '') =>
  new KovError('O que você confirmou antes já foi feito', { subject: `Foi feito: “${former}”. A mudança não foi enviada.` });

/**
 * Sends several orders one after the other with the same password, and returns an ending for each: `sign({ title, send: (password) =>
 * settleEach(slips.map((slip) => payment(slip, password))) })`.
 */
export async function settleEach<A, P = void>(orders: Order<A, P>[]): Promise<Ending<A>[]> {
  const login = currentLogin();
  const endings: Ending<A>[] = [];
  let isStopped = false;
  for (const order of orders) {
    const ending: Ending<A> = isStopped || login.isOver ? GIVEN_UP : await settle(order);
    // Stop after a wrong password, because otherwise one typing error would use up all attempts, and if only a `wayOut` helps.
    if (ending.kind === 'refused' && (isWrongPassword(ending.error) || wayOut(ending.error))) {
      if (endings.every(({ kind }) => kind === 'refused')) throw ending.error;
      isStopped = true;
    }
    endings.push(ending);
  }
  return endings;
}

const UNANSWERED = [CONNECTION_ERROR_MESSAGE, TIMEOUT_ERROR_MESSAGE, UNKNOWN_OUTCOME_MESSAGE, GENERAL_ERROR_MESSAGE];

/** The error came before the order was sent, so its message must not suggest that something may have been paid. */
function notSent(failure: unknown): KovError {
  if (!(failure instanceof KovError)) return new KovError(customerText(failure));
  if (!failure.nothingDone && UNANSWERED.includes(failure.title)) return new KovError(NOT_SENT);
  return Object.assign(failure, { wasChanging: false });
}

async function deliver<A, P>({ send, refusalIn = usualRefusal }: Order<A, P>, prepared: P): Promise<Ending<A>> {
  try {
    const answer = await send(prepared);
    if (isEmpty(answer)) return { kind: 'unknown' };
    const refusal = refusalIn(answer);
    return refusal && !isAboutAccess(refusal) && mayRepeat(answer)
      ? { kind: 'unknown', bankText: refusal.bankText }
      : { kind: 'done', answer };
  } catch (failure) {
    return endingOfFailure(failure);
  }
}

const usualRefusal = (answer: unknown) => noEffectIn(answer as Effect);

const isEmpty = (answer: unknown) =>
  answer === undefined || answer === null || (JSON.stringify(answer) === '{}' && !hasContent(answer));

/** Looks up an order whose answer was lost or isn't final. Returns the best information available. */
async function follow<A, P>(order: Order<A, P>, prepared: P, first: Ending<A>, login: Login): Promise<Ending<A>> {
  if (first.kind === 'refused') return first;
  const { lookUp, isUnderWay, refusalIn = usualRefusal } = order;
  const told = first.kind === 'done' ? first.answer : undefined;
  let known = told;
  const isSettled = () => known !== undefined && !isUnderWay?.(known);

  if (lookUp && !isSettled() && !login.isOver) {
    const ask = async () => {
      const found = await lookUp(prepared, told);
      if (!isEmpty(found)) known = found;
    };
    // A failed look-up says nothing about the order.
    await poll(ask, isSettled, PATIENCE).catch(() => {});
  }
  if (known === undefined) return first;
  const error = refusalIn(known);
  return error ? { kind: 'refused', error } : { kind: 'done', answer: known };
}
