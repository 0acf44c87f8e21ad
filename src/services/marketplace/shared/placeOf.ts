import type { MarketProduct } from './records';

/** The screen for a product, and its parameters. */
export const placeOf = (product: MarketProduct): [screen: string, params: object] => [
  'E2EProductDetailScreen',
  {
    skuId: product.textoCodigoIdentificadorUnidadeEstoqueProduto,
    productId: product.textoCodigoIdentificadorProduto,
    sellerId: product.textoCodigoNomeVendedorItemProduto,
  },
];
