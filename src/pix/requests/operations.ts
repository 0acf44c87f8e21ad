import { pgr } from '../shared/gateway';

/** A charge that another customer of this bank has created for this customer. Dates are "YYYY-MM-DD". */
export interface ReceivedRequest {
  codigoIdentificadorSolicitacao: number;
  codigoClienteSolicitante: number;
  nomeSolicitante: string;
  /** In reais. 0 lets the payer choose. */
  valorSolicitacao: number;
  textoSolicitacao: string;
  /** `NO_DUE_DATE` if there is none. */
  dataVencimentoSolicitacao: string;
  dataFimVigenciaSolicitacao: string;
  /** Has priority over the last day. */
  timestampExpiracao?: string;
  /** "S" if the sender is the customer's dependant. The bank checks this, so it can't be faked. */
  indicadorSolicitacaoDependente?: 'S' | 'N';
}

export const NO_DUE_DATE = '0001-01-01';
/** Filters the list for charges that can still be paid. */
export const STILL_OPEN = 1;

export interface ReceivedPage {
  /** "S" if there is another page. */
  indicadorContinuidadePesquisa?: string;
  numeroUltimaSolicitacaoPagador?: number;
  listaSolicitacaoPagador?: ReceivedRequest[];
}

/** Use 0 for the first page. */
export const getRequestsReceived = pgr.post<
  { codigoEstadoSolicitacao: typeof STILL_OPEN; numeroUltimaSolicitacaoPagador: number },
  ReceivedPage
>('v1/bacen/listaSolicitacoesPagador');

/** Only possible for requests of dependants. They can't be paid afterwards. */
export const declineRequest = pgr.post<Pick<ReceivedRequest, 'codigoIdentificadorSolicitacao'>>(
  'v1/bacen/recusaSolicitacaoPagador',
  { mayBeEmpty: true },
);

/** An adult who is responsible for a youth account. */
export interface Responsible {
  codigoClienteVinculo: number;
  nomeCliente: string;
  numeroCpf: number;
}

export const listResponsibles = pgr.post<void, Responsible[], { listaResponsavel?: Responsible[] }>(
  'v1/bacen/listaResponsaveisContaJovem',
  { read: ({ listaResponsavel = [] }) => listaResponsavel },
);

/** Returns how many accounts of an adult receive push notifications. */
export const listaAgenciaContaPushCadastrado = pgr.post<
  { codigoClienteVinculoDevedor: number },
  { quantidadeOcorrencia: number }
>('v1/bacen/listaAgenciaContaPushCadastrado');
