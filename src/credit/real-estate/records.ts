import { record } from './record';

// The home loan system sends amounts, rates and dates already formatted, unless a comment says otherwise.

export const ProposalPhase = record({ faseCode: ['codigoFase', 0], faseStateCode: ['codigoEstadoFase', 0] });
type PhaseEntry = NonNullable<Parameters<typeof ProposalPhase>[0]>;
export const ProposalPhaseList = record({
  faseQuantity: ['quantidadeFase', 0],
  faseList: ['listaFase', [] as PhaseEntry[]],
});

/** An item of the list of proposals. */
export const ProposalSituation = record({
  proposalNumber: ['numeroProposta', 0],
  statusText: ['situacao', ''],
  simulation: ['numeroSimulacao', 0],
  creditLineCode: ['codigoLinhaCredito', 0],
});
export type ProposalSituation = ReturnType<typeof ProposalSituation>;
