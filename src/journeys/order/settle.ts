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
import { currentLogin } from '@/core/user';
import type { Movement } from '../movement/movement';
import { wayOut } from '../task/wayOut';
import { type Effect, noEffectIn } from './effect';
import { type Ending, endingOfFailure, GIVEN_UP, isWrongPassword } from './ending';
import { noteCarriedOut, remember } from './mayOrder';
import { type Patience, poll } from './poll';

/** Something that the bank must do exactly once. `A` is the type of its answer, and `P` that of the result of `prepare`. */
export interface Order<A, P = void> {
  /**
   * What the customer confirms. After a lost answer they read it, and are asked before they give another order with the same title, or a
   * movement with the same payee. So it has to name the thing: not only the price of an insurance, but also the car.
   */
  title?: Movement | string;
  /**
   * Leads to where customers can see whether the order was carried out, in case nobody knows. False if it can safely be repeated: they then
   * stay, so the screen has to load what the order changes. If it returns true, the next screen says that nobody knows, and there's no alert.
   */
  leave?: false | ((bankText?: string) => unknown);
  /**
   * Everything that has to happen before the order, such as a check. If it fails nothing has been sent, so the order counts as
   * refused.
   */
  prepare?(): Promise<P>;
  /** Must call the operation right away, and pass on its answer or failure unchanged. */
  send(prepared: P): Promise<A>;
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

/** Sends an order and finds out how it ended. It shows nothing and never throws. Screens use `order` or `sign` instead. */
export async function settle<A, P = void>(order: Order<A, P>): Promise<Ending<A>> {
  const login = currentLogin();
  let prepared: P;
  try {
    prepared = (await order.prepare?.()) as P;
  } catch (failure) {
    return login.isOver ? GIVEN_UP : { kind: 'refused', error: notSent(failure) };
  }
  const isOffline = await KovRNConnection.isOffline().catch(() => false);
  if (login.isOver) return GIVEN_UP;
  // Without a connection, don't even try: the outcome would be reported as unknown.
  if (isOffline) return { kind: 'refused', error: new KovError(NOT_SENT) };

  const first = await deliver(order, prepared);
  const findOut = async (patience = PATIENCE) =>
    login.isOver ? GIVEN_UP : follow(order, prepared, first, patience).catch((failure) => endingOfFailure(failure));
  const ending = await findOut();
  if (login.isOver) return GIVEN_UP;
  // The answer of `settleEach` is a list of endings, each of which has already come through here.
  if (ending.kind === 'done' && !Array.isArray(ending.answer)) noteCarriedOut();
  if (ending.kind === 'unknown' && order.title && order.leave !== false)
    remember(order.title, () => findOut({ ...PATIENCE, count: 1 }));
  return ending;
}

/** Several orders one after the other with the same password. */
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
      ? { kind: 'unknown', bankText: refusal.bankText, mayRepeat: true }
      : { kind: 'done', answer };
  } catch (failure) {
    return endingOfFailure(failure);
  }
}

const usualRefusal = (answer: unknown) => noEffectIn(answer as Effect);

const isEmpty = (answer: unknown) =>
  answer === undefined || answer === null || (JSON.stringify(answer) === '{}' && !hasContent(answer));

/** Looks up an order whose answer was lost or isn't final. Returns the best information available. */
async function follow<A, P>(order: Order<A, P>, prepared: P, first: Ending<A>, patience: Patience): Promise<Ending<A>> {
  if (first.kind === 'refused') return first;
  const { lookUp, isUnderWay, refusalIn = usualRefusal } = order;
  const told = first.kind === 'done' ? first.answer : undefined;
  let known = told;
  const isSettled = () => known !== undefined && !isUnderWay?.(known);

  if (lookUp && !isSettled()) {
    const ask = async () => {
      const found = await lookUp(prepared, told);
      if (!isEmpty(found)) known = found;
    };
    // A failed look-up says nothing about the order.
    await poll(ask, isSettled, patience).catch(() => {});
  }
  if (known === undefined) return first;
  const error = refusalIn(known);
  return error ? { kind: 'refused', error } : { kind: 'done', answer: known };
}
