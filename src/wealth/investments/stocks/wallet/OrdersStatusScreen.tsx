/*
 * Lists all of the customer's orders by group, from the same query as the portfolio's screen but
 * without its limit of five per group. An order can appear under two headings, for example when it
 * is partly traded and partly still open. AppLine stands outside Loaded, so it doesn't depend on
 * the answer with the orders.
 */
import type { ScreenProps } from '@/core/navigation';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { AppLine } from '../shared/AppLine';
import { StocksHeader } from '../shared/StocksHeader';
import { OrderRows } from './OrderRows';
import { GROUP_TITLES, GROUPS, ordersIn } from './orders';
import { useMyWallet } from './queries';

export default function OrdersStatusScreen({ navigation }: ScreenProps) {
  const query = useMyWallet();
  return (
    <ScreenContainer header={<StocksHeader navigation={navigation} title="Ordens" />}>
      <Loaded
        query={query}
        listIn={({ listaOrdens }) => listaOrdens}
        empty={{
          iconName: 'file-document',
          title: 'Nenhuma ordem',
          text: 'Suas compras e vendas aparecem aqui.',
          action: { label: 'Ver a carteira sugerida', opens: 'SuggestedWalletScreen' },
        }}
      >
        {({ listaOrdens }) =>
          GROUPS.map((group) => (
            <OrderRows key={group} navigation={navigation} title={GROUP_TITLES[group]} orders={ordersIn(group, listaOrdens)} />
          ))
        }
      </Loaded>
      <CardRows>
        <AppLine />
      </CardRows>
    </ScreenContainer>
  );
}
