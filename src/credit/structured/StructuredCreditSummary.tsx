/*
 * Shows the usual lending receipt with one extra line that opens the contract as a PDF. The
 * contract number comes from the draft, which must already hold the concluded contract for the
 * request to find it.
 */
import { answerAtHand } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { showDocument } from '@/journeys/documents/showDocument';
import type { FlowProps } from '@/journeys/flow/flow';
import { trackingOfDraft } from '../contracting/draft';
import LendingSuccess from '../contracting/LendingSuccess';
import { useJourney } from '../contracting/useJourney';
import { getContractStructuredCredit } from './operations';

/** Result of a loan secured by investments. In addition to the receipt, it offers the contract. */
export default function StructuredCreditSummary(props: FlowProps) {
  const { draft } = useJourney(props);
  const key = { numeroContratoOperacao: draft.contract?.numeroContratoOperacao ?? '' };
  // Passed on as a function, so rendering the receipt doesn't request the PDF; the request can
  // start only after the line is pressed.
  const file = () => answerAtHand(getContractStructuredCredit, key);
  const showing = {
    fileName: 'Contrato de Empréstimos ao Consumidor.pdf',
    trackingOptions: trackingOfDraft(draft).trackingOptions,
  };
  return (
    <LendingSuccess {...props}>
      <NavigationLine
        label="Ver contrato"
        prefixIconProps={{ name: 'arq-pdf' }}
        onPress={() => void showDocument(file, showing, props.navigation)}
      />
    </LendingSuccess>
  );
}
