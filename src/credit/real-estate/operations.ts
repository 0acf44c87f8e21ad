import { gateway, listIn, withMembers } from '@/core/request';
import { ProposalPhaseList, ProposalSituation } from './records';

const imb = gateway('imb');

/** `numeroProposta` is "0" for new proposals, in which no phase has begun yet. */
export const getProposalList = imb.post<
  { numeroProposta: string },
  ReturnType<typeof ProposalPhaseList>,
  Parameters<typeof ProposalPhaseList>[0]
>('v1/propostas/fases', { read: ProposalPhaseList });

/** The bank may have another name for the credit line. */
const lineIn = withMembers({ codigoLinhaCredito: /^codigo.*linha/i });

export const listProposals = imb.post<void, ProposalSituation[], Record<string, Parameters<typeof ProposalSituation>[0][]>>(
  'v1/propostas/listar',
  { read: (answer) => listIn(answer).map((each) => ProposalSituation(lineIn(each))) },
);
