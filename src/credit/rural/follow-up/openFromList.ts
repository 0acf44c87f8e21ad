import type { Navigation } from '@/core/navigation';
import { isYes } from '@/core/text';
import { run } from '@/journeys/task/run';
import { ProposalState } from '../codes';
import { requestConsultProposal } from '../operations';
import { continueProposal } from '../proposal/flow';
import type { ListedProposal } from '../records';

/** Proposals that aren't finished continue with their first step. All others show their progress. */
export async function openFromList(listed: ListedProposal, navigation: Navigation) {
  const { numeroProposta, numeroUnicoOperacao, codigoEstadoProposta } = listed;
  if (codigoEstadoProposta !== ProposalState.FILLING_IN) return navigation.navigate('TrackingTabBar', { numeroUnicoOperacao });
  // The proposal can be filled in even if its details couldn't be loaded.
  const proposal = await run(() => requestConsultProposal({ numeroProposta, numeroVersaoProposta: 1 }));
  const isPecuario = isYes((proposal ?? listed).indicadorPecuaria);
  continueProposal({ numeroProposta, proposal, isPecuario, asksSoil: !isPecuario, backToHome: true }, navigation);
}
