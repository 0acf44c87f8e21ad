/*
 * Fills the draft with the policy's current beneficiaries before the sale's own step for
 * beneficiaries is shown. `load` writes to the draft through `quote.change`, and the query's
 * result serves as a signal that this is done.
 */
import { useAskedOnce } from '@/core/query';
import type { FlowProps } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import BeneficiariesStep from '../../quote/beneficiaries/BeneficiariesStep';
import { areEqualShares } from '../../quote/beneficiaries/beneficiaries';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { useQuote } from '../../quote/quote';
import { fetchLifeBeneficiaries } from './operations';
import { type BeneficiariesDraft, newBeneficiaries } from './product';

/** Starts with the policy's current beneficiaries. */
export default function PolicyBeneficiariesScreen(props: FlowProps<{ proposalId: number }>) {
  const quote = useQuote(props, {
    sale: newBeneficiaries,
    // The beneficiaries are absent from the draft until `load` adds them.
    draftOf: ({ proposalId }): BeneficiariesDraft => ({ proposalId }),
  });
  async function load() {
    const beneficiaries = await fetchLifeBeneficiaries({ proposalId: quote.draft.proposalId });
    // Whoever has chosen other shares keeps them.
    quote.change({ beneficiaries, hasEqualShares: areEqualShares(beneficiaries) });
    // Must be truthy, because the check below shows the step once there is data. The beneficiaries
    // themselves are read from the draft.
    return true;
  }
  const query = useAskedOnce(load);
  if (query.data) return <BeneficiariesStep {...props} />;
  return (
    <QuoteScreen quote={quote} leavesAtOnce>
      <Loaded query={query}>{() => null}</Loaded>
    </QuoteScreen>
  );
}
