/*
 * Starts the claim by giving the shared questions step the `claim` product and a first draft made
 * from the route's parameters.
 */
import type { FlowProps } from '@/journeys/flow/flow';
import type { PolicyKey } from '../endorsements/operations';
import QuestionsStep from '../quote/questions/QuestionsStep';
import { type ClaimDraft, claim } from './product';

type Params = PolicyKey & Partial<Pick<ClaimDraft, 'hasToken'>>;

const start = {
  sale: claim,
  // Only an explicit `false` turns `hasToken` off. If it's left out, it becomes true.
  draftOf: ({ proposalId, product, hasToken }: Params) => ({ proposalId, product, hasToken: hasToken !== false }),
};

/** First step of reporting a claim. */
export default function ClaimEventScreen(props: FlowProps<Params>) {
  return <QuestionsStep {...props} start={start} />;
}
