import { gateway } from '@/core/request';
import { onAnyPath, withKey } from './entry';
import { ProposalPhaseList, ProposalSituation, SimulationList } from './records';

const imb = gateway('imb');

/** Names a home that the customer is buying, built or not. */
export interface HomeKey {
  numeroContrato: string;
}
export interface Home extends HomeKey {
  nomeEmpreendimento: string;
  textoUnidade: string;
  /** "S": the bank finances it. */
  indicadorFinanciamento: string;
}
export const listHomes = imb.post<void, { listaImoveis?: Home[] }>('v1/imoveis/listar', withKey);

/** `numeroProposta` is "0" while there is none: then all its phases are still to begin. */
export const getProposalList = imb.post<
  { numeroProposta: string },
  ReturnType<typeof ProposalPhaseList>,
  Parameters<typeof ProposalPhaseList>[0]
>('v1/propostas/fases', { read: ProposalPhaseList });

export const listProposals = imb.post<void, ProposalSituation[], { listaPropostas?: Parameters<typeof ProposalSituation>[0][] }>(
  'v1/propostas/listar',
  { read: ({ listaPropostas = [] }) => listaPropostas.map(ProposalSituation) },
);

export const getSimulationList = imb.post<void, ReturnType<typeof SimulationList>, Parameters<typeof SimulationList>[0]>(
  'v1/simulacoes/listar',
  { ...onAnyPath, read: SimulationList },
);
