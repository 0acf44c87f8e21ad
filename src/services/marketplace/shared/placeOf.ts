import type { MarketProduct } from './records';

/** The screen of a product, and what it wants to know. */
export const placeOf = (product: MarketProduct): [screen: string, params: object] => [
  'E2EProductDetailScreen',
  {
    skuId: product.textoCodigoIdentificadorUnidadeEstoqueProduto,
    productId: product.textoCodigoIdentificadorProduto,
    sellerId: product.textoCodigoNomeVendedorItemProduto,
  },
];
