import { KovError } from '@/core/errors';
import { gateway, sortedBy } from '@/core/request';
import type { HeldKey } from '../contracting/back-end/port';
import type { Proposal } from '../contracting/draft';
import { obstacleOf } from './texts';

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
  /** Earliest first. */
  listaParcela: FgtsInstalment[];
}

interface FgtsRecords {
  /** Why the fund doesn't allow an advance. */
  obstacle: ReturnType<typeof obstacleOf>;
  /** The first simulation is for one year, the second for two, and so on. */
  simulations: FgtsSimulation[];
  /** Withdrawals that have already been advanced, and their contracts in the same order. */
  anticipated: FgtsInstalment[];
  contracts: string[];
}

interface SentSimulation extends Omit<FgtsSimulation, 'listaParcela'> {
  listaParcela?: FgtsInstalment[];
}
const earliestFirst = ({ listaParcela = [], ...simulation }: SentSimulation): FgtsSimulation => ({
  ...simulation,
  listaParcela: sortedBy(listaParcela, 'anoParcelaFgts'),
});

const years = { empty: 'Erro ao consultar anos disponíveis para antecipação do FGTS.' };

interface Refusable {
  /** One of the `FgtsAnticipationStatusCodes`, if the fund doesn't allow an advance. */
  codigoRetorno?: string;
}
interface SentRecords extends Refusable {
  simulacoes?: SentSimulation[];
  parcelasAntecipadas?: FgtsInstalment[];
  contratos?: string[];
}

/** The fund may also refuse later, for example because its dates have changed in the meantime. */
function check({ codigoRetorno }: Refusable) {
  const obstacle = obstacleOf(codigoRetorno);
  if (obstacle) throw new KovError(`${obstacle.title}\n${obstacle.text}`, { nothingDone: true });
}

export const consultarRegistrosAntecipacaoCreditoFgtsCloudV1 = cdc.get<void, FgtsRecords, SentRecords>(
  'v1/cloud/consultarRegistrosAntecipacaoFgts',
  {
    ...years,
    read: ({ codigoRetorno, simulacoes = [], parcelasAntecipadas = [], contratos = [] }) => ({
      obstacle: obstacleOf(codigoRetorno),
      simulations: simulacoes.map(earliestFirst),
      anticipated: parcelasAntecipadas,
      contracts: contratos,
    }),
  },
);
export const registrarPropostaContratacaoAntecipacaoFgtsCloudV1 = cdc.post<Proposal, HeldKey>('v1/cloud/acolhimentoFgts', {
  ...years,
  check,
});

// For the highest amount that the fund allows. The bank processes these after the signature.

export const simularAnosFgtsOperacaoTeto = cdc.post<{ codigoLinhaCredito: number }, FgtsSimulation, SentSimulation>(
  'v1/cloud/simularFgtsTeto',
  { ...years, check, read: earliestFirst },
);
export const acolherOperacaoFgtsTeto = cdc.post<Proposal, HeldKey>('v1/cloud/acolhimentoFgtsTeto', {
  empty: 'Erro ao acolher antecipação do FGTS.',
  check,
});
export const consultarComprovantesFgtsTeto = cdc.post<{ numeroProposta: number }, { textosComprovante?: string[] }>(
  'v1/cloud/comprovanteFgtsTeto',
  { empty: 'Erro ao consultar comprovante de antecipação do FGTS.' },
);
