import { fetchAnswer, keyedBy, lasting } from '@/core/query';
import { chosenFigures, type Draft, proposalOf } from '../draft';

/**
 * For questions about a proposal. Their answers change with every figure in the draft, but not with its other members. The same
 * request with other instalments, as on the next day, is another proposal.
 */
export const ofProposal = <T>(ask: (draft: Draft) => Promise<T>) =>
  keyedBy((draft: Draft) => [draft.id, proposalOf(draft), chosenFigures(draft)], ask);

/**
 * Asks the bank when a step first needs the answer, and only asks again after the customer has changed the proposal. A reload
 * mustn't ask again, or the customer would sign a different proposal from the one whose debits they have authorised.
 */
export function once<T>(ask: (draft: Draft) => Promise<T>) {
  const question = lasting(ofProposal(ask));
  return (draft: Draft) => fetchAnswer(question, draft);
}
