import { gateway, listNamed, withMembers } from '@/core/request';
import type { Product, ProductDetail, Store } from './records';

const catalogue = gateway('e2e-catalogo');

/** Positions start at 1, and the last one is included. */
interface ProductPage {
  textoPesquisaProduto: string;
  textoTipoOrdemPesquisa: string;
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

/** Only the store's identifier has a fixed name. */
const storeIn = withMembers({ textoNomeVendedor: /nome/i, textoEnderecoImagemVendedor: /imagem/i });

export const findStores = catalogue.post<StorePage, { listaVendedor: Store[] }, object>('v1/vendedores', {
  read: (answer) => ({ listaVendedor: listNamed('listaVendedor')(answer).listaVendedor.map(storeIn) }),
});

export const findProduct = catalogue.post<
  {
    codigoIdentificadorProduto: string;
    codigoIdentificadorUnidadeEstoqueProduto: string;
    textoNomeVendedorItemProduto: string;
  },
  ProductDetail
>('v2/produto');

export const findCategories = catalogue.post<void, Category[], { listaCategoria?: Category[] }>('v1/categorias', {
  read: ({ listaCategoria = [] }) => listaCategoria,
});

const freightIn: (option: object) => FreightOption = withMembers({
  textoTipoFrete: /^(texto|nome)/i,
  valorFrete: /^valor/i,
  quantidadeDiasEntrega: /dia|prazo/i,
});
/** The bank may call the options, and what it says of them, something else. */
const freight = {
  read: (answer: object): Freight => ({ listaFrete: listNamed('listaFrete')(answer).listaFrete.map(freightIn) }),
};
export const quoteFreight = catalogue.post<FreightQuery, Freight, object>('v1/calcular-frete', freight);
/** For visitors who aren't logged in. */
export const quotePublicFreight = gateway('e2e-consulta').post<FreightQuery, Freight, object>(
  'v1/QEL_PESSOA_FISICA_AGENCIA_CONTA/calcular-frete',
  freight,
);
