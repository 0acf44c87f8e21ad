import { isOffline } from '@/core/device';
import { customerText, KovError } from '@/core/errors';
import { hasContent } from '@/core/request';
import { currentLogin, type Login, onLoginEnd } from '@/core/user';
import { type Ending, endingOfFailure, GIVEN_UP, isWrongPassword } from './ending';
import { type Patience, poll } from './poll';

/** What the bank is told to do once and only once. `A` is its answer, `P` what `prepare` gives. */
export interface Order<A, P = void> {
  /** All that comes before the order itself, such as a consult. Nothing has left yet, so its failure is a refusal. */
  prepare?(): Promise<P>;
  /** Calls the operation at once, and gives its answer and its failure as they come. */
  send(prepared: P): Promise<A>;
  /** The bank's name for this one order. After an unknown ending it is never sent again, only looked up. */
  id?(prepared: P): string;
  /**
   * Asks once what became of the order; `told` is the answer to the order itself, if one came. Gives nothing, or fails, while
   * the bank knows of no such order: that is no refusal, for the order may still arrive.
   */
  lookUp?(prepared: P, told?: NoInfer<A>): Promise<NoInfer<A> | undefined>;
  patience?: Pick<Patience, 'count' | 'interval'>;
  /** The bank has the order but hasn't finished it: it is looked up for a while, and is done with the last answer. */
  isUnderWay?(answer: NoInfer<A>): boolean;
  /** For a bank that refuses inside an answer. */
  refusalIn?(answer: NoInfer<A>): KovError | undefined;
  /** Texts by which this operation says that it has done nothing, even under a 5xx. */
  refusals?: string[];
}

export const NOT_SENT = 'Nada foi enviado. Confira sua conexão e tente de novo.';
/** For all questions about one order together: the customer waits in front of a covered screen. */
export const LOOK_UP_TIME = 20_000;
const PATIENCE = { count: 5, interval: 1500 };

/** The identifiers of the orders that have left and have no certain ending. */
const uncertain = new Set<string>();
onLoginEnd(() => uncertain.clear());

/** Sends an order and finds out how it ended. It shows nothing and never fails: screens use `order` or `sign`. */
export async function settle<A, P = void>(order: Order<A, P>): Promise<Ending<A>> {
  const login = currentLogin();
  let prepared: P;
  try {
    prepared = (await order.prepare?.()) as P;
  } catch (failure) {
    return login.isOver ? GIVEN_UP : { kind: 'refused', error: notSent(failure) };
  }
  if (login.isOver) return GIVEN_UP;

  const id = order.id?.(prepared);
  const hasLeft = id !== undefined && uncertain.has(id);
  // Sent into a line that is known to be dead, it would end as unknown for no reason.
  if (!hasLeft && isOffline()) return { kind: 'refused', error: new KovError(NOT_SENT) };
  if (id) uncertain.add(id);
  const first: Ending<A> = hasLeft ? { kind: 'unknown' } : await deliver(order, prepared);
  const ending = await follow(order, prepared, first, login);
  if (login.isOver) return GIVEN_UP;
  if (id && ending.kind !== 'unknown') uncertain.delete(id);
  return ending;
}

/**
 * Several orders under one signature, one after the other, each with an ending of its own:
 * `sign({ title, showsEnding: false, send: (password) => settleEach(slips.map((slip) => payment(slip, password))) })`.
 */
export async function settleEach<A, P = void>(orders: Order<A, P>[]): Promise<Ending<A>[]> {
  const login = currentLogin();
  const endings: Ending<A>[] = [];
  let isStopped = false;
  for (const order of orders) {
    const ending: Ending<A> = isStopped || login.isOver ? GIVEN_UP : await settle(order);
    // Sent with each of them, one mistyped password would use up all tries.
    if (ending.kind === 'refused' && isWrongPassword(ending.error)) {
      if (endings.every(({ kind }) => kind === 'refused')) throw ending.error;
      isStopped = true;
    }
    endings.push(ending);
  }
  return endings;
}

/** A question that got no answer has paid nothing, so the customer isn't sent to look whether it has. */
function notSent(failure: unknown): KovError {
  if (!(failure instanceof KovError)) return new KovError(customerText(failure));
  return failure.outcomeUnknown && !failure.bankText ? new KovError(NOT_SENT) : failure;
}

async function deliver<A, P>({ send, refusals }: Order<A, P>, prepared: P): Promise<Ending<A>> {
  try {
    const answer = await send(prepared);
    return isEmpty(answer) ? { kind: 'unknown' } : { kind: 'done', answer };
  } catch (failure) {
    return endingOfFailure(failure, refusals);
  }
}

const isEmpty = (answer: unknown) =>
  answer === undefined || answer === null || (JSON.stringify(answer) === '{}' && !hasContent(answer));

/** Asks the bank about an order whose answer was lost or isn't the last word, and gives the best that is known then. */
async function follow<A, P>(order: Order<A, P>, prepared: P, first: Ending<A>, login: Login): Promise<Ending<A>> {
  if (first.kind === 'refused') return first;
  const { lookUp, isUnderWay, refusalIn, patience = PATIENCE } = order;
  const told = first.kind === 'done' ? first.answer : undefined;
  let known = told;
  const isSettled = () => known !== undefined && !isUnderWay?.(known);

  if (lookUp && !isSettled() && !login.isOver) {
    const ask = async () => {
      const found = await lookUp(prepared, told);
      if (!isEmpty(found)) known = found;
    };
    // A question that fails says nothing of the order.
    await poll(ask, isSettled, { ...patience, within: LOOK_UP_TIME }).catch(() => {});
  }
  if (known === undefined) return first;
  const error = refusalIn?.(known);
  return error ? { kind: 'refused', error } : { kind: 'done', answer: known };
}
