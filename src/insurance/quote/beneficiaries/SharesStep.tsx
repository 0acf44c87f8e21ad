/*
 * Shows how the insurance money is divided, as a chart when the shares are valid and otherwise as
 * a note with the problem. The rows below change the draft, and the total, the chart and the note
 * are worked out from it again.
 */
import { Card } from '@/design-system/components/card/Card';
import { ShareChart } from '@/journeys/charts/ShareChart';
import { colorAt } from '@/journeys/charts/shares';
import type { FlowProps } from '@/journeys/flow/flow';
import { Note } from '@/journeys/pages/Note';
import { writeShare } from '../../kit/texts';
import { QuoteScreen } from '../QuoteScreen';
import { useQuote } from '../quote';
import { BeneficiaryRows } from './BeneficiariesStep';
import { orLegalHeirs, sharesProblem, totalShare } from './beneficiaries';

export default function SharesStep(props: FlowProps) {
  const quote = useQuote(props);
  // With nobody named, the chart shows the legal heirs with 100%, though the rows below stay
  // empty.
  const list = orLegalHeirs(quote.draft.beneficiaries);
  // The key in front tells people with the same name apart, as in "1. Ana" and "2. Ana".
  const shares = list.map(({ key, label, value }, place) => ({
    name: `${key}. ${label}`,
    value,
    percent: value,
    color: colorAt(place),
  }));
  const problem = sharesProblem(quote.draft);
  return (
    <QuoteScreen
      quote={quote}
      title="Quanto cada um recebe?"
      subtitle={`Total ${writeShare(totalShare(list))}`}
      next={{ onPress: () => quote.next() }}
    >
      {problem ? (
        <Note>{problem}</Note>
      ) : (
        <Card>
          <ShareChart title="Beneficiários" shares={shares} />
        </Card>
      )}
      <BeneficiaryRows quote={quote} />
    </QuoteScreen>
  );
}
