/*
 * Shows one product and lets people put it in their cart. The ids from the route go through
 * useAnswer to findProduct, and once there is an answer Product draws it and the footer offers the
 * button. The quantity lives in the screen because both the shipping quote in Product and the
 * request in add need the same number. Visitors who press the button get offerLogin; customers get
 * the product added and are asked whether to see the cart.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { KovError } from '@/core/errors';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { Button } from '@/design-system/components/press/Button';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Label } from '@/design-system/components/text/Label';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { Title } from '@/design-system/components/text/Title';
import { ask } from '@/journeys/asking/ask';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { cartChanges } from '../cart/cart';
import { Freight } from '../freight/Freight';
import { useFreight } from '../freight/useFreight';
import { show } from '../shared/build';
import { MarketFailure } from '../shared/MarketFailure';
import { MarketHeader } from '../shared/MarketHeader';
import { MarketplaceService } from '../shared/MarketplaceService';
import { Price } from '../shared/Price';
import { ProductPicture } from '../shared/ProductPicture';
import { ProductTags } from '../shared/ProductTags';
import { Quantity } from '../shared/Quantity';
import { isProduct, type ProductDetail } from '../shared/records';
import { tellFailure } from '../shared/tellFailure';
import { offerLogin } from './offerLogin';

interface Params {
  skuId: string;
  productId: string;
  sellerId: string;
}

/**
 * Heads whatever tellFailure shows when adding doesn't work.
 */
const error = { title: 'Ocorreu um problema ao adicionar ao carrinho' };

async function findProduct({ skuId, productId, sellerId }: Params) {
  const product = await MarketplaceService.getProduct(productId, skuId, sellerId);
  // The answer may be successful and still hold no usable product, such as an empty record.
  // Throwing turns that into query.error, so the page shows a failure and not a product with gaps.
  if (!isProduct(product)) throw new KovError('Este produto não está mais à venda.', { nothingDone: true });
  return product;
}

export default function E2EProductDetailScreen({ navigation, route: { params } }: ScreenProps<Params>) {
  const { skuId, productId, sellerId } = params;
  const [quantity, setQuantity] = useState(1);
  // Just the three ids are passed on, so anything else in the route's parameters has no influence
  // on the query.
  const query = useAnswer(findProduct, { skuId, productId, sellerId });
  const product = query.data;

  async function add({ textoNomeProduto }: ProductDetail) {
    // Ends the press for visitors: nothing is added, and the ids are handed over without the
    // quantity.
    if (!KovUser.isUserLoggedIn()) return offerLogin({ skuId, productId, sellerId }, navigation);
    const cart = await run(
      () => cartChanges.add(skuId, sellerId, quantity),
      (failure) => tellFailure(failure, error, navigation),
    );
    // run gives no cart if adding failed. The customer has then been told by tellFailure, and the
    // question below would claim something untrue.
    if (!cart) return;
    const wantsToSee = await ask({
      icon: 'ui-cart',
      title: 'Está no seu carrinho',
      text: textoNomeProduto,
      yes: 'Ver carrinho',
      no: 'Continuar comprando',
    });
    // Without a yes the customer simply stays on the product.
    if (wantsToSee) show(navigation, 'E2ECartScreen');
  }

  // MarketFailure deals with errors, so Loaded gets the query with error set to null and is left
  // with waiting and data. The button needs the loaded product and is absent until then.
  return (
    <ScreenContainer
      header={<MarketHeader navigation={navigation} category="ProductDetailScreen" />}
      footer={product && <Button label="Adicionar ao carrinho" onPress={() => void add(product)} />}
    >
      {query.error ? (
        <MarketFailure error={query.error} onRetry={() => void query.refetch()} navigation={navigation} />
      ) : (
        <Loaded query={{ ...query, error: null }}>
          {(product) => (
            <Product {...params} product={product} quantity={quantity} onCount={setQuantity} navigation={navigation} />
          )}
        </Loaded>
      )}
    </ScreenContainer>
  );
}

interface ProductProps extends Params {
  product: ProductDetail;
  quantity: number;
  /**
   * Passes a new quantity up to the screen, which keeps it and hands it back as quantity.
   */
  onCount(quantity: number): void;
  navigation: Navigation;
}

/**
 * Draws the loaded product. Of the description just the first line is shown: trim comes first,
 * because a leading line break would make split('\n', 1)[0] empty. From 'Uma caneca.\n\nGarantia'
 * this leaves 'Uma caneca.', and the link below passes the whole text on to the description page.
 */
function Product({ product, skuId, sellerId, quantity, onCount, navigation }: ProductProps) {
  const { textoNomeProduto: name, textoNomeVendedor: seller, textoDescricaoProduto: description } = product;
  // The hook takes a list, here with a single entry. It carries the current quantity, so the quote
  // is for as many pieces as add would put in the cart.
  const freight = useFreight([{ skuId, seller: sellerId, quantity }], navigation);
  return (
    <>
      <ProductPicture product={product} />
      <ProductTags promotions={product.listaPromocaoProduto} />
      <View>
        <Title>{name}</Title>
        <LinkNavigation
          size="small"
          label={`Vendido por ${seller}`}
          onPress={() =>
            show(navigation, 'E2EListScreen', { store: { textoIdentificadorVendedor: sellerId, textoNomeVendedor: seller } })
          }
        />
        <Price large product={product} />
      </View>
      <View style={line}>
        <Label>Quantidade</Label>
        <Quantity value={quantity} of={name} onChange={onCount} />
      </View>
      <Freight freight={freight} />
      <SectionHeading>Sobre o produto</SectionHeading>
      <Paragraph>{description.trim().split('\n', 1)[0]}</Paragraph>
      <LinkNavigation
        label="Ler a descrição completa"
        onPress={() => show(navigation, 'E2EProductDescriptionScreen', { name, description })}
      />
    </>
  );
}

/**
 * Declared after Product, which is fine because Product first runs when the module has been
 * evaluated. as const keeps 'row' and 'center' as literal types, which the style of a View
 * requires.
 */
const line = { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 } as const;
