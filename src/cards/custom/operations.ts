/*
 * Declares the shop's requests: the price list, the upload of a picture and the order itself. The
 * upload answers with codigoImagem, which the order passes on.
 */
import { type Effect, gateway, having } from '@/core/request';
import type { EntradaValidacaoSenha6 } from '../credential/operations';

/** The gallery code for cards with the customer's own picture. */
export const CUSTOM_IMAGE_TYPE = 99;

export interface Product {
  codigoGaleria: number;
  nomeProduto: string;
  /** In reais. */
  valorProduto: number;
  /**
   * The sandbox leaves this out for the customer's own picture.
   */
  urlImagem?: string;
}

const mbp = gateway('mbp');

export const getStoreProductsPricesRequest = mbp.get<void, Product[]>('v1/loja/produtos/precos', {
  empty: 'O cartão personalizado está indisponível no momento.',
});

export interface Uploaded {
  codigoImagem: number;
}

export const uploadImage = mbp.post<{ codigoModalidadeCartao: number; imagemBase64: string }, Uploaded>('v1/loja/imagem', {
  empty: 'A imagem não chegou ao banco. Tente de novo.',
});

/**
 * The upload's part is optional, because a design from the shop is ordered by its codigoGaleria
 * alone.
 */
export const requestCustomCard = mbp.post<
  Partial<Uploaded> & { numeroContaCartao: number; codigoGaleria: number; entradaValidacaoSenha6: EntradaValidacaoSenha6 },
  Effect
>('v1/loja/cartao-personalizado', { changes: true, ...having('indicadorEfetivacaoTransacao') });
