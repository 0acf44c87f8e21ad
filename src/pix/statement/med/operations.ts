import { pgr } from '../../shared/gateway';

// MED, the special refund mechanism: one institution asks another for a Pix back, for fraud or for a failure of its own.

/** Of `codigoTipoResponsavelInicio`: the payer's side is this bank, or the other institution. */
export const STARTED = { HERE: 1, ELSEWHERE: 2 } as const;
/** Of `codigoTipoSolicitacaoDevolucao`. Every other value is a contest for security reasons. */
export const OPERATIONAL_FAILURE = 2;
/** Of `codigoTipoEstadoHistorico`. */
export const STEP = { OPENED: 1, IN_ANALYSIS: 2, ANALYSED: 4, WITHDRAWN: 5, BLOCKED: 11, PARTLY_BLOCKED: 12 } as const;
/** Of `codigoTipoResultadoSolicitacao` and `codigoResultadoNotificacaoInfracao`. */
export const RESULT = { GRANTED: 1, PARTLY_GRANTED: 2, DENIED: 3 } as const;

export interface MedStep {
  codigoTipoEstadoHistorico?: number;
  /** 2: a step of the request for the money, not of the notice that went before it. */
  codigoTipoHistorico?: number;
  timestampHistorico?: string;
}

/** Empty for a Pix that nobody has contested. */
export interface MedRecord {
  codigoTipoResponsavelInicio?: number;
  codigoTipoSolicitacaoDevolucao?: number;
  codigoTipoNotificacaoInfracao?: number;
  codigoTipoResultadoSolicitacao?: number;
  codigoEstadoDevolucao?: number;
  codigoResultadoNotificacaoInfracao?: number;
  /** The other institution. */
  nomeInstituicaoParticipanteCredito?: string;
  /** The history, the oldest step first. */
  indiceOcorrenciaTabela?: MedStep[] | null;
  listaBloqueio?: { codigoTipoBloqueio: number; valorBloqueio?: number; timestampBloqueio?: string }[] | null;
}

export const consultTransactionMed = pgr.post<{ codigoIdentificadorTransacao: string }, MedRecord>(
  'v1/bacen/consultaDadosMecanismoEspecialDevolucao',
);
/** Its newer address, which knows that money is blocked bit by bit, as it comes in. */
export const consultSpecialRefundMechanism = pgr.post<{ codigoIdentificadorTransacao: string }, MedRecord>(
  'v3/bacen/consultaDadosMecanismoEspecialDevolucao',
);
