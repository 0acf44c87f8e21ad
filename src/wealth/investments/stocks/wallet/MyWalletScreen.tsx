/*
 * Shows the customer's own portfolio with its value, the actions on it and the latest orders of
 * each group. One answer of useMyWallet feeds the whole screen, so the heading, the menu and the
 * orders agree with each other. If it contains no portfolio, the customer is pointed to the
 * suggested one instead. Investing and selling pass whenMarketOpen first, while the full list of
 * orders and the report open at any hour.
 */
import type { ScreenProps } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { useReais } from '@/journeys/amounts/amounts';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { AppLine } from '../shared/AppLine';
import { StocksHeader } from '../shared/StocksHeader';
import { whenMarketOpen } from '../shared/sheets';
import { OrderRows } from './OrderRows';
import { GROUP_TITLES, GROUPS, ordersIn, saleTextOf, worthOf } from './orders';
import { useMyWallet } from './queries';
import { ReportLine } from './ReportLine';

/** Shows this many orders of each group. The orders' own screen lists all of them. */
const LATEST = 5;

export default function MyWalletScreen({ navigation }: ScreenProps) {
  const query = useMyWallet();
  const reais = useReais();
  const suggest = () => navigation.push('SuggestedWalletScreen');
  // Returns a handler instead of running at once. The market is therefore checked at each press,
  // and the action is dropped if it is closed or its hours can't be loaded.
  const operate = (action: () => void) => () => void whenMarketOpen(action);
  return (
    <ScreenContainer header={<StocksHeader navigation={navigation} title="Minha carteira" />}>
      <Loaded
        shape="amount"
        query={query}
        listIn={({ carteira }) => carteira && [carteira]}
        empty={{
          iconName: 'wallet',
          title: 'Você ainda não tem uma carteira',
          action: { label: 'Ver a sugerida', onPress: suggest },
        }}
      >
        {(mine, [carteira]) => {
          const { listaOrdens } = mine;
          // As long as there is a sale text, it takes the place of the value, the line for selling
          // disappears and investing is offered as a new start. That keeps a requested sale from
          // being ordered again here.
          const sale = saleTextOf(mine);
          // An undefined worth falls back to the portfolio's name as a plain title. A worth of 0
          // is a known value and is still shown as an amount.
          const worth = worthOf(mine);
          const sell = () => navigation.push('WalletSaleScreen', { id: carteira.codigoCarteira });
          return (
            <>
              {sale || worth === undefined ? (
                <Title>{sale ?? carteira.nomeCarteira}</Title>
              ) : (
                <AmountHead amount={reais(worth)} text={carteira.nomeCarteira} />
              )}
              <CardRows>
                <NavigationLine
                  label={sale ? 'Investir de novo' : 'Investir mais'}
                  prefixIconProps={{ name: 'add-circle' }}
                  onPress={operate(suggest)}
                />
                {!sale && (
                  <NavigationLine
                    label="Vender carteira"
                    prefixIconProps={{ name: 'banking-money-receive' }}
                    onPress={operate(sell)}
                  />
                )}
                <NavigationLine
                  label="Todas as ordens"
                  prefixIconProps={{ name: 'file-document' }}
                  onPress={() => navigation.push('OrdersStatusScreen')}
                />
                <AppLine />
              </CardRows>
              {GROUPS.map((group) => (
                <OrderRows
                  key={group}
                  navigation={navigation}
                  title={GROUP_TITLES[group]}
                  orders={ordersIn(group, listaOrdens).slice(0, LATEST)}
                />
              ))}
              <ReportLine navigation={navigation} wallet={carteira} />
            </>
          );
        }}
      </Loaded>
    </ScreenContainer>
  );
}
