/*
 * Shows one order that was chosen in a list. The order comes in the route's parameters, and
 * readOrder fetches its details if it has a date. Otherwise the screen makes do with the order
 * from the list.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais, Money } from '@/core/text';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { useReais } from '@/journeys/amounts/amounts';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { nameOf } from '../shared/StockRows';
import { StocksHeader } from '../shared/StocksHeader';
import { getOrderDetailInprogress, type StockOrder } from './operations';
import { dayOf, sideOf, stateOf } from './orders';

/**
 * The details are optional, because an order without a date is shown without having been looked
 * up.
 */
type Known = StockOrder & Partial<Awaited<ReturnType<typeof getOrderDetailInprogress>>>;

/** The bank needs a date to find an order. */
async function readOrder(order: StockOrder): Promise<Known> {
  // The request takes the date with hyphens, so 20/05/2026 is sent as 20-05-2026. Without a date
  // this stays undefined.
  const data = dayOf(order)?.replaceAll('/', '-');
  return data ? getOrderDetailInprogress({ codigoTipo: order.codigoTipo, data }) : order;
}

export default function OrderDetailScreen({ navigation, route }: ScreenProps<{ order: StockOrder }>) {
  const { order } = route.params;
  const query = useAnswer(readOrder, order);
  const reais = useReais();
  // A price of 0 is still written below, because the check is for undefined and not for a falsy
  // value.
  return (
    <ScreenContainer header={<StocksHeader navigation={navigation} title="Ordem" />}>
      <Loaded shape="amount" query={query}>
        {(found) => (
          <>
            <AmountHead amount={reais(Money.cents(found.valorTotal))} text={nameOf(found)} />
            <Details
              details={[
                ...fact('Situação', stateOf(found)),
                ...fact(`${sideOf(found)} pedida em`, dayOf(found)),
                ...fact('Ações pedidas', found.quantidade.toString()),
                ...fact('Ações negociadas', found.quantidadeNegociada?.toString()),
                ...fact('Preço por ação', found.valorCotacao !== undefined && inReais(found.valorCotacao)),
              ]}
            />
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
