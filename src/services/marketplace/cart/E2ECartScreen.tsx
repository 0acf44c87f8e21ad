/*
 * Shows the cart: items grouped by seller, delivery options, the coupon and a summary of the
 * amounts. The screen loads the cart and decides between failure, empty message and content, so
 * Content can count on having a cart. There the items become parcels for useFreight, and the
 * chosen option goes into both the Freight list and the total. The rows and the coupon field
 * change the cart through cartChanges, and the new cart comes back here through useCart.
 */
import { useState } from 'react';
import { inPilot } from '@/core/features';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { inReais, writeMoney } from '@/core/text';
import { KovUser } from '@/core/user';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { sectionsOf } from '@/journeys/lists/sections';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { Note } from '@/journeys/pages/Note';
import { Freight } from '../freight/Freight';
import { priceOfFreight } from '../freight/options';
import { useFreight } from '../freight/useFreight';
import { show } from '../shared/build';
import { MarketFailure } from '../shared/MarketFailure';
import { MarketHeader } from '../shared/MarketHeader';
import { CartRow } from './CartRow';
import { CouponField } from './CouponField';
import { EMPTY_CART, idOfItem, useCart } from './cart';
import type { Cart } from './operations';
import { bySeller, isShort, totalOf } from './rules';

const EVENT_CART_SCREEN_CATEGORY_KEY = 'CartScreen';

export default function E2ECartScreen({ navigation }: ScreenProps) {
  const query = useCart();
  // The query is disabled for customers who aren't logged in and would leave them without data, so
  // they get a cart without items instead.
  const cart = KovUser.isUserLoggedIn() ? query.data : EMPTY_CART;
  // Errors end in MarketFailure, so Loaded gets `error: null`, together with the cart picked above
  // in place of the query's own data.
  return (
    <ScreenContainer header={<MarketHeader title="Carrinho" navigation={navigation} category={EVENT_CART_SCREEN_CATEGORY_KEY} />}>
      {query.error ? (
        <MarketFailure error={query.error} onRetry={() => void query.refetch()} navigation={navigation} />
      ) : (
        <Loaded
          query={{ ...query, data: cart, error: null }}
          listIn={(cart) => cart.listaItemCarrinho}
          empty={<Empty navigation={navigation} />}
        >
          {(cart) => <Content cart={cart} navigation={navigation} />}
        </Loaded>
      )}
    </ScreenContainer>
  );
}

const Empty = ({ navigation }: { navigation: Navigation }) => (
  <Message
    picture={<Illustration illustration="empty-state-cart" size="small" />}
    title="Seu carrinho está vazio"
    text="O que você escolher no Bazarin fica guardado aqui."
    action={{ label: 'Ver produtos', onPress: () => show(navigation, 'E2EHomeScreen') }}
  />
);

/**
 * A component of its own because its hooks need a cart that has loaded. The total includes
 * delivery only if there is an option: products of 100, a discount of 10 and freight of 15 give a
 * "Total" of 105, while without an option the line reads "Total sem frete" and shows 90.
 */
function Content({ cart, navigation }: { cart: Cart; navigation: Navigation }) {
  const { listaItemCarrinho: items = [], valorTotalProduto, valorDesconto, textoCodigoCupom } = cart;
  // Freight is quoted for the quantities in the cart, not for a choice still waiting in a CartRow.
  const parcels = items.map((item) => ({
    skuId: item.textoCodigoIdentificadorUnidadeEstoqueProduto,
    seller: item.textoCodigoNomeVendedorItemProduto,
    quantity: item.quantidadeProduto,
  }));
  // The coupon isn't sent with the quote. It is passed so that a different coupon counts as a
  // different question.
  const freight = useFreight(parcels, navigation, textoCodigoCupom);
  const [type, setType] = useState<string>();
  // The choice is kept by name, so it survives a new quote that still offers it. Otherwise, or
  // before the customer has chosen, the first option counts.
  const chosen = freight.options?.find(({ textoTipoFrete }) => textoTipoFrete === type) ?? freight.options?.[0];
  return (
    <>
      {items.some(isShort) && (
        <Note>
          {
            'Quantidade dos produtos indisponível.\nA quantidade desejada para alguns itens adicionados ao carrinho não está disponível.'
          }
        </Note>
      )}
      {sectionsOf(items, bySeller).map(({ key, title, data }) => (
        <CardRows key={key} title={title}>
          {data.map((item) => (
            <CartRow key={idOfItem(item)} item={item} navigation={navigation} />
          ))}
        </CardRows>
      ))}
      <Freight freight={freight} chosen={chosen?.textoTipoFrete} onChoose={setType} />
      {!inPilot('ne2eOcultaCupomCarrinho') && <CouponField applied={textoCodigoCupom} navigation={navigation} />}
      <Details
        title="Resumo"
        details={[
          ...fact('Produtos', inReais(valorTotalProduto)),
          ...fact('Desconto', valorDesconto > 0 && `− ${inReais(valorDesconto)}`),
          ...fact('Frete', chosen && priceOfFreight(chosen)),
          ...fact(chosen ? 'Total' : 'Total sem frete', writeMoney(totalOf(cart, chosen))),
        ]}
      />
    </>
  );
}
