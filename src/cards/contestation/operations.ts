import { gateway, having } from '@/core/request';
import type { TransactionRecord } from '../invoices/model';

const mbp = gateway('mbp');

/** The values of `codigoParticularidadeMotivoOcorrencia` that the app handles. */
export const ContestationOccurrenceEnum = { DUPLICATE_CARD: 21, NOT_DUPLICATE_CARD: 22 } as const;

/** The values of `grupoContestacao`. */
export const ContestationGroup = { FRAUD: 1, DISAGREEMENT: 2 } as const;

/** One possible answer to a question. */
export interface Occurrence {
  codigoParticularidadeMotivoOcorrencia: number;
  textoDescricaoParticularidadeMotivo: string;
}

export interface Reason extends Occurrence {
  grupoContestacao: number;
  /** What the customer should check before a dispute for this reason. */
  textoMensagem?: string;
}

export interface ContestationOption extends Occurrence {
  /** "S" if the customer says that they have the card. */
  indicadorPosseCartao?: string;
}

export interface Offer {
  /** Undefined if the purchase can't be disputed. */
  listaMotivos?: Reason[];
  listaParticularidades?: Occurrence[];
  listaOpcoes?: ContestationOption[];
  /** "S" for a purchase with a virtual card. */
  indicadorLumenoE?: string;
}

interface PurchaseKey {
  numeroContaCartao: number;
  codigoAprovacaoTransacao: string;
  /** "DD.MM.YYYY" */
  dataMovimentoContaCartao: string;
}

export const requestContestationReasons = mbp.get<PurchaseKey, Offer>('v1/contestacao/motivos', {
  empty: 'Não foi possível consultar os motivos de contestação.',
});

export const requestCvvValidation = mbp.post<{ numeroPlastico: string; cvv: string }, { indicadorCvvValido: string }>(
  'v1/contestacao/cvv',
  { empty: 'Não foi possível conferir o código.' },
);

export interface ContestationRequest extends Omit<PurchaseKey, 'numeroContaCartao'> {
  codigoGrupoTransacao: number;
  codigoAutorizacaoTransacao: string;
  codigoModuloProcessador: string;
  codigoTipoTransacao: number;
  numeroHoraTransacao: number;
  numeroPlasticoPortador: string;
  codigoInstituicaoOcorrencia: 0;
  quantidadeParticularidade: number;
  listaOrdemVerificacao: Occurrence[];
  quantidadeDescumprimentoComercial: number;
  textoDescumprimentoComercialOcorrencia: string[];
}

export interface Contested {
  numeroProtocolo: string;
  codigoAprovacaoTransacao: string;
  nomeEstabelecimento: string;
  valorOriginalAutorizacao: number;
  /** "DD.MM.YYYY" */
  dataAutorizacao: string;
  /** "Em análise" */
  textoSituacao: string;
}

export const requestContestation = mbp.post<ContestationRequest, Contested>('v1/contestacao', {
  changes: true,
  ...having('numeroProtocolo'),
});

export const fetchContestedTransactions = mbp.get<{ numeroContaCartao: string }, Contested[], { listaAutorizacao?: Contested[] }>(
  'v1/contestacao/ocorrencias',
  { read: ({ listaAutorizacao = [] }) => listaAutorizacao },
);

/** Newest first. */
export const fetchContestablePurchases = mbp.get<{ numeroContaCartao: string }, { listaTransacao?: TransactionRecord[] }>(
  'v1/contestacao/compras',
  { empty: 'Não foi possível consultar as compras.' },
);
