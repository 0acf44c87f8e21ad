import { gateway } from '@/core/request';
import type { TransactionRecord } from '../invoices/model';

const mbp = gateway('mbp');

/** The values of `codigoParticularidadeMotivoOcorrencia` that the application knows. */
export const ContestationOccurrenceEnum = { DUPLICATE_CARD: 21, NOT_DUPLICATE_CARD: 22 } as const;

/** The values of `grupoContestacao`. */
export const ContestationGroup = { FRAUD: 1, DISAGREEMENT: 2 } as const;

/** One answer that the customer can give. */
export interface Occurrence {
  codigoParticularidadeMotivoOcorrencia: number;
  textoDescricaoParticularidadeMotivo: string;
}

export interface Reason extends Occurrence {
  grupoContestacao: number;
  /** What to check before contesting for this reason. */
  textoMensagem?: string;
}

export interface ContestationOption extends Occurrence {
  /** "S": the customer says that the card is at hand. */
  indicadorPosseCartao?: string;
}

export interface Offer {
  listaMotivos?: Reason[];
  listaParticularidades?: Occurrence[];
  listaOpcoes?: ContestationOption[];
  /** "S": it was bought with a virtual card. */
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

export const requestCvvValidation = mbp.post<{ numeroPlastico: string; cvv: string }, { indicadorCvvValido?: string }>(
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
  nomeEstabelecimento?: string;
  valorOriginalAutorizacao: number;
  /** "DD.MM.YYYY" */
  dataAutorizacao: string;
  /** "Em análise" */
  textoSituacao?: string;
}

export const requestContestation = mbp.post<ContestationRequest, Contested>('v1/contestacao', { changes: true });

export const fetchContestedTransactions = mbp.get<
  { numeroContaCartao: string },
  Contested[],
  { listaAutorizacao?: Contested[] } | undefined
>('v1/contestacao/ocorrencias', { read: (answer) => answer?.listaAutorizacao ?? [] });

/** The latest first. */
export const fetchContestablePurchases = mbp.get<{ numeroContaCartao: string }, { listaTransacao?: TransactionRecord[] }>(
  'v1/contestacao/compras',
  { empty: 'Não foi possível consultar as compras.' },
);
