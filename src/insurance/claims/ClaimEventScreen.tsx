import type { FlowProps } from '@/journeys/flow/flow';
import QuestionsStep from '../quote/questions/QuestionsStep';
import { type ClaimDraft, claim } from './product';

const start = {
  sale: claim,
  draftOf: ({ proposalId, product, hasToken }: ClaimDraft) => ({ proposalId, product, hasToken: hasToken !== false }),
};

/** First step of reporting a claim. */
export default function ClaimEventScreen(props: FlowProps) {
  return <QuestionsStep {...props} start={start} />;
}
