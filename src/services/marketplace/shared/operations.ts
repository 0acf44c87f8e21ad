/*
 * Declares the marketplace's typed requests for products, sellers, categories and freight. Most go
 * through one catalogue gateway; the freight quote for visitors has its own gateway but the same
 * request and answer types, so a caller can swap one for the other.
 */
import { gateway } from '@/core/request';
import type { Product, ProductDetail, Store } from './records';

const catalogue = gateway('e2e-catalogo');

/** Positions start at 1, and the last one is included. */
interface ProductPage {
  textoPesquisaProduto: string;
  textoTipoOrdemPesquisa: string;
  /**
   * With 20 products to a page, the first page runs from 1 to 20 and the second from 21 to 40.
   */
  codigoPosicaoInicioCatalogo: number;
  codigoPosicaoFimCatalogo: number;
}

interface StorePage {
  textoTermoPesquisa?: string;
  codigoPosicaoInicio: number;
  codigoPosicaoFim: number;
}

export interface FreightQuery {
  codigoIdentificadorUnidadeEstoqueProduto: string;
  quantidadeProduto: number;
  textoNomeVendedorItemProduto: string;
  textoCepEndereco: string;
}

export interface FreightOption {
  textoTipoFrete: string;
  /** In reais. 0 means free delivery. */
  valorFrete: number;
  quantidadeDiasEntrega: number;
}

export interface Freight {
  /**
   * Can be absent from an answer, so readers need a fallback.
   */
  listaFrete?: FreightOption[];
}

export interface Category {
  codigoCategoria: string;
  textoNomeCategoria: string;
}

/** For a search, or for all products of a seller. */
export const findProducts = catalogue.post<
  ProductPage & { textoCodigoCategoriaPesquisa?: string; textoCodigoNomeVendedor?: string },
  { listaProduto?: Product[] }
>('v2/pesquisar');

export const findStores = catalogue.post<StorePage, { listaVendedor?: Store[] }>('v1/vendedores');

export const findProduct = catalogue.post<
  {
    codigoIdentificadorProduto: string;
    codigoIdentificadorUnidadeEstoqueProduto: string;
    textoNomeVendedorItemProduto: string;
  },
  ProductDetail
>('v2/produto');

/**
 * The third type is the answer as it arrives, and read takes the list out of it. A missing list
 * becomes an empty one, so openFilter can map the result without a check.
 */
export const findCategories = catalogue.post<void, Category[], { listaCategoria?: Category[] }>('v1/categorias', {
  read: ({ listaCategoria = [] }) => listaCategoria,
});

export const quoteFreight = catalogue.post<FreightQuery, Freight>('v1/calcular-frete');
/** For visitors who aren't logged in. */
export const quotePublicFreight = gateway('e2e-consulta').post<FreightQuery, Freight>(
  'v1/QEL_PESSOA_FISICA_AGENCIA_CONTA/calcular-frete',
);
