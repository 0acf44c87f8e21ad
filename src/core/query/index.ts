import { QueryClient } from '@tanstack/react-query';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { addUpdateCurrentClientObserver, emptyOnCustomerChange } from '@/core/user';

// Requests aren't repeated automatically: the customer decides whether to try again. And without a connection a query fails at
// once instead of waiting for one.
const once = { retry: false, networkMode: 'always' } as const;

/** Caches the servers' answers for all screens: `useQuery({ queryKey, queryFn }, queryClient)`. */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      ...once,
      refetchOnWindowFocus: false,
      refetchOnReconnect: false,
      // Structural sharing copies answers, and a copy loses the hidden `response` that some callers read.
      structuralSharing: false,
    },
    mutations: once,
  },
});

/** Use this as `staleTime` when several callers ask the same within moments, such as `askAhead` and then the screen itself. */
export const JUST_NOW = 3000;

/** Set this as a query's `meta` if its answer depends on the money in the accounts. */
export const TELLS_MONEY = { tellsMoney: true };

/**
 * Call this after money has moved, or may have. Screens that are open ask the bank again, others when they are next shown. Every
 * order already does it, so call it only when money moves without an order, for example in another application.
 */
export function readMoneyAnew(): Promise<void> {
  EventBus.publish(LIRRA_CONSTANTS.UPDATE_APP_DATA, {});
  return queryClient.invalidateQueries({ predicate: ({ meta }) => meta?.tellsMoney === true });
}

emptyOnCustomerChange(() => {
  // `reset` clears the answers even on screens that are still open, and drops requests that are under way.
  for (const query of queryClient.getQueryCache().getAll()) query.reset();
  queryClient.removeQueries({ type: 'inactive' });
  queryClient.getMutationCache().clear();
});

addUpdateCurrentClientObserver('core/query', (client) => {
  if (client) void queryClient.refetchQueries({ type: 'active' });
});
