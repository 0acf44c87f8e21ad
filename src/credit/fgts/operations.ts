import { gateway } from '@/core/request';
import type { ProposalKey } from '../contracting/back-end/port';
import type { Proposal } from '../contracting/draft';

const cdc = gateway('cdc');

/** One year's withdrawal, which pays one instalment. */
export interface FgtsInstalment {
  anoParcelaFgts: number;
  valorParcela: number;
  /** "DD.MM.YYYY" */
  dataVencimentoParcela: string;
  /** The effective cost, in percent. */
  valorEfetivoAnual?: number;
}

export interface FgtsSimulation {
  /** What the customer gets for these years. */
  valorSolicitado: number;
  percentualJuroMensal: number;
  listaParcela: FgtsInstalment[];
}

export interface FgtsRecords {
  /** One of `FgtsAnticipationStatusCodes` where the fund doesn't let the bank anticipate. */
  codigoSituacao?: string;
  /** For the next free year, for the next two, and so on. */
  listaSimulacao?: FgtsSimulation[];
  /** What is anticipated already, and at the same places by which contract. */
  listaParcelaAntecipada?: FgtsInstalment[];
  listaNumeroContrato?: string[];
}

const years = { empty: 'Erro ao consultar anos disponíveis para antecipação do FGTS.' };

export const consultarRegistrosAntecipacaoCreditoFgtsCloudV1 = cdc.get<void, FgtsRecords>(
  'v1/cloud/consultarRegistrosAntecipacaoFgts',
  years,
);
export const registrarPropostaContratacaoAntecipacaoFgtsCloudV1 = cdc.post<Proposal, ProposalKey>(
  'v1/cloud/acolhimentoFgts',
  years,
);

// Up to the ceiling: all that the fund can give, which the bank processes after the signature.

export const simularAnosFgtsOperacaoTeto = cdc.post<{ codigoLinhaCredito: number }, FgtsSimulation>(
  'v1/cloud/simularFgtsTeto',
  years,
);
export const acolherOperacaoFgtsTeto = cdc.post<Proposal, ProposalKey>('v1/cloud/acolhimentoFgtsTeto', {
  empty: 'Erro ao acolher antecipação do FGTS.',
});
export const consultarComprovantesFgtsTeto = cdc.post<{ numeroProposta: number }, { textosComprovante?: string[] }>(
  'v1/cloud/comprovanteFgtsTeto',
  { empty: 'Erro ao consultar comprovante de antecipação do FGTS.' },
);
