import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { completed } from '@/core/request';
import { Money } from '@/core/text';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { useReais } from '@/journeys/amounts/amounts';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { formatCurrencyBRL } from '../../shared/format';
import { nameOf } from '../shared/StockRows';
import { StocksHeader } from '../shared/StocksHeader';
import { getOrderDetailInprogress, type Order } from './operations';
import { dayOf, sideOf, stateOf } from './orders';

type Known = Order & Awaited<ReturnType<typeof getOrderDetailInprogress>>;

/** The bank needs a date to find an order. What it leaves out is taken from the list. */
async function readOrder(order: Order): Promise<Known> {
  const data = dayOf(order)?.replaceAll('/', '-');
  return data ? completed(await getOrderDetailInprogress({ codigoTipo: order.codigoTipo, data }), order) : order;
}

export default function OrderDetailScreen({ navigation, route }: ScreenProps<{ order: Order }>) {
  const { order } = route.params;
  const query = useAnswer(readOrder, order);
  const reais = useReais();
  return (
    <ScreenContainer header={<StocksHeader navigation={navigation} title="Ordem" />}>
      <Loaded query={query}>
        {(found) => (
          <>
            {found.valorTotal === undefined ? (
              <Title>{nameOf(found)}</Title>
            ) : (
              <AmountHead amount={reais(Money.cents(found.valorTotal))} text={nameOf(found)} />
            )}
            <Details
              details={[
                ...fact('Situação', stateOf(found)),
                ...fact(`${sideOf(found)} pedida em`, dayOf(found)),
                ...fact('Ações pedidas', found.quantidade?.toString()),
                ...fact('Ações negociadas', found.quantidadeNegociada?.toString()),
                ...fact('Preço por ação', found.valorCotacao !== undefined && formatCurrencyBRL(found.valorCotacao)),
              ]}
            />
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
