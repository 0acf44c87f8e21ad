/*
 * Translates the screens' plain arguments into the bank's field names and passes them to the
 * operations, whose results it returns unchanged. Positions start at 1 and include both ends, so
 * pages of ten are 1 to 10, then 11 to 20.
 */
import { KovUser } from '@/core/user';
import { addToCart } from '../cart/operations';
import { findProduct, findProducts, findStores, quoteFreight, quotePublicFreight } from './operations';

/** The marketplace's requests. The screens pass errors to `onValidateError`. */
export const MarketplaceService = {
  // Several categories travel as one string: `['a', 'b']` becomes "a/b", and none becomes an empty
  // string.
  searchProducts: (start: number, end: number, text = '', sort = '', categories: string[] = []) =>
    findProducts({
      textoPesquisaProduto: text,
      textoCodigoCategoriaPesquisa: categories.join('/'),
      textoTipoOrdemPesquisa: sort,
      codigoPosicaoInicioCatalogo: start,
      codigoPosicaoFimCatalogo: end,
    }),

  // The same operation as a search, but with an empty text, no categories and the seller's field.
  getStoreProducts: (start: number, end: number, seller: string, sort = '') =>
    findProducts({
      textoPesquisaProduto: '',
      textoTipoOrdemPesquisa: sort,
      codigoPosicaoInicioCatalogo: start,
      codigoPosicaoFimCatalogo: end,
      textoCodigoNomeVendedor: seller,
    }),

  searchStores: (start: number, end: number, term = '') =>
    findStores({ textoTermoPesquisa: term, codigoPosicaoInicio: start, codigoPosicaoFim: end }),

  // Leaves out the search term and asks for the first ten stores by default.
  getStores: (start = 1, end = 10) => findStores({ codigoPosicaoInicio: start, codigoPosicaoFim: end }),

  getProduct: (productId: string, skuId: string, seller: string) =>
    findProduct({
      codigoIdentificadorProduto: productId,
      codigoIdentificadorUnidadeEstoqueProduto: skuId,
      textoNomeVendedorItemProduto: seller,
    }),

  addProductToCart: (skuId: string, seller: string, quantity: number) =>
    addToCart({
      codigoIdentificadorUnidadeEstoqueProduto: skuId,
      textoNomeVendedorItemProduto: seller,
      quantidadeProduto: quantity,
    }),

  // The login is checked at each call, so a customer who logs in between two quotes gets the other
  // operation. The postal code may come in either format of `build`: "99999-999" and "99.999-999"
  // both become "99999999". Each `replace` removes only the first match, which is enough for one
  // hyphen and one dot.
  getCepValues(postalCode: string, seller: string, quantity: number, skuId: string) {
    const quote = KovUser.isUserLoggedIn() ? quoteFreight : quotePublicFreight;
    return quote({
      codigoIdentificadorUnidadeEstoqueProduto: skuId,
      quantidadeProduto: quantity,
      textoNomeVendedorItemProduto: seller,
      textoCepEndereco: postalCode.replace('-', '').replace('.', ''),
    });
  },
};
