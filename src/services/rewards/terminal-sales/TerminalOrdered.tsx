/*
 * Confirms the order and points to the list of orders. The model and the amount come from the
 * draft, which is still readable after the flow has finished, while the number and the delivery
 * date come from the bank's answer in the route's parameters.
 */
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { headOf } from '@/journeys/movement/movement';
import { fact } from '@/journeys/pages/fact';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { purchaseOf, terminalFlow } from './flow';
import type { PlacedOrder } from './operations';

interface Props extends FlowProps {
  /**
   * The fields are optional because orderTerminal may answer with an empty body. Without a
   * delivery date, the text sends the customer to their orders instead.
   */
  route: FlowProps['route'] & { params: { order: Partial<PlacedOrder> } };
}

export default function TerminalOrdered(props: Props) {
  const { navigation, route } = props;
  const { draft } = useFlow(terminalFlow, props);
  const { numeroPedido, dataPrevistaEntrega } = route.params.order;
  return (
    <ResultScreen
      title="Maquininha pedida"
      amount={headOf(purchaseOf(draft)).amount}
      text={dataPrevistaEntrega ? `Ela chega até ${dataPrevistaEntrega}.` : 'Acompanhe a entrega em “Ver meus pedidos”.'}
      details={[...fact('Modelo', draft.product?.name), ...fact('Pedido', numeroPedido)]}
      next={{ label: 'Ver meus pedidos' }}
      onClose={() => navigation.popToTop()}
    />
  );
}
