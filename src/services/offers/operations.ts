import { gateway } from '@/core/request';

const shop = gateway('loja');

/** The server's numbers for the sections of the shopping pages. */
export const HomeCategoriaItemID = {
  main: 1,
  endToEnd: 2,
  store: 3,
  giftCards: 4,
  gamerArea: 5,
  featuredGames: 6,
  phoneCreditRecharge: 7,
} as const;

/** The content of the shopping pages, in order. */
export interface ShopHome {
  listaCategoria?: ShopCategory[];
  listaAcessoAgil?: Shortcut[];
  /** The code of the first help page. */
  codigoQuestao?: string;
}

export interface ShopCategory {
  codigoIdentificadorCategoria: number;
  textoTituloCategoria: string;
  textoDescricaoCategoria?: string;
  jsonParametroNavegacaoHeader?: {
    textoTipoNavegacaoHeader: string;
    jsonParametroTelaHeader: {
      textoNomeParceiroHeader: string;
      textoNomeServicoHeader: string;
      textoPontoEntradaHeader: string;
    };
  };
}

/** A journey run by the bank's servers. */
interface ShortcutJourney {
  jsonParametroTelaAgil?: { textoNomeParceiroAgil?: string; textoNomeServicoAgil?: string; textoPontoEntradaAgil?: string };
}

/** The journey comes beside the other data for opening the shortcut, or among them. */
export interface Shortcut extends ShortcutJourney {
  textoTituloAgil: string;
  textoIconeAgil: string;
  textoTipoAgil?: string;
  jsonParametroNavegacaoAgil: ShortcutJourney & {
    /** "REACT" for screens of this app. */
    textoTipoNavegacaoAgil?: string;
    textoRotaAgil?: string;
    textoDestinoAgil?: string;
    textoPackageDestinoAgil?: string;
  };
}

export interface BannerImage {
  textoEnderecoImagem: string;
  textoTituloImagem: string;
  textoDescricaoImagem: string;
  textoTagImagem?: string;
  jsonImagemDestino: {
    textoTipoImagemDestino: string;
    coupon?: string;
    /** Entered by the editors: a record, possibly as JSON text, a native action or a web address. */
    jsonParametroNavegacaoImagemDestino?: string | object;
    navigationParams?: object;
  };
}

/** A brand's gift cards. */
export interface Brand {
  textoIdentificadorMarca: string;
  nomeMarca: string;
  textoTagMarca?: string;
  textoEnderecoImagemMarca?: string;
  textoNomeParceiro: string;
}

export interface GiftCard {
  /** The price as text, for example "R$ 50,00". */
  textoTituloItem: string;
  textoDescricaoItem: string;
  textoEnderecoImagemItem?: string;
  textoTagItem?: string;
  textoIdentificadorProdutoItem: string;
  textoIdentificadorMarcaItem: string;
}

/** A shop that offers cashback. */
export interface Offer {
  codigoOferta: number;
  textoTituloOferta: string;
  /** A path on the gateway. */
  textoUniversalResourceLocatorImagem?: string;
  /** In per cent. */
  valorTipoCashback: number;
}

export interface Operator {
  codigo: number;
  nome: string;
}

/** A short text that advertises a product. */
export interface Promotion {
  textoDescricaoPromocaoProduto: string;
  /** "secundario" is less prominent. */
  textoTipoPromocaoProduto?: string;
  textoIconePromocaoProduto?: string;
}

/** A product of the marketplace. Prices are in reais. */
export interface Product {
  textoNomeProduto: string;
  textoCodigoIdentificadorProduto: string;
  textoCodigoIdentificadorUnidadeEstoqueProduto: string;
  textoCodigoNomeVendedorItemProduto: string;
  textoUniversalResourceLocatorImagemProduto?: string;
  valorPrecoOriginalProduto: number;
  valorPrecoFimProduto: number;
  porcentagemCashbackItemProduto: number;
  textoTagItem?: string;
  listaPromocaoProduto?: Promotion[];
}

export const findShopHome = shop.post<void, ShopHome>('v1/home');

export const findBanners = shop.post<void, BannerImage[], { listaBanner?: { listaImagem?: BannerImage[] }[] }>('v1/banners', {
  read: ({ listaBanner: [first] = [] }) => first?.listaImagem ?? [],
});

export const findBrands = shop.post<{ textoIdentificadorCategoria?: string }, Brand[], { listaMarca?: Brand[] }>(
  'v1/marcas/parceiros',
  { read: ({ listaMarca = [] }) => listaMarca },
);

export const findGiftCards = shop.post<{ textoIdentificadorCategoria: string }, GiftCard[], { listaItem?: GiftCard[] }>(
  'v1/marcas/itens',
  { read: ({ listaItem = [] }) => listaItem },
);

export const findOffers = shop.post<void, Offer[], { listaOferta?: Offer[] }>('v1/cashback/ofertas', {
  read: ({ listaOferta = [] }) => listaOferta,
});

export const findOperators = shop.post<void, Operator[], { listaOperadora?: Operator[] }>('v1/recargas/operadoras', {
  read: ({ listaOperadora = [] }) => listaOperadora,
});

export const findCollection = shop.post<{ numeroColecao: number }, Product[], { listaProduto?: Product[] }>(
  'v1/catalogo/colecao',
  { read: ({ listaProduto = [] }) => listaProduto },
);
