/*
 * Confirms a hired protection plan on the shared hired screen. When the route carries a proposal
 * number, a line is added that opens the proposal's PDF.
 */
import type { ScreenProps } from '@/core/navigation';
import { showDocument } from '@/journeys/documents/showDocument';
import { CardRows } from '@/journeys/pages/CardRows';
import { LinkLine } from '../kit/LinkLine';
import { HiredScreen } from '../quote/hiring/HiredScreen';
import type { Paid } from '../quote/hiring/hire';
import { getPdfProposalService } from './operations';

export default function ProtectionHiredScreen({ navigation, route }: ScreenProps<{ numeroProposta?: number } & Paid>) {
  const { numeroProposta, price } = route.params;
  // Takes the number as an argument because numeroProposta may still be undefined here; the check
  // in the markup passes it on once it is known.
  const showProposal = (proposal: number) =>
    showDocument(() => getPdfProposalService({ numeroProposta: proposal }), { fileName: `Proposta ${proposal}.pdf` }, navigation);
  return (
    <HiredScreen title="Plano de proteção contratado" proposalId={numeroProposta} price={price} tab="protecao">
      {numeroProposta ? (
        <CardRows>
          <LinkLine icon="file-document" label="Ver proposta" onPress={() => showProposal(numeroProposta)} />
        </CardRows>
      ) : null}
    </HiredScreen>
  );
}
