/*
 * Tells the customer how the purchase ended, from the parameters that the hiring flow passes on.
 * The presence of a slip decides between two outcomes: a proposal that still has to be paid, or
 * insurance that is already hired.
 */
import type { ScreenProps } from '@/core/navigation';
import { showDocument } from '@/journeys/documents/showDocument';
import { CardRows } from '@/journeys/pages/CardRows';
import { LinkLine } from '../kit/LinkLine';
import { HiredScreen } from '../quote/hiring/HiredScreen';
import type { Paid } from '../quote/hiring/hire';

interface Params extends Paid {
  numeroProposta?: number;
  /** Undefined unless the customer pays by slip. Empty if the insurer hasn't sent it. */
  boletoPdf?: string;
}

export default function ProposalReceivedScreen({ navigation, route }: ScreenProps<Params>) {
  const { numeroProposta, boletoPdf, price } = route.params;
  // Compares with undefined because an empty slip counts too. With '' the customer is still told
  // to pay, but the link below is left out, since there is no document to open.
  const awaitsPayment = boletoPdf !== undefined;
  return (
    <HiredScreen
      title={awaitsPayment ? 'Proposta recebida' : 'Seguro empresarial contratado'}
      text={awaitsPayment ? 'Para concluir a contratação, pague o boleto.' : undefined}
      proposalId={numeroProposta}
      price={price}
      tab="empresarial"
    >
      {boletoPdf ? (
        <CardRows>
          <LinkLine
            icon="file-dollar"
            label="Ver boleto"
            onPress={() => void showDocument(boletoPdf, { fileName: 'boleto.pdf' }, navigation)}
          />
        </CardRows>
      ) : null}
    </HiredScreen>
  );
}
