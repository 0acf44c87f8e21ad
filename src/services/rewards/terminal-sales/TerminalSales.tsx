/*
 * Greets customers with a tutorial if they have no orders, and otherwise with the orders they have
 * placed. Both views start the same ordering flow with an empty draft. The list is requested when
 * the screen opens, and its state decides between the views, so the tutorial waits for an answer
 * that really is empty.
 */
import { KovBundleNavigation } from '@/core/bundles';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { TutorialScreen } from '@/journeys/pages/TutorialScreen';
import { terminalFlow } from './flow';
import { listOrders } from './operations';

/**
 * Shown to customers without orders, ending in the button that begins the flow.
 */
const pages = [
  {
    illustration: 'ternio-zolt-v2',
    text: 'Venda no cartão e no Pix',
    description: 'Compre uma maquininha Ternio, ou alugue por mês. O dinheiro das vendas cai na sua conta Kovara.',
  },
  {
    illustration: 'ternio-3g-wifi',
    text: 'No balcão ou na rua',
    description: 'Com Wi-Fi e chip de celular, ela funciona onde você vende.',
  },
  {
    illustration: 'ternio-pavo-d-195',
    text: 'Escolha o modelo',
    description: 'Do menor, que cabe no bolso, ao que imprime o comprovante.',
  },
];

/** The terminals on offer. Customers who have already ordered one see their order. */
export default function TerminalSales({ navigation }: ScreenProps) {
  // The bank's answer can lack the list when there are no orders, so it defaults to an empty one.
  // While loading or after a failure, data has no value at all.
  const query = useAnswer(listOrders, undefined, { select: ({ listaPedido = [] }) => listaPedido });
  const begin = () => terminalFlow.begin({}, navigation);
  // The comparison with 0 fails while data is undefined, so neither loading nor an error is
  // mistaken for having no orders.
  if (query.data?.length === 0) {
    const end = { label: 'Pedir maquininha', onPress: begin };
    return <TutorialScreen pages={pages} end={end} onClose={() => KovBundleNavigation.closeBundle()} />;
  }
  // The button waits for data or an error. After an error the customer can still order, but the
  // label doesn't say "outra", since it isn't known whether they have ordered before.
  return (
    <ScreenContainer
      header="Maquininha Ternio"
      footer={
        (query.data || query.error) && (
          <Button label={query.data ? 'Pedir outra maquininha' : 'Pedir maquininha'} onPress={begin} />
        )
      }
    >
      <Loaded query={query}>
        {(orders) =>
          orders.map(({ numeroPedido, textoProduto, dataPrevistaEntrega, textoEstado }) => (
            <Details
              key={numeroPedido}
              title={textoProduto}
              details={[
                { label: 'Pedido', value: numeroPedido },
                { label: 'Situação', value: textoEstado },
                { label: 'Entrega até', value: dataPrevistaEntrega },
              ]}
            />
          ))
        }
      </Loaded>
    </ScreenContainer>
  );
}
