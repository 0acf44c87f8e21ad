import { gateway, listWith } from '@/core/request';
import type { HeldKey } from '../contracting/back-end/port';
import type { Proposal } from '../contracting/draft';

const cdc = gateway('cdc');

/** One year's withdrawal from the fund, which pays one instalment. */
export interface FgtsInstalment {
  anoParcelaFgts: number;
  valorParcela: number;
  /** "DD.MM.YYYY" */
  dataVencimentoParcela: string;
  /** The effective annual cost, in per cent. */
  valorEfetivoAnual?: number;
}

export interface FgtsSimulation {
  /** The amount paid out to the customer for these years. */
  valorSolicitado: number;
  percentualJuroMensal: number;
  listaParcela: FgtsInstalment[];
}

export interface FgtsRecords {
  /** One of `FgtsAnticipationStatusCodes`, if the fund doesn't allow an advance. */
  codigoSituacao?: string;
  /** The first simulation is for one year, the second for two, and so on. */
  simulations: FgtsSimulation[];
  /** Withdrawals that have already been advanced, and their contracts in the same order. */
  anticipated: FgtsInstalment[];
  contracts: string[];
}

const years = { empty: 'Erro ao consultar anos disponíveis para antecipação do FGTS.' };

export const consultarRegistrosAntecipacaoCreditoFgtsCloudV1 = cdc.get<void, FgtsRecords, any>(
  'v1/cloud/consultarRegistrosAntecipacaoFgts',
  {
    ...years,
    read: (answer) => ({
      codigoSituacao: answer.codigoSituacao,
      simulations: listWith(answer, 'listaParcela'),
      anticipated: listWith(answer, 'anoParcelaFgts'),
      contracts: Object.values<any>(answer).find((list) => Array.isArray(list) && /string|number/.test(typeof list[0])) ?? [],
    }),
  },
);
export const registrarPropostaContratacaoAntecipacaoFgtsCloudV1 = cdc.post<Proposal, HeldKey>('v1/cloud/acolhimentoFgts', years);

// For the highest amount that the fund allows. The bank processes these after the signature.

export const simularAnosFgtsOperacaoTeto = cdc.post<{ codigoLinhaCredito: number }, FgtsSimulation>(
  'v1/cloud/simularFgtsTeto',
  years,
);
export const acolherOperacaoFgtsTeto = cdc.post<Proposal, HeldKey>('v1/cloud/acolhimentoFgtsTeto', {
  empty: 'Erro ao acolher antecipação do FGTS.',
});
export const consultarComprovantesFgtsTeto = cdc.post<{ numeroProposta: number }, { textosComprovante?: string[] }>(
  'v1/cloud/comprovanteFgtsTeto',
  { empty: 'Erro ao consultar comprovante de antecipação do FGTS.' },
);
