import type { Participant } from '../banks/institutions';
import { manager, type YesNo } from '../shared/gateway';

interface SynchronizationQuery {
  timestampSolicitacaoSincronizacao: string;
  listaDadosInstituicaoFinanceira: Participant[];
}

/** The parameters of both screens. */
export interface SynchronizationParams {
  searchSynchronizationParam?: SynchronizationQuery;
  previousRoute?: string;
}

interface BankUpdate {
  numeroMarcaParticipanteOpenbanking: number;
  nomeInstituicao: string;
  /** Undefined if there are no data yet. */
  timestampAtualizacao?: string;
  /** "E" if the bank hasn't answered. */
  indicadorSincronizado: YesNo | 'E';
}

export const fetchBankSynchronization = manager.post<SynchronizationQuery, BankUpdate[], { listaAtualizacao?: BankUpdate[] }>(
  'openbanking/v4/contas/atualizacoes/listar',
  { read: ({ listaAtualizacao = [] }) => listaAtualizacao },
);

/** Requests new data from the other banks, even if the current ones are recent. */
export const requestSynchronization = manager.post<void, object>('openbanking/v1/contas/atualizacoes/solicitar', {
  mayBeEmpty: true,
});

export const ACCOUNT_CODE = 6;
export const CARD_CODE = 9;

interface ProductKey {
  numeroMarcaParticipanteOpenbanking: number;
  numeroSequencialConta: number;
}

/** An account or a card. */
export interface Product extends ProductKey {
  codigoProduto: number;
  nomeInstituicao: string;
  nomeProduto: string;
  textoIdentificacao: string;
  /** "P" if only a part of its data is shown. */
  indicadorExibicaoDadoConta: YesNo | 'P';
  timestampAtualizacao?: string;
}

export const fetchProducts = manager.post<void, { listaConta?: Product[] }>('openbanking/v1/contas/visualizacao/listar');

export const updateBanksSync = manager.post<ProductKey & { indicadorExibicaoDadoConta: YesNo }, object>(
  'openbanking/v1/contas/alterar/visualizacao',
  { mayBeEmpty: true },
);
