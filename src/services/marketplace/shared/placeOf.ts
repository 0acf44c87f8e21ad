import type { ParamsOf } from '@/core/navigation';
import type { Product } from './records';

/** The screen for a product, and its parameters. */
export const placeOf = (product: Product): [screen: 'E2EProductDetailScreen', params: ParamsOf<'E2EProductDetailScreen'>] => [
  'E2EProductDetailScreen',
  {
    skuId: product.textoCodigoIdentificadorUnidadeEstoqueProduto,
    productId: product.textoCodigoIdentificadorProduto,
    sellerId: product.textoCodigoNomeVendedorItemProduto,
  },
];
