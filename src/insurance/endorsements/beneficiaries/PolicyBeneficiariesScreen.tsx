import { useAskedOnce } from '@/core/query';
import type { FlowProps } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import BeneficiariesStep from '../../quote/beneficiaries/BeneficiariesStep';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { useQuote } from '../../quote/quote';
import { fetchLifeBeneficiaries } from './operations';
import { newBeneficiaries } from './product';

/** Starts with the policy's current beneficiaries. */
export default function PolicyBeneficiariesScreen(props: FlowProps<{ proposalId: number }>) {
  const quote = useQuote(props, {
    sale: newBeneficiaries,
    draftOf: ({ proposalId }) => ({ proposalId, hasEqualShares: false }),
  });
  async function load() {
    quote.change({ beneficiaries: await fetchLifeBeneficiaries({ proposalId: quote.draft.proposalId }) });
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
