import { pgr, SOMETHING_WRONG } from '../shared/gateway';

/** A charge that another customer of the bank has issued to this one's CPF or CNPJ. Days are "YYYY-MM-DD". */
export interface ReceivedRequest {
  codigoIdentificadorSolicitacao: number | string;
  codigoClienteSolicitante: number | string;
  nomeSolicitante: string;
  /** In reais. 0: the payer says how much. */
  valorSolicitacao: number;
  textoSolicitacao?: string;
  /** `NO_DUE_DATE` where there is none. */
  dataVencimentoSolicitacao: string;
  dataFimVigenciaSolicitacao: string;
  /** Goes before the last day. */
  timestampExpiracao?: string;
  /** "S": the bank knows the issuer as the customer's dependant. Nothing that an issuer can write decides this. */
  indicadorSolicitacaoDependente?: 'S' | 'N';
  qrcode?: string;
}

export const NO_DUE_DATE = '0001-01-01';
/** The kind of list: charges that can still be paid. */
export const STILL_OPEN = 1;

export interface ReceivedPage {
  /** "S": another page follows. */
  indicadorContinuidadePesquisa?: string;
  numeroUltimaSolicitacaoPagador?: number;
  listaSolicitacaoPagador?: ReceivedRequest[];
}

/** The first page follows request 0. */
export const getRequestsReceived = pgr.post<
  { codigoEstadoSolicitacao: typeof STILL_OPEN; numeroUltimaSolicitacaoPagador: number },
  ReceivedPage | null
>('v1/bacen/listaSolicitacoesPagador');

/** Only a dependant's request can be declined. Nobody can pay it afterwards. */
export const declineRequest = pgr.post<Pick<ReceivedRequest, 'codigoIdentificadorSolicitacao'>>(
  'v1/bacen/recusaSolicitacaoPagador',
  { mayBeEmpty: true },
);

/** An adult who answers for a youth account. */
export interface Responsible {
  codigoClienteVinculo: number;
  nomeCliente: string;
  numeroCpf: number;
}

export const listResponsibles = pgr.post<object, Responsible[], { listaResponsavel?: Responsible[] } | null>(
  'v1/bacen/listaResponsaveisContaJovem',
  { read: (answer) => answer?.listaResponsavel ?? [] },
);

/** Counts the accounts of a responsible adult that get notifications. */
export const listaAgenciaContaPushCadastrado = pgr.post<
  { codigoClienteVinculoDevedor: number },
  { quantidadeOcorrencia?: number }
>('v1/bacen/listaAgenciaContaPushCadastrado', { empty: SOMETHING_WRONG });
