import type { ScreenProps } from '@/core/navigation';
import { showDocument } from '@/journeys/documents/showDocument';
import { CardRows } from '@/journeys/pages/CardRows';
import { LinkLine } from '../kit/LinkLine';
import { HiredScreen } from '../quote/hiring/HiredScreen';
import type { Paid } from '../quote/hiring/paid';

export default function ProposalReceivedScreen({
  navigation,
  route,
}: ScreenProps<{ numeroProposta?: number; boletoPdf?: string } & Paid>) {
  const { numeroProposta, boletoPdf, price } = route.params;
  const openSlip = () => void showDocument(boletoPdf ?? '', { fileName: 'boleto.pdf' }, navigation);
  return (
    <HiredScreen
      navigation={navigation}
      title={boletoPdf ? 'Proposta recebida' : 'Seguro empresarial contratado'}
      text={boletoPdf ? 'Para concluir a contratação, pague o boleto.' : undefined}
      proposalId={numeroProposta}
      price={price}
      tab="empresarial"
    >
      {boletoPdf && (
        <CardRows>
          <LinkLine icon="file-dollar" label="Ver boleto" onPress={openSlip} />
        </CardRows>
      )}
    </HiredScreen>
  );
}
