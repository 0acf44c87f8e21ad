import type { Product } from '../../offers/operations';

/** A short text that advertises a product. */
export interface Promotion {
  textoDescricaoPromocaoProduto: string;
  /** "secundario" is less prominent. */
  textoTipoPromocaoProduto?: string;
  textoIconePromocaoProduto?: string;
}

/** Prices are in reais. */
export interface MarketProduct extends Product {
  listaPromocaoProduto?: Promotion[];
}

export interface ProductDetail extends MarketProduct {
  textoDescricaoProduto?: string;
  /** The seller's name as shown to customers. */
  textoNomeVendedor?: string;
}

export interface Store {
  textoIdentificadorVendedor: string;
  textoNomeVendedor: string;
  textoDescricaoVendedor?: string;
  textoEnderecoImagemVendedor?: string;
  porcentagemCashbackVendedor?: number;
}

export const isProduct = (record?: Partial<MarketProduct>): record is MarketProduct => Boolean(record?.textoNomeProduto);
export const isStore = (record?: Partial<Store>): record is Store => Boolean(record?.textoIdentificadorVendedor);
