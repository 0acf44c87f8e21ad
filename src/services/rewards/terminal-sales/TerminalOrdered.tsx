import type { FlowProps } from '@/journeys/flow/flow';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import type { PlacedOrder } from './operations';

interface Props extends FlowProps {
  route: FlowProps['route'] & { params: { order: PlacedOrder } };
}

export default function TerminalOrdered({ navigation, route: { params } }: Props) {
  const { numeroPedido, textoProduto, dataPrevistaEntrega } = params.order;
  const close = () => navigation.popToTop();
  return (
    <ResultScreen
      navigation={navigation}
      title="Maquininha pedida"
      text={`Ela chega até ${dataPrevistaEntrega}.`}
      details={[
        { label: 'Modelo', value: textoProduto },
        { label: 'Pedido', value: numeroPedido },
      ]}
      next={{ label: 'Ver meus pedidos', onPress: close }}
      onClose={close}
    />
  );
}
