/*
 * Shows which shares a sale of the wallet would include, and leads on to its confirmation. The
 * validation request, made with the id from the route, supplies both the rows and the sale itself.
 * The button is missing until that answer has arrived with a list, and then hands the whole answer
 * to the next screen.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { tell } from '@/journeys/asking/ask';
import { Loaded } from '@/journeys/pages/Loaded';
import { StockRows, writeLot } from '../shared/StockRows';
import { StocksHeader } from '../shared/StocksHeader';
import { validateSale } from './operations';

const explain = () =>
  tell({
    title: 'Como funciona a venda',
    text: 'Vendemos todas as ações da carteira ao preço do momento. O dinheiro chega à sua conta em dois dias úteis.',
    yes: 'OK',
  });

export default function WalletSaleScreen({ navigation, route }: ScreenProps<{ id: number }>) {
  // The params serve as the request's input as they are, so their key must stay "id", like the
  // placeholder in the operation's path.
  const query = useAnswer(validateSale, route.params);
  const sale = query.data;

  return (
    <ScreenContainer
      header={<StocksHeader navigation={navigation} title="Vender" onInfo={explain} />}
      footer={sale?.listaTitulos && <Button label="Continuar" onPress={() => navigation.push('SaleConfirmScreen', { sale })} />}
    >
      <Loaded query={query} alert={{ leave: navigation.goBack }}>
        {({ listaTitulos = [] }) => (
          <StockRows
            title="O que você vende"
            empty={{
              iconName: 'coins',
              title: 'Você não tem ações para vender agora',
              action: { label: 'Ver a carteira sugerida', opens: 'SuggestedWalletScreen' },
            }}
            stocks={listaTitulos}
            describe={(lot) => ({ description: writeLot(lot, inReais) })}
          />
        )}
      </Loaded>
    </ScreenContainer>
  );
}
