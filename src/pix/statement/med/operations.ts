import { mayFindNothing } from '@/core/request';
import { pgr } from '../../shared/gateway';

// MED is the special refund mechanism of Pix: one institution asks another to return a payment, because of fraud or its own
// technical error.

/** Values of `codigoTipoResponsavelInicio`: the payer's institution is this bank or another one. */
export const STARTED = { HERE: 1, ELSEWHERE: 2 } as const;
/** Value of `codigoTipoSolicitacaoDevolucao`. All other values mean a security problem. */
export const OPERATIONAL_FAILURE = 2;
/** Values of `codigoTipoEstadoHistorico`. */
export const STEP = { OPENED: 1, IN_ANALYSIS: 2, ANALYSED: 4, WITHDRAWN: 5, BLOCKED: 11, PARTLY_BLOCKED: 12 } as const;
/** Values of `codigoTipoResultadoSolicitacao` and `codigoResultadoNotificacaoInfracao`. */
export const RESULT = { GRANTED: 1, PARTLY_GRANTED: 2, DENIED: 3 } as const;

export interface MedStep {
  codigoTipoEstadoHistorico: number;
  /** 2 for steps of the refund request. Other values belong to the notification before it. */
  codigoTipoHistorico: number;
  timestampHistorico: string;
}

/** Empty if the payment isn't disputed. */
export interface MedRecord {
  codigoTipoResponsavelInicio?: number;
  codigoTipoSolicitacaoDevolucao?: number;
  codigoTipoNotificacaoInfracao?: number;
  codigoTipoResultadoSolicitacao?: number;
  codigoEstadoDevolucao?: number;
  codigoResultadoNotificacaoInfracao?: number;
  /** The other institution. */
  nomeInstituicaoParticipanteCredito?: string;
  /** The history, oldest step first. */
  indiceOcorrenciaTabela?: MedStep[] | null;
  listaBloqueio?: { codigoTipoBloqueio: number; valorBloqueio?: number; timestampBloqueio?: string }[] | null;
}

export const consultTransactionMed = pgr.post<{ codigoIdentificadorTransacao: string }, MedRecord>(
  'v1/bacen/consultaDadosMecanismoEspecialDevolucao',
  mayFindNothing,
);
/** The newer version, which supports amounts that are blocked gradually as money arrives. */
export const consultSpecialRefundMechanism = pgr.post<{ codigoIdentificadorTransacao: string }, MedRecord>(
  'v3/bacen/consultaDadosMecanismoEspecialDevolucao',
  mayFindNothing,
);
