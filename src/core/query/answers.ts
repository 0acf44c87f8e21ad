import { GENERAL_ERROR_MESSAGE, KovError } from '@/core/errors';
import { queryClient } from './client';
import { changesSoFar } from './freshness';
import { EVER, isOld, Kept } from './kept';

/**
 * Screens send their questions whenever they are drawn, so a question mustn't change anything. If it does, TypeScript shows this
 * text. It can't see what an `async` function sends.
 */
export interface Harmless<But = false> {
  readonly changes?: false | But | 'Send what changes something with `order` or `run`, when the customer presses a button';
}

/**
 * A declared operation, or a function that combines several. Answers are cached under the function itself and its input. So
 * define the function outside of components, and pass only plain data.
 */
export interface Question<Q, A> {
  (input: Q): Promise<A> & Harmless;
  /** Only set for declared operations. */
  readonly path?: string;
  readonly isLasting?: boolean;
  readonly keyOf?: (input: Q) => unknown;
}

/** Use this for data that doesn't change until the next login, such as a list of countries or the texts of a screen. */
export const lasting = <F extends (...input: any[]) => Promise<unknown>>(question: F) =>
  Object.assign(question, { isLasting: true as const });

/**
 * Use this if the input contains more than the answer depends on, for example the functions of a draft. `keyOf` returns the part
 * that matters, as plain data. Inputs with the same key share an answer.
 */
export const keyedBy = <Q, A>(keyOf: (input: Q) => unknown, question: (input: Q) => Promise<A>) =>
  Object.assign(question, { keyOf });

type InputOf<Q> = undefined extends Q ? [input?: Q] : [input: Q];

const names = new WeakMap<object, string>();
let count = 0;

/** Each function gets its own name, even if two call the same operation and read its answer differently. */
export function nameOf(question: { name: string; path?: string }): string {
  let name = names.get(question);
  if (!name) {
    count += 1;
    name = `${question.path ?? question.name} ${count}`;
    names.set(question, name);
  }
  return name;
}

const keyOf = (question: Question<any, unknown>, input?: unknown) =>
  input === undefined ? [nameOf(question)] : [nameOf(question), question.keyOf ? question.keyOf(input) : input];

/** Screens share an answer. If one of them changed it, for example with `reverse()`, all would show something else with each drawing. */
function freeze(answer: unknown): void {
  const isPlain = Array.isArray(answer) || Object.getPrototypeOf(answer ?? '') === Object.prototype;
  if (isPlain && !Object.isFrozen(answer)) Object.values(Object.freeze(answer) as object).forEach(freeze);
}

async function askOnce<A>(ask: () => Promise<A>, asOf = changesSoFar()): Promise<Kept<A>> {
  const answer = await ask();
  // Without a value the screen would look as if it were still loading.
  if (answer === undefined) throw new KovError(GENERAL_ERROR_MESSAGE);
  if (__DEV__) freeze(answer);
  return new Kept(answer, asOf);
}

/**
 * If something has changed while the request was under way, its answer may be outdated, so it is sent once more. On a slow
 * connection, that can happen several times in a row.
 */
export async function askUntilCurrent<A>(ask: () => Promise<A>): Promise<Kept<A>> {
  let kept = await askOnce(ask);
  for (let count = 1; count < MOST_TRIES && isOld(kept); count += 1) kept = await askOnce(ask);
  return kept;
}
const MOST_TRIES = 5;

/** For what never has to be requested again once it's there. */
export const askForEver = <A>(ask: () => Promise<A>): Promise<Kept<A>> => askOnce(ask, EVER);

/** What the query library has to know about a question. The rest is the same for all: see `queryClient`. */
export const queryOf = <Q, A>(question: Question<Q, A>, input: Q) => ({
  queryKey: keyOf(question, input),
  // Without an input nothing is passed, not even `undefined`. Whatever an operation receives is sent to the bank.
  queryFn() {
    const ask = input === undefined ? () => (question as Question<void, A>)() : () => question(input);
    return question.isLasting ? askForEver(ask) : askUntilCurrent(ask);
  },
  gcTime: question.isLasting ? Number.POSITIVE_INFINITY : undefined,
});

/** Requests an answer outside of a component. If it has just been loaded, the cached one is returned. */
export const fetchAnswer = async <Q, A>(question: Question<Q, A>, ...[input]: InputOf<NoInfer<Q>>): Promise<A> =>
  (await queryClient.fetchQuery<Kept<A>>(queryOf(question, input as Q))).answer;

/**
 * Like `fetchAnswer`, but a cached answer of any age is returned at once, unless something has changed since then. Use it if the
 * customer has just seen the answer and would have to wait for the next screen.
 */
export const answerAtHand = async <Q, A>(question: Question<Q, A>, ...input: InputOf<NoInfer<Q>>): Promise<A> =>
  knownAnswer(question, ...input) ?? fetchAnswer(question, ...input);

/**
 * Requests an answer again, even if it has just been loaded. Use it for data that is stored on the phone. The bank's data is
 * reloaded automatically.
 */
export async function reloadAnswer<Q, A>(question: Question<Q, A>, ...[input]: InputOf<NoInfer<Q>>): Promise<A> {
  const query = queryOf(question, input as Q);
  await queryClient.cancelQueries(query);
  return (await queryClient.fetchQuery<Kept<A>>({ ...query, staleTime: 0 })).answer;
}

/** Requests an answer before it is needed, for example in a screen's `askAhead`. Errors are left to the screen. */
export const prefetchAnswer = <Q, A>(question: Question<Q, A>, ...[input]: InputOf<NoInfer<Q>>): Promise<void> =>
  queryClient.prefetchQuery(queryOf(question, input as Q));

/** Returns the cached answer, unless something has changed since then. */
export function knownAnswer<Q, A>(question: Question<Q, A>, ...[input]: InputOf<NoInfer<Q>>): A | undefined {
  const kept = queryClient.getQueryData<Kept<A>>(keyOf(question, input));
  return isOld(kept) ? undefined : kept?.answer;
}

/** Changes an answer on the screen immediately, before it is reloaded. */
export function changeAnswer<Q, A>(question: Question<Q, A>, input: Q, change: (known: A) => A): void {
  queryClient.setQueryData<Kept<A>>(
    keyOf(question, input),
    (kept) => kept && new Kept(change(kept.answer), Math.max(kept.asOf, changesSoFar())),
  );
}
