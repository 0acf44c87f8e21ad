/*
 * Shows the result of a card request that has been sent. Everything on it comes from the flow's
 * draft, where the delivery step has put the protocol.
 */
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { useRotulos } from '../../frame/store';
import { deliveries } from './delivery';
import { requestFlow } from './flow';

export default function ConfirmacaoSolicitacao(props: FlowProps) {
  const { navigation } = props;
  const rotulos = useRotulos();
  const { draft } = useFlow(requestFlow, props);
  // The draft keeps only the number of the delivery, so its name and fee are looked up again: 2
  // gives "Urgente · USD 50.00". No address is needed, because the delivery time isn't shown here.
  const delivery = deliveries(rotulos).find(({ id }) => id === draft.codigoModalidadeEntrega);
  return (
    <ResultScreen
      title={rotulos.cartaoSolicitado}
      text={rotulos.cartaoSolicitadoTexto}
      details={[
        ...fact(rotulos.protocolo, draft.protocolo),
        ...fact(rotulos.dependente, draft.nomeDependente),
        ...fact(rotulos.entregaCartao, delivery && [delivery.name, delivery.pgto].filter(Boolean).join(' · ')),
      ]}
      next={{ label: rotulos.voltarCartoes }}
      onClose={navigation.goBack}
    />
  );
}
