import { queryClient } from '@/core/query';
import { type Draft, proposalOf } from '../draft';

/** The key of what the bank says of this very proposal: any change of the draft's figures makes it another one. */
export const keyOf = (what: string, draft: Draft) => ['credit proposal', draft.id, what, proposalOf(draft)];

/**
 * Asks the bank when a step first needs it, and again only after the customer has changed the proposal. No refresh of the
 * application may ask anew: the customer would sign another proposal than the one whose debit they have authorised.
 */
export const once =
  <T>(what: string, ask: (draft: Draft) => Promise<T>) =>
  (draft: Draft) =>
    queryClient.fetchQuery({ queryKey: keyOf(what, draft), queryFn: () => ask(draft), staleTime: 'static', gcTime: Infinity });
