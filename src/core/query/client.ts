import { QueryClient } from '@tanstack/react-query';
import { addUpdateCurrentClientObserver, emptyOnCustomerChange } from '@/core/user';

// Only the customer decides whether to ask the bank once more, and without a connection a screen
// says so at once in place of waiting for one.
const once = { retry: false, networkMode: 'always' } as const;

/** Keeps what the screens know. Only this folder uses it: all others ask by the functions of `index.ts`. */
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

emptyOnCustomerChange(() => {
  // Also takes the answers off the screens that are still there, and drops those on their way.
  for (const query of queryClient.getQueryCache().getAll()) query.reset();
  queryClient.removeQueries({ type: 'inactive' });
  queryClient.getMutationCache().clear();
});

addUpdateCurrentClientObserver('core/query', (client) => {
  if (client) void queryClient.refetchQueries({ type: 'active' });
});
