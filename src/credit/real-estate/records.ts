import { record } from './record';

// The real-estate system writes amounts, rates and days as customers read them, unless a record says otherwise.

export const ProposalPhase = record({ faseCode: ['codigoFase', 0], faseStateCode: ['codigoEstadoFase', 0] });
type PhaseEntry = NonNullable<Parameters<typeof ProposalPhase>[0]>;
export const ProposalPhaseList = record({
  faseQuantity: ['quantidadeFase', 0],
  faseList: ['listaFase', [] as PhaseEntry[]],
});

/** A proposal among others. */
export const ProposalSituation = record({
  proposalNumber: ['numeroProposta', 0],
  statusText: ['situacao', ''],
  simulation: ['numeroSimulacao', 0],
  creditLineCode: ['codigoLinhaCredito', 0],
});
export type ProposalSituation = ReturnType<typeof ProposalSituation>;
