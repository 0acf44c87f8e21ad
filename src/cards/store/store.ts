import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { type Card, type Cards, readCards } from './card';
import { requestCardData } from './operations';

// The cache of queries is the one thing that all bundles share, and it is emptied when the customer changes.
const query = { queryKey: ['cards', 'list'], queryFn: async () => readCards(await requestCardData()), staleTime: 10_000 };

export const useCards = () => useQuery(query, queryClient);
export const loadCards = () => queryClient.fetchQuery(query);
export const reloadCards = () => queryClient.fetchQuery({ ...query, staleTime: 0 });

/** After whatever changes a limit, an invoice or the list. It renews every query whose key begins with "cards". */
export const refreshCards = () => queryClient.invalidateQueries({ queryKey: ['cards'] });

/** Before what changes a card without telling the store, as a server's journey does: who asks next gets a new list. */
export const distrustCards = () => queryClient.invalidateQueries({ queryKey: ['cards'], refetchType: 'none' });

/** Shows at once what the bank has accepted. */
export async function editCards(edit: (cards: Card[]) => Card[]): Promise<void> {
  // A list that is on its way may have been made before the change, and would undo it.
  const wasLoading = queryClient.isFetching(query) > 0;
  await queryClient.cancelQueries(query);
  queryClient.setQueryData<Cards>(query.queryKey, (held) => held && { ...held, cards: edit(held.cards) });
  if (wasLoading) void queryClient.invalidateQueries(query);
}
