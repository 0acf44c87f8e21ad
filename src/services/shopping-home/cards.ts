// What the bank's lists look like as cards, and what each card opens.
import type { AnalyticsEvent } from '@/core/analytics';
import { BUNDLES } from '@/core/bundles';
import { NavigationTypes } from '@/core/navigation';
import { Money } from '@/core/text';
import type { CardEntry } from '@/journeys/entries';
import type { Brand, GiftCard, Offer, Operator, Product } from '../offers/operations';
import { journeys } from '../shared/journeys';
import { operatorPicture, pictureOf } from '../shared/pictures';

/** Reports a press on a card: what was pressed, at which shop, and in which row. */
export function pressed(row: string, content: string, index: number, shop = ''): AnalyticsEvent {
  // Rows whose items name no shop leave it out, and an empty text is reported.
  const params = { objeto: 'Carrossel', conteudo: content, loja: shop, agrupamento: row };
  // The index counts from 0 and the reported place from 1: the first card "Bola" in the row
  // "store" is named "Bola||1", with the action "Click_store".
  return { category: `ShoppingCarousel_${row}`, action: `Click_${row}`, name: `${content}||${index + 1}`, params };
}

/**
 * The final price counts if there is one, otherwise the original price, so a product without a
 * discount has the same value in price and fullPrice. The card's id is the code of the stock unit,
 * which keeps two variants of one product apart.
 */
export const productCard = (product: Product, index: number): CardEntry => ({
  id: product.textoCodigoIdentificadorUnidadeEstoqueProduto,
  label: product.textoNomeProduto,
  image: product.textoUniversalResourceLocatorImagemProduto,
  badge: product.textoTagItem,
  price: priceOf(product.valorPrecoFimProduto ?? product.valorPrecoOriginalProduto),
  fullPrice: priceOf(product.valorPrecoOriginalProduto),
  cashback: product.porcentagemCashbackItemProduto,
  event: pressed('endToEnd', product.textoNomeProduto, index, product.textoCodigoNomeVendedorItemProduto),
  target: {
    type: NavigationTypes.SCREEN,
    target: 'E2EProductDetailScreen',
    targetBundle: BUNDLES.IMOBILIARIO,
    params: {
      skuId: product.textoCodigoIdentificadorUnidadeEstoqueProduto,
      productId: product.textoCodigoIdentificadorProduto,
      sellerId: product.textoCodigoNomeVendedorItemProduto,
    },
  },
});

/**
 * Only a missing price stays undefined; a price of 0 is still converted. productCard can use this
 * constant from above because it runs only when a card is built, after the module has loaded.
 */
const priceOf = (reais?: number) => (reais === undefined ? undefined : Money.cents(reais));

/**
 * The card's id has to be a text, while the journey gets the offer's code just as the bank sent
 * it. The picture comes as a path, which pictureOf completes.
 */
export const offerCard = (offer: Offer, index: number): CardEntry => ({
  id: String(offer.codigoOferta),
  label: offer.textoTituloOferta,
  image: pictureOf(offer.textoUniversalResourceLocatorImagem),
  cashback: offer.valorTipoCashback,
  event: pressed('store', offer.textoTituloOferta, index),
  target: journeys.cashback('oferta', { codigoOferta: offer.codigoOferta }),
});

/**
 * Takes the row first, so that one builder serves several rows that differ only in what they
 * report. The result is the function that turns a brand into a card.
 */
export const brandCard =
  (row: string) =>
  ({ textoIdentificadorMarca, nomeMarca, textoTagMarca, textoEnderecoImagemMarca, textoNomeParceiro }: Brand, index: number) => ({
    id: textoIdentificadorMarca,
    label: nomeMarca,
    image: textoEnderecoImagemMarca,
    badge: textoTagMarca,
    event: pressed(row, nomeMarca, index),
    target: journeys.giftCards('product-line-viz', { textoIdentificadorMarca, textoNomeParceiro, nomeMarca, piloto: false }),
  });

/** Its title is its price. There is no discount. */
export function giftCard(card: GiftCard, index: number): CardEntry {
  // A title without an amount must not look like a price of zero. The "||" turns both 0 and NaN
  // into undefined, whereas "R$ 50,00" gives 5000 cents.
  const price = Money.cents(card.textoTituloItem) || undefined;
  return {
    id: card.textoIdentificadorProdutoItem,
    label: card.textoDescricaoItem,
    image: card.textoEnderecoImagemItem,
    badge: card.textoTagItem,
    price,
    fullPrice: price,
    event: pressed('featuredGames', card.textoDescricaoItem, index),
    target: journeys.giftCardProducts('product', {
      textoIdentificadorProduto: card.textoIdentificadorProdutoItem,
      textoIdentificadorMarca: card.textoIdentificadorMarcaItem,
    }),
  };
}

/**
 * The picture is found by the operator's name and the journey by its code, so a new name changes
 * the picture's address but not where the card leads.
 */
export const operatorCard = ({ nome, codigo }: Operator, index: number): CardEntry => ({
  id: String(codigo),
  label: nome,
  image: operatorPicture(nome),
  event: pressed('phoneCreditRecharge', nome, index),
  target: journeys.recharge('operadora', { codigoOperadora: codigo }),
});
