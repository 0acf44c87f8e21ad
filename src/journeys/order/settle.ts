import {
  CONNECTION_ERROR_MESSAGE,
  customerText,
  GENERAL_ERROR_MESSAGE,
  KovError,
  lacksConnection,
  TIMEOUT_ERROR_MESSAGE,
  UNKNOWN_OUTCOME_MESSAGE,
} from '@/core/errors';
import { asOrder, hasContent } from '@/core/request';
import { KovRNConnection } from '@/core/shell';
import { currentLogin, onLoginEnd } from '@/core/user';
import { type Ending, endingOfFailure, GIVEN_UP } from './ending';
import { nameOf, remember } from './lostOrders';
import type { Order } from './order';
import { type Patience, poll } from './poll';

export const NOT_SENT = 'Nada foi enviado. Confira sua conexão e tente de novo.';
/** Time limit for all look-ups of an order, because the customer is waiting. */
export const LOOK_UP_TIME = 20_000;
const PATIENCE = { count: 5, interval: 1500, within: LOOK_UP_TIME };

/** What the bank showed before each order that it has carried out in this login, by the order's name. */
const shownBefore = new Map<string, string[]>();
onLoginEnd(() => shownBefore.clear());

/** Sends an order and finds out how it ended. It shows nothing and never throws. Screens use `order` or `sign` instead. */
export async function settle<A, P = void>(order: Order<A, P>): Promise<Ending<A>> {
  const login = currentLogin();
  let prepared: P;
  try {
    prepared = (await order.prepare?.()) as P;
  } catch (failure) {
    return login.isOver ? GIVEN_UP : noted('prepare', { kind: 'refused', error: notSent(failure) });
  }
  const isOffline = await KovRNConnection.isOffline().catch(() => false);
  if (login.isOver) return GIVEN_UP;
  // Without a connection, don't even try: the outcome would be reported as unknown.
  if (isOffline) return noted('offline', { kind: 'refused', error: new KovError(NOT_SENT) });

  const title = !order.repeatable && order.title;
  const name = nameOf(title || '');
  const { before } = Object(prepared);
  const shown = [...(shownBefore.get(name) ?? []), JSON.stringify(before)];
  // Each order changes what the bank shows. If that was the same before two equal ones, the bank is behind, and a look-up may find the former
  // one instead.
  const isBehind = title && before !== undefined && new Set(shown).size < shown.length;

  let first: Ending<A> = { kind: 'unknown' };
  const findOut = async (patience = PATIENCE) => {
    if (login.isOver) return GIVEN_UP;
    return isBehind && first.kind === 'unknown' ? first : follow(order, prepared, first, patience).catch(endingOfFailure);
  };
  const noteEnding = title ? await remember(title, order.customer, () => findOut({ ...PATIENCE, count: 1 })) : undefined;
  if (login.isOver) return GIVEN_UP;
  first = noted('send', await asOrder(() => order.send(prepared)).then(endingIn, endingOfFailure));
  const ending = noted('ending', await findOut());
  if (login.isOver) return GIVEN_UP;
  noteEnding?.(ending);
  if (ending.kind === 'done') shownBefore.set(name, shown);
  return ending;
}

/** Tells developers what has become of an order, and nothing about its content. */
function noted<A>(step: string, ending: Ending<A>): Ending<A> {
  if (__DEV__) console.info(`Order, ${step}: ${ending.kind}`);
  return ending;
}

const NOT_NOW = 'Nada foi enviado, porque o banco não respondeu como devia. Tente de novo mais tarde.';
const UNANSWERED = [CONNECTION_ERROR_MESSAGE, TIMEOUT_ERROR_MESSAGE, UNKNOWN_OUTCOME_MESSAGE, GENERAL_ERROR_MESSAGE];

/** The error came before the order was sent, so its message must not suggest that something may have been paid. */
function notSent(failure: unknown): KovError {
  if (!(failure instanceof KovError)) return new KovError(customerText(failure));
  if (!failure.nothingDone && UNANSWERED.includes(failure.title))
    return new KovError(lacksConnection(failure) ? NOT_SENT : NOT_NOW);
  return Object.assign(failure, { wasChanging: false });
}

/** An answer without content doesn't prove anything. */
function endingIn<A>(answer: A | KovError | undefined): Ending<A> {
  if (answer instanceof KovError) return { kind: 'refused', error: answer };
  const isEmpty = answer === undefined || answer === null || (JSON.stringify(answer) === '{}' && !hasContent(answer));
  return isEmpty ? { kind: 'unknown' } : { kind: 'done', answer };
}

/**
 * Looks up an order whose answer was lost or isn't final. Returns the best information available. If that still isn't final, nobody knows
 * whether the bank has refused the order since.
 */
async function follow<A, P>({ lookUp, isUnderWay }: Order<A, P>, prepared: P, first: Ending<A>, patience: Patience) {
  let latest = first;
  const isOpen = () => latest.kind === 'done' && Boolean(isUnderWay?.(latest.answer));
  const isSettled = () => latest.kind !== 'unknown' && !isOpen();
  const ask = async () => {
    const found = await lookUp?.(prepared, first.kind === 'done' ? first.answer : undefined);
    if (found instanceof KovError) latest = { kind: 'refused', error: found };
    else if (found) latest = { kind: 'done', answer: found };
  };
  // A failed look-up says nothing about the order.
  if (!isSettled() && lookUp) await poll(ask, isSettled, patience).catch(() => {});
  return isOpen() ? ({ kind: 'unknown' } as const) : latest;
}
