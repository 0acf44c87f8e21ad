import { type Query, QueryCache, QueryClient } from '@tanstack/react-query';
import { KovError, lacksConnection } from '@/core/errors';
import { addUpdateCurrentClientObserver, emptyOnCustomerChange } from '@/core/user';
import { hearFailure, seekConnection } from './connection';
import { setClient } from './freshness';
import { isLasting, isOld, keepEqual } from './kept';

type State = Query['state'];

/** Milliseconds for which nothing is requested again. Often several components need an answer at almost the same time. */
const A_MOMENT = 3000;

function freshFor({ data, dataUpdatedAt }: State) {
  if (isLasting(data)) return 'static';
  // An outdated answer is reloaded even if the phone's clock has been set back since it arrived.
  return isOld(data) || dataUpdatedAt > Date.now() ? Number.NEGATIVE_INFINITY : A_MOMENT;
}

const hasJustFailed = ({ data, errorUpdatedAt }: State) => data === undefined && Date.now() - errorUpdatedAt < A_MOMENT;

/**
 * The screen still shows old data, because the bank has failed. If it has refused (`nothingDone`), asking again wouldn't help. After a lost
 * line, `seekConnection` does that.
 */
const couldNotBeReloaded = ({ data, error }: State) =>
  data !== undefined && !isLasting(data) && error instanceof KovError && !error.nothingDone && !lacksConnection(error);

/** Caches the bank's answers. Only this folder uses it. Screens call `useAnswer`. */
export const queryClient = new QueryClient({
  queryCache: new QueryCache({ onError: hearFailure }),
  defaultOptions: {
    queries: {
      // Requests aren't repeated automatically: the customer decides whether to try again. And without a connection a query
      // fails at once instead of waiting for one.
      retry: false,
      networkMode: 'always',
      staleTime: ({ state }) => freshFor(state),
      structuralSharing: keepEqual,
      // For the library, the window gets the focus whenever the customer comes to a screen or something has changed: see `renewSoon`. If
      // the first request has just failed, the customer decides whether to try again.
      refetchOnWindowFocus: ({ state }) => !hasJustFailed(state),
      // For the library, the phone is online again as soon as the bank answers: see `seekConnection`.
      refetchOnReconnect: true,
      // Customers can't tell that a reload has failed, so they would go on reading the balance from before a payment. The more often that
      // fails, the more time the bank gets.
      refetchInterval: ({ state }) => couldNotBeReloaded(state) && 10_000 * Math.min(state.errorUpdateCount, 3),
    },
  },
});

queryClient.mount();
setClient(queryClient);
seekConnection(queryClient.getQueryCache());

/** `reset` clears the answers even on screens that are still open, and drops requests that are under way. */
export function forgetAnswers(): void {
  for (const query of queryClient.getQueryCache().getAll()) query.reset();
  queryClient.removeQueries({ type: 'inactive' });
}

emptyOnCustomerChange(forgetAnswers);

/** Clears the answers on all screens. Whatever is visible is loaded again. */
export const clearAnswers = (): Promise<void> => queryClient.resetQueries();

/** Reloads everything that the customer can see. Use it for pull to refresh. */
export const renewAnswers = (): Promise<void> => queryClient.refetchQueries({ type: 'active' });

/** Like `renewAnswers`, but fails if something couldn't be reloaded. Use it if the customer asks for the current state. */
export const renewOrFail = (): Promise<void> => queryClient.refetchQueries({ type: 'active' }, { throwOnError: true });

/**
 * Requests again whatever is missing on the screen. After a failure this is often everything, and nobody should have to press a button
 * for each part. What the bank may already have prepared (`mayCreate`) is left out: see `useAskedOnce`.
 */
export const retryAll = (): Promise<void> =>
  queryClient.refetchQueries({ type: 'active', predicate: ({ state, meta }) => state.data === undefined && !meta?.mayCreate });

addUpdateCurrentClientObserver('core/query', (client) => {
  if (client) void renewAnswers();
});
