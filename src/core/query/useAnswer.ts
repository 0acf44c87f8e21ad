import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { useContext, useEffect, useEffectEvent, useId, useRef } from 'react';
import { lacksConnection } from '@/core/errors';
import { askForEver, type Harmless, type Question, queryOf } from './answers';
import { queryClient } from './client';
import { SightContext } from './freshness';
import { isOld } from './kept';
import { useVisit } from './useVisit';

export interface AnswerOptions<A, D> {
  /** Set it to false to wait with the request. */
  enabled?: boolean;
  /** Converts the answer for the screen. */
  select?(answer: A): D;
  /** Reload the answer regularly while the screen is visible. Returns the interval in milliseconds, or false to stop. */
  every?(answer: D | undefined): number | false;
}

/** Pass it to `Loaded`, or use its members. */
export interface Answered<A> {
  /** Undefined until the first answer has arrived. It is kept during a reload. */
  readonly data: A | undefined;
  /** Why there is no data. If only a reload fails, it stays null, and the customer keeps what is on the screen. */
  readonly error: Error | null;
  /** Why the data couldn't be reloaded. Only use it for data that must not be shown if it may be old, such as a price. */
  readonly reloadError: Error | null;
  readonly isFetching: boolean;
  /** Something has changed at the bank since the data was requested. */
  readonly isOutdated: boolean;
  /** The first request is under way, so there is nothing to show yet. */
  readonly isLoading: boolean;
  refetch(options?: { cancelRefetch?: boolean; throwOnError?: boolean }): Promise<{ data: A | undefined; error: Error | null }>;
}

type Given<Q, Options> = undefined extends Q ? [input?: Q | null, options?: Options] : [input: Q | null, options?: Options];
type AllOfIt<A> = AnswerOptions<A, A> & { select?: undefined };

/**
 * Loads data from the bank for a component: `useAnswer(findReceipt, { id })`. Pass null as the input if it isn't known yet.
 *
 * The data is reloaded when the customer returns to the screen or to the app, after every change, and when a lost connection is back.
 * Features don't have to do anything for that. Until the new data arrives the old data stays on the screen.
 */
export function useAnswer<Q, A>(question: Question<Q, A>, ...given: Given<NoInfer<Q>, AllOfIt<A>>): Answered<A>;
export function useAnswer<Q, A, D>(question: Question<Q, A>, ...given: Given<NoInfer<Q>, AnswerOptions<A, D>>): Answered<D>;
export function useAnswer<Q, A, D>(
  question: Question<Q, A>,
  given?: Q | null,
  { enabled = true, select, every }: AnswerOptions<A, D> = {},
): Answered<D> {
  useSameQuestion(question);
  const { isTurn, mayShow } = useVisit(enabled && given !== null);
  const query = queryOf(question, (given ?? undefined) as Q);
  const result = useQuery(
    {
      ...query,
      enabled: isTurn,
      select: (kept) => (mayShow(kept) ? ((select ? select(kept.answer) : kept.answer) as D) : undefined),
    },
    queryClient,
  );
  const answered = answeredBy(result, () => isOld(queryClient.getQueryData(query.queryKey)));
  useEvery(every, answered);
  return answered;
}

/** More than any component has questions to choose from. */
const TOO_MANY = 10;

/** A function that is created while drawing is a new question each time, so the component would never stop asking the bank. */
function useSameQuestion(question: Question<any, unknown>) {
  const asked = useRef(new Set<unknown>());
  useEffect(() => {
    if (asked.current.add(question).size > TOO_MANY)
      throw new TypeError('Define the function that is passed to useAnswer outside of the component');
  }, [question]);
}

/**
 * A component is only drawn again when a member changes that has been read. Data and error are read here, because some components
 * use them later, when another request has finished.
 */
function answeredBy<D>(result: UseQueryResult<D | undefined>, isOutdated = () => false): Answered<D> {
  const { data, error, refetch } = result;
  return {
    data,
    get error() {
      // While it is loading again, the previous error is no longer shown.
      return data === undefined && error && !result.isFetching ? error : null;
    },
    reloadError: data === undefined ? null : error,
    get isFetching() {
      return result.isFetching;
    },
    get isOutdated() {
      return isOutdated();
    },
    get isLoading() {
      return data === undefined && result.isFetching;
    },
    refetch,
  };
}

/**
 * For amounts and other data that must not be shown if it may be old: `onlyCurrent(useAnswer(findPrice, id))`. If a reload fails,
 * only the error remains.
 */
export const onlyCurrent = <A>(answered: Answered<A>): Answered<A> => ({
  data: answered.reloadError ? undefined : answered.data,
  error: answered.error ?? answered.reloadError,
  reloadError: null,
  get isFetching() {
    return answered.isFetching;
  },
  get isOutdated() {
    return answered.isOutdated;
  },
  get isLoading() {
    return answered.isLoading;
  },
  refetch: answered.refetch,
});

function useEvery<D>(every: AnswerOptions<unknown, D>['every'], { data, refetch }: Answered<D>) {
  const isInSight = useContext(SightContext);
  const pauseAfter = (answer?: D) => every?.(answer) ?? false;
  const pause = pauseAfter(data);
  const isEnough = useEffectEvent((answer?: D) => pauseAfter(answer) === false);
  useEffect(() => {
    if (pause === false) return;
    const timer = setInterval(async () => {
      if (!isInSight()) return;
      const answer = await refetch({ cancelRefetch: false });
      // On a slow phone, the next turn may come before this answer is drawn.
      if (isEnough(answer.data)) clearInterval(timer);
    }, pause);
    return () => clearInterval(timer);
  }, [pause, refetch, isInSight]);
}

interface OnceOptions {
  enabled?: boolean;
  /** Plain data. When it changes, `load` is called again. */
  of?: unknown;
}

/**
 * Loads something that the bank prepares for a single visit, such as a simulation or a quote. Once it's there, it is never reloaded
 * automatically, and it isn't shared. `load` may use any variables of the component.
 */
export function useAskedOnce<A>(load: () => Promise<A> & Harmless<'draft'>, { enabled, of }: OnceOptions = {}): Answered<A> {
  const visit = useId();
  return answeredBy(
    useQuery(
      {
        queryKey: ['visit', visit, of],
        queryFn: () => askForEver(load),
        select: ({ answer }) => answer,
        enabled,
        // The bank may have prepared it although its answer got lost. So it's only requested again once the connection is back.
        meta: { mayCreate: true },
        refetchOnWindowFocus: false,
        refetchOnReconnect: ({ state }) => lacksConnection(state.error),
      },
      queryClient,
    ),
  );
}
