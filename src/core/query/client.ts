import { QueryClient } from '@tanstack/react-query';
import { addUpdateCurrentClientObserver, emptyOnCustomerChange } from '@/core/user';
import { keepFresh } from './freshness';

/** Caches the bank's answers. Only this folder uses it. Screens call `useAnswer`. */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      // Requests aren't repeated automatically: the customer decides whether to try again. And without a connection a query
      // fails at once instead of waiting for one.
      retry: false,
      networkMode: 'always',
      refetchOnWindowFocus: false,
      refetchOnReconnect: false,
      // Structural sharing copies answers, and a copy loses the hidden `response` that some callers read.
      structuralSharing: false,
    },
  },
});

keepFresh(queryClient);

/** `reset` clears the answers even on screens that are still open, and drops requests that are under way. */
export function forgetAnswers(): void {
  for (const query of queryClient.getQueryCache().getAll()) query.reset();
  queryClient.removeQueries({ type: 'inactive' });
}

emptyOnCustomerChange(forgetAnswers);

/** Clears the answers on all screens. Whatever is visible is loaded again. */
export const clearAnswers = (): Promise<void> => queryClient.resetQueries();

addUpdateCurrentClientObserver('core/query', (client) => {
  if (client) void queryClient.refetchQueries({ type: 'active' });
});
