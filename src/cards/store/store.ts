import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { type Card, type Cards, readCards } from './card';
import { requestCardData } from './operations';

// The query cache is shared by all bundles, and is emptied when the customer changes.
const query = { queryKey: ['cards', 'list'], queryFn: async () => readCards(await requestCardData()), staleTime: 10_000 };

export const useCards = () => useQuery(query, queryClient);
export const loadCards = () => queryClient.fetchQuery(query);
export const reloadCards = () => queryClient.fetchQuery({ ...query, staleTime: 0 });

/**
 * Call this after anything that changes a limit, an invoice or the list. It reloads every query whose key begins with "cards".
 */
export const refreshCards = () => queryClient.invalidateQueries({ queryKey: ['cards'] });

/**
 * Call this before something changes a card without telling the store, for example a journey run by the server. The list is
 * reloaded when it is next needed.
 */
export const distrustCards = () => queryClient.invalidateQueries({ queryKey: ['cards'], refetchType: 'none' });

/** Applies a change that the bank has accepted, without waiting for a reload. */
export async function editCards(edit: (cards: Card[]) => Card[]): Promise<void> {
  // A list that is still loading may not include the change yet, and would undo it.
  const wasLoading = queryClient.isFetching(query) > 0;
  await queryClient.cancelQueries(query);
  queryClient.setQueryData<Cards>(query.queryKey, (held) => held && { ...held, cards: edit(held.cards) });
  if (wasLoading) void queryClient.invalidateQueries(query);
}
