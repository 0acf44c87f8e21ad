import { QueryClient } from '@tanstack/react-query';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { addUpdateCurrentClientObserver, emptyOnCustomerChange } from '@/core/user';

// Only the customer decides whether to ask the bank once more, and without a connection a screen
// says so at once in place of waiting for one.
const once = { retry: false, networkMode: 'always' } as const;

/** What the screens know from the bank's servers: `useQuery({ queryKey, queryFn }, queryClient)`. */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      ...once,
      refetchOnWindowFocus: false,
      refetchOnReconnect: false,
      // Sharing structure copies answers, and a copy lacks the hidden `response` that some callers read.
      structuralSharing: false,
    },
    mutations: once,
  },
});

/** The `staleTime` of what several ask for in a row, such as a screen before it is drawn and then the screen itself. */
export const JUST_NOW = 3000;

/** The `meta` of queries whose answers follow from what is on the accounts. */
export const TELLS_MONEY = { tellsMoney: true };

/**
 * Money has moved, or may have. What is on a screen, or waits below it, asks the bank again; the rest does when it is shown.
 * Every order does this. Call it where money moves without one: in another application, or some time after the order.
 */
export function readMoneyAnew(): Promise<void> {
  EventBus.publish(LIRRA_CONSTANTS.UPDATE_APP_DATA, {});
  return queryClient.invalidateQueries({ predicate: ({ meta }) => meta?.tellsMoney === true });
}

emptyOnCustomerChange(() => {
  // Also takes the answers off the screens that are still there, and drops those on their way.
  for (const query of queryClient.getQueryCache().getAll()) query.reset();
  queryClient.removeQueries({ type: 'inactive' });
  queryClient.getMutationCache().clear();
});

addUpdateCurrentClientObserver('core/query', (client) => {
  if (client) void queryClient.refetchQueries({ type: 'active' });
});
