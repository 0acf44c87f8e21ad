/*
 * Declares the two bank calls behind the resume screen. Both lists are optional in the answers, so
 * callers must handle a missing one.
 */
import type { RequestAnswer } from '../core/client';
import { opening } from '../core/operations';

interface ProductEntry {
  nomeProdutoOferta: string;
  iconeProdutoOferta?: string;
  /** A value of `ProductState`. */
  indicadorDisponibilidade: number;
}

export const listProducts = opening.post<
  { numeroProtocoloSolicitacaoConta?: number; codigoTipoSolicitacaoContaKov: number },
  { listaProduto?: ProductEntry[] }
>('v2/produto/listar');

interface ProtocolEntry extends RequestAnswer {
  iconeProdutoOferta?: string;
  /**
   * These two counts together make up the total that the card shows.
   */
  quantidadeTarefaConcluida: number;
  quantidadeTarefaPendente: number;
}

export const listProtocols = opening.post<{ codigoCliente?: number }, { listaProtocolo?: ProtocolEntry[] }>(
  'v1/protocolo/listar',
);
