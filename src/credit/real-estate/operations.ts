/*
 * Asks the bank for the customer's proposals, either the phases of one or the whole list, and
 * turns the answers into records.
 */
import { gateway } from '@/core/request';
import { ProposalPhaseList, ProposalSituation } from './records';

const imb = gateway('imb');

/** `numeroProposta` is "0" for new proposals, in which no phase has begun yet. */
export const getProposalList = imb.post<
  { numeroProposta: string },
  ReturnType<typeof ProposalPhaseList>,
  Parameters<typeof ProposalPhaseList>[0]
>('v1/propostas/fases', { read: ProposalPhaseList });

/**
 * An answer without `listaPropostas` is read as an empty list.
 */
export const listProposals = imb.post<void, ProposalSituation[], { listaPropostas?: Parameters<typeof ProposalSituation>[0][] }>(
  'v1/propostas/listar',
  { read: ({ listaPropostas = [] }) => listaPropostas.map(ProposalSituation) },
);
