import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { useContext, useEffect, useState } from 'react';
import { type Question, queryOf } from './answers';
import { queryClient } from './client';
import { SightContext } from './freshness';
import { useVisit } from './useVisit';

export interface AnswerOptions<A, D> {
  /** False: it isn't asked yet. */
  enabled?: boolean;
  /** Takes from the answer what the screen shows. */
  select?(answer: A): D;
  /** The visit begins without what a former one has shown. For an answer that fills a form. */
  isAnew?: boolean;
  /** Milliseconds after which it is asked again while the customer looks on. False once that is over. */
  every?(answer: D | undefined): number | false;
}

/** What a screen knows of an answer. `Loaded` draws it. */
export interface Answered<A> {
  /** Absent until there is an answer that may be shown. It stays while the bank is asked again. */
  readonly data: A | undefined;
  /** Why the last try has failed. */
  readonly error: Error | null;
  readonly isFetching: boolean;
  /** It is asked, and there is nothing to show yet. */
  readonly isLoading: boolean;
  refetch(options?: { cancelRefetch?: boolean }): Promise<{ data: A | undefined; error: Error | null }>;
}

type Given<Q, Options> = undefined extends Q ? [input?: Q | null, options?: Options] : [input: Q | null, options?: Options];
type AllOfIt<A> = AnswerOptions<A, A> & { select?: undefined };

/**
 * The bank's answer to a question, for a screen: `useAnswer(findReceipt, { id })`. As long as the input is null nothing is asked.
 *
 * It is asked again when the screen comes back into sight, and after something has changed. Whoever shows it gets the new
 * answer, and keeps the former one until then.
 */
export function useAnswer<Q, A>(question: Question<Q, A>, ...given: Given<NoInfer<Q>, AllOfIt<A>>): Answered<A>;
export function useAnswer<Q, A, D>(question: Question<Q, A>, ...given: Given<NoInfer<Q>, AnswerOptions<A, D>>): Answered<D>;
export function useAnswer<Q, A, D>(
  question: Question<Q, A>,
  given?: Q | null,
  { enabled = true, select, isAnew, every }: AnswerOptions<A, D> = {},
): Answered<D> {
  const { isTurn, mayShow } = useVisit({ isAnew, isWanted: enabled && given !== null });
  const result = useQuery(
    {
      ...queryOf(question, (given ?? undefined) as Q),
      enabled: isTurn,
      select: (kept) => (question.isLasting || mayShow(kept) ? ((select ? select(kept.answer) : kept.answer) as D) : undefined),
      refetchOnWindowFocus: true,
    },
    queryClient,
  );
  const answered = answeredBy(result);
  useEvery(every?.(answered.data) ?? false, answered.refetch);
  return answered;
}

/** Only what a screen reads of it makes the screen draw itself anew. */
const answeredBy = <D>(result: UseQueryResult<D | undefined>): Answered<D> => ({
  get data() {
    return result.data;
  },
  get error() {
    // A failure of before is no answer to the new try.
    return result.error && result.data === undefined && result.isFetching ? null : result.error;
  },
  get isFetching() {
    return result.isFetching;
  },
  get isLoading() {
    return result.data === undefined && result.isFetching;
  },
  refetch: result.refetch,
});

function useEvery(pause: number | false, refetch: Answered<unknown>['refetch']) {
  const isInSight = useContext(SightContext);
  useEffect(() => {
    if (pause === false) return;
    const timer = setInterval(() => isInSight() && void refetch({ cancelRefetch: false }), pause);
    return () => clearInterval(timer);
  }, [pause, refetch, isInSight]);
}

let visits = 0;

interface OnceOptions {
  enabled?: boolean;
  /** Plain data. When it changes, it is asked anew. */
  of?: unknown;
}

/**
 * For what the bank prepares for one visit of a screen, such as a simulation, a quotation or a proof: it is asked once,
 * whatever changes meanwhile. `load` may use all that the screen knows.
 */
export function useAskedOnce<A>(load: () => Promise<A>, { enabled, of }: OnceOptions = {}): Answered<A> {
  const [visit] = useState(() => {
    visits += 1;
    return visits;
  });
  return answeredBy(
    useQuery(
      { queryKey: ['visit', visit, of], queryFn: load, enabled, staleTime: Infinity, meta: { isLasting: true } },
      queryClient,
    ),
  );
}
