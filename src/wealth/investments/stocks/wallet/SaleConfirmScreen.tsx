/*
 * Shows the estimated proceeds of selling the whole portfolio, and sends the sale once the
 * customer has signed. The sale was prepared earlier and arrives in the route's parameters, so the
 * estimate shown and the request sent come from the same object. After a success, the result
 * screen takes over.
 */
import { routeTo, type ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { sign } from '@/journeys/order/sign';
import { Details } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { leaveOrderFor, showSent } from '../shared/StockOrderResult';
import { StocksHeader } from '../shared/StocksHeader';
import { getSale, type Sale, sendSale } from './operations';

export default function SaleConfirmScreen({ navigation, route }: ScreenProps<{ sale: Sale }>) {
  const { sale } = route.params;
  const { numeroSolicitacao, valorEstimado, listaTitulos = [] } = sale;

  async function sell() {
    const done = await sign<Partial<Sale>>({
      title: 'Vender toda a carteira',
      leave: () => leaveOrderFor(routeTo('MyWalletScreen'), navigation),
      send: (password) => sendSale(sale, password),
      lookUp: async () => {
        const found = await getSale();
        // An answer may get lost after the sale was carried out. Only a sale with the same request
        // number proves that it was this one, and any other leaves the outcome unknown.
        return found.numeroSolicitacao === numeroSolicitacao ? found : undefined;
      },
    });
    if (!done) return;
    // The answer may lack the value, and then the estimate from before the signature is shown.
    showSent(navigation, {
      title: 'Ordens de venda enviadas',
      amount: inReais(done.answer.valorEstimado ?? valorEstimado),
      text: 'O dinheiro chega à sua conta em dois dias úteis.',
      follow: { label: 'Ver minha carteira', screen: 'MyWalletScreen' },
    });
  }

  return (
    <ScreenContainer
      header={<StocksHeader navigation={navigation} title="Confirmar venda" />}
      footer={<Button label="Vender toda a carteira" onPress={() => void sell()} />}
    >
      <AmountHead amount={inReais(valorEstimado)} text="Valor estimado" />
      <Details
        details={[
          { label: 'Empresas', value: String(listaTitulos.length) },
          { label: 'Crédito na conta', value: 'Em 2 dias úteis' },
        ]}
      />
      <Note>O valor final depende do preço na hora da negociação. A venda não pode ser desfeita.</Note>
    </ScreenContainer>
  );
}
