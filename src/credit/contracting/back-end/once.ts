import { queryClient } from '@/core/query';
import { type Draft, proposalOf } from '../draft';

/** The key for the bank's answers about a proposal. It changes with every figure in the draft. */
export const keyOf = (what: string, draft: Draft) => ['credit proposal', draft.id, what, proposalOf(draft)];

/**
 * Asks the bank when a step first needs the answer, and only asks again after the customer has changed the proposal. A reload
 * mustn't ask again, or the customer would sign a different proposal from the one whose debits they have authorised.
 */
export const once =
  <T>(what: string, ask: (draft: Draft) => Promise<T>) =>
  (draft: Draft) =>
    queryClient.fetchQuery({ queryKey: keyOf(what, draft), queryFn: () => ask(draft), staleTime: 'static', gcTime: Infinity });
