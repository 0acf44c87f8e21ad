import { replaceEqualDeep } from '@tanstack/react-query';
import { GENERAL_ERROR_MESSAGE, KovError } from '@/core/errors';
import { queryClient } from './client';
import { A_MOMENT, changesSoFar } from './freshness';

/**
 * A question to the bank: a declared operation, or a function that puts several together. Answers are kept by the question
 * itself and its input. So it stands outside of components, and its input is plain data.
 */
export interface Question<Q, A> {
  (input: Q): Promise<A>;
  /** Of an operation. */
  readonly path?: string;
  readonly isLasting?: boolean;
}

/** For what stays the same as long as somebody is logged in, such as a list of countries or the texts of a screen. */
export const lasting = <F extends (...input: any[]) => Promise<unknown>>(question: F) =>
  Object.assign(question, { isLasting: true as const });

/** What follows a question: nothing where it has no input. */
export type InputOf<Q> = undefined extends Q ? [input?: Q] : [input: Q];

export class Kept<A = unknown> {
  constructor(
    readonly answer: A,
    /** What may have changed at the bank before it was asked. */
    readonly asOf = changesSoFar(),
    readonly at = Date.now(),
  ) {}
}

export const isOld = (kept?: Kept) => kept !== undefined && kept.asOf < changesSoFar();

const names = new WeakMap<object, string>();
let count = 0;

/** Two questions never share a name, also where both ask the same operation and read it differently. */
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
  input === undefined ? [nameOf(question)] : [nameOf(question), input];

/** An answer that tells the same as the former one gives way to it: nothing is drawn anew, and no effect runs again. */
export function keepEqual(former: unknown, next: unknown): unknown {
  if (former instanceof Kept && next instanceof Kept) return new Kept(keepEqual(former.answer, next.answer), next.asOf, next.at);
  return replaceEqualDeep(former, next) === former ? former : next;
}

async function askOnce<A>(ask: () => Promise<A>): Promise<Kept<A>> {
  const asOf = changesSoFar();
  const answer = await ask();
  // Nothing would look like an answer that is still on its way.
  if (answer === undefined) throw new KovError(GENERAL_ERROR_MESSAGE);
  return new Kept(answer, asOf);
}

/** Asks once more where something has changed before the answer came: it may tell of before. */
export async function put<A>(ask: () => Promise<A>): Promise<Kept<A>> {
  const kept = await askOnce(ask);
  return isOld(kept) ? askOnce(ask) : kept;
}

/** How the library is told of a question. */
export const queryOf = <Q, A>(question: Question<Q, A>, input: Q) => ({
  queryKey: keyOf(question, input),
  // A question without an input gets nothing at all: an operation would send it to the bank.
  queryFn: () => put(input === undefined ? () => (question as Question<void, A>)() : () => question(input)),
  staleTime: ({ state }: { state: { data?: Kept } }) =>
    question.isLasting ? Number.POSITIVE_INFINITY : isOld(state.data) ? 0 : A_MOMENT,
  structuralSharing: keepEqual,
  meta: { isLasting: question.isLasting === true },
});

/** The bank's answer. One that came a moment ago is taken as it is, and the screens that show it get a new one too. */
export const fetchAnswer = async <Q, A>(question: Question<Q, A>, ...[input]: InputOf<NoInfer<Q>>): Promise<A> =>
  (await queryClient.fetchQuery<Kept<A>>(queryOf(question, input as Q))).answer;

/** Asks before anybody waits for it, such as in a screen's `askAhead`. The screen itself tells of a failure. */
export const prefetchAnswer = <Q, A>(question: Question<Q, A>, ...[input]: InputOf<NoInfer<Q>>): Promise<void> =>
  queryClient.prefetchQuery(queryOf(question, input as Q));

/** What is known already. Only for what may be a little old, or absent. */
export const knownAnswer = <Q, A>(question: Question<Q, A>, ...[input]: InputOf<NoInfer<Q>>): A | undefined =>
  queryClient.getQueryData<Kept<A>>(keyOf(question, input))?.answer;

/** For what an operation's own answer tells of the new state: it is shown at once, and asked for again as everything is. */
export function changeAnswer<Q, A>(question: Question<Q, A>, input: Q, change: (known: A) => A): void {
  queryClient.setQueryData<Kept<A>>(keyOf(question, input), (kept) => kept && new Kept(change(kept.answer)));
}
