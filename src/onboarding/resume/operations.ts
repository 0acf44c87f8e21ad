import type { RequestAnswer } from '../core/client';
import { opening } from '../core/operations';

export const ProductState = { SELECTED: 'S', WAS_SELECTED: 'A' };

interface ProductEntry {
  nomeProdutoOferta: string;
  iconeProdutoOferta?: string;
  indicadorDisponibilidade: string;
}

export const listProducts = opening.post<
  { numeroProtocoloSolicitacaoConta?: number; codigoTipoSolicitacaoContaKov: number },
  { listaProduto?: ProductEntry[] } | undefined
>('v2/produto/listar');

interface ProtocolEntry extends RequestAnswer {
  iconeProdutoOferta?: string;
  quantidadeTarefaConcluida: number;
  quantidadeTarefaPendente: number;
}

export const listProtocols = opening.post<{ codigoCliente?: number }, { listaProtocolo?: ProtocolEntry[] } | undefined>(
  'v1/protocolo/listar',
);
