import type { Navigation } from '@/core/navigation';
import { run } from '@/journeys/task/run';
import { ProposalState } from '../codes';
import { requestConsultProposal } from '../operations';
import { openProposal } from '../proposal/flow';
import type { ListedProposal } from '../records';

/** What is still being filled in goes on with its first step; all else is followed. */
export async function openFromList(listed: ListedProposal, navigation: Navigation) {
  const { numeroProposta, numeroUnicoOperacao, codigoEstadoProposta } = listed;
  if (codigoEstadoProposta !== ProposalState.FILLING_IN) return navigation.navigate('TrackingTabBar', { numeroUnicoOperacao });
  // Without its details the proposal can be filled in all the same.
  const proposal = await run(() => requestConsultProposal({ numeroProposta, numeroVersaoProposta: 1 }));
  const isPecuario = (proposal ?? listed).indicadorPecuaria === 'S';
  openProposal({ numeroProposta, proposal, isPecuario, asksSoil: !isPecuario, backToHome: true }, navigation);
}
