// Converts the bank's lists to cards that open the right screen.
import { BUNDLES } from '@/core/bundles';
import { type ParamsOf, screenRecord } from '@/core/navigation';
import { Money } from '@/core/text';
import type { CardEntry } from '@/journeys/entries';
import { journeys } from '../shared/journeys';
import { operatorPicture, pictureOf } from '../shared/pictures';
import type { Brand, GiftCard, Offer, Operator, Product, Promotion } from './operations';

/** Promotions of all other types are drawn in a strong colour. */
export const isSecondary = ({ textoTipoPromocaoProduto }: Promotion) => textoTipoPromocaoProduto === 'secundario';

/** The screen for a product, and its parameters. */
export const placeOf = (product: Product): [screen: 'E2EProductDetailScreen', params: ParamsOf<'E2EProductDetailScreen'>] => [
  'E2EProductDetailScreen',
  {
    skuId: product.textoCodigoIdentificadorUnidadeEstoqueProduto,
    productId: product.textoCodigoIdentificadorProduto,
    sellerId: product.textoCodigoNomeVendedorItemProduto,
  },
];

/**
 * Only the first promotion is used, and a missing list counts as empty. The product's own tag
 * replaces the promotion's text on the badge, but the promotion still decides whether the badge is
 * strong; without a type it is. Prices change from reais to cents, so 79.9 becomes 7990.
 */
export const productCard = ({ listaPromocaoProduto: [promotion] = [], ...product }: Product): CardEntry => ({
  id: product.textoCodigoIdentificadorUnidadeEstoqueProduto,
  label: product.textoNomeProduto,
  image: product.textoUniversalResourceLocatorImagemProduto,
  badge: product.textoTagItem ?? promotion?.textoDescricaoPromocaoProduto,
  hasStrongBadge: promotion && !isSecondary(promotion),
  price: Money.cents(product.valorPrecoFimProduto),
  fullPrice: Money.cents(product.valorPrecoOriginalProduto),
  cashback: product.porcentagemCashbackItemProduto,
  target: {
    ...screenRecord(...placeOf(product)),
    targetBundle: BUNDLES.IMOBILIARIO,
  },
});

/**
 * The picture comes as a path on the gateway, so it has to go through pictureOf; without one the
 * card has no image. The code becomes text for the card's id but stays a number for the journey.
 */
export const offerCard = ({
  codigoOferta,
  textoTituloOferta,
  textoUniversalResourceLocatorImagem,
  valorTipoCashback,
}: Offer): CardEntry => ({
  id: String(codigoOferta),
  label: textoTituloOferta,
  image: pictureOf(textoUniversalResourceLocatorImagem),
  cashback: valorTipoCashback,
  target: journeys.cashback('oferta', { codigoOferta }),
});

/**
 * The brand's picture is used as it comes, unlike an offer's. The journey receives the names of
 * the partner and the brand as well as the brand's code.
 */
export const brandCard = ({
  textoIdentificadorMarca,
  textoNomeParceiro,
  nomeMarca,
  textoEnderecoImagemMarca,
  textoTagMarca,
}: Brand): CardEntry => ({
  id: textoIdentificadorMarca,
  label: nomeMarca,
  image: textoEnderecoImagemMarca,
  badge: textoTagMarca,
  target: journeys.giftCards('product-line-viz', { textoIdentificadorMarca, textoNomeParceiro, nomeMarca, piloto: false }),
});

/** The title contains the price. Gift cards never have a discount. */
export function giftCard(card: GiftCard): CardEntry {
  // "R$ 50,00" gives 5000. A title without an amount, such as "Sob consulta", leaves the card
  // without a price instead of showing zero.
  const price = Money.cents(card.textoTituloItem) || undefined;
  return {
    id: card.textoIdentificadorProdutoItem,
    label: card.textoDescricaoItem,
    image: card.textoEnderecoImagemItem,
    badge: card.textoTagItem,
    price,
    fullPrice: price,
    target: journeys.giftCardProducts('product', {
      textoIdentificadorProduto: card.textoIdentificadorProdutoItem,
      textoIdentificadorMarca: card.textoIdentificadorMarcaItem,
    }),
  };
}

/**
 * The picture depends on the name and the journey on the code, so an operator with a new name
 * needs a picture under that name.
 */
export const operatorCard = ({ nome, codigo }: Operator): CardEntry => ({
  id: String(codigo),
  label: nome,
  image: operatorPicture(nome),
  target: journeys.recharge('operadora', { codigoOperadora: codigo }),
});
