import type { ScreenProps } from '@/core/navigation';
import { showDocument } from '@/journeys/documents/showDocument';
import { CardRows } from '@/journeys/pages/CardRows';
import { LinkLine } from '../kit/LinkLine';
import { HiredScreen } from '../quote/hiring/HiredScreen';
import { getPdfProposalService } from './operations';

export default function ProtectionHiredScreen({ navigation, route }: ScreenProps<{ numeroProposta: number }>) {
  const { numeroProposta } = route.params;
  const showProposal = () =>
    showDocument(
      async () => (await getPdfProposalService({ numeroProposta })).conteudo,
      { fileName: `Proposta ${numeroProposta}.pdf` },
      navigation,
    );
  return (
    <HiredScreen
      navigation={navigation}
      title="Plano de proteção contratado"
      text="Você já pode chamar as assistências do seu plano."
      proposalId={numeroProposta}
      tab="protecao"
    >
      <CardRows>
        <LinkLine icon="file-document" label="Ver proposta" onPress={showProposal} />
      </CardRows>
    </HiredScreen>
  );
}
