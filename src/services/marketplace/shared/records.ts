/*
 * Gathers the marketplace's record types, reusing two from the offers, and gives guards that
 * recognise a usable record.
 */
import type { Product, Promotion } from '../../offers/operations';

export type { Product, Promotion };

export interface ProductDetail extends Product {
  textoDescricaoProduto: string;
  /** The seller's name as shown to customers. */
  textoNomeVendedor: string;
}

export interface Store {
  textoIdentificadorVendedor: string;
  textoNomeVendedor: string;
  textoDescricaoVendedor: string;
  textoEnderecoImagemVendedor: string;
  porcentagemCashbackVendedor: number;
}

/**
 * A missing record or an empty name gives false. The other fields aren't checked, although the
 * type then promises them.
 */
export const isProduct = (record?: Partial<Product>): record is Product => Boolean(record?.textoNomeProduto);
export const isStore = (record?: Partial<Store>): record is Store => Boolean(record?.textoIdentificadorVendedor);
