import type { Navigation } from '@/core/navigation';
import { optional, useAnswer } from '@/core/query';
import { ask } from '@/journeys/asking/ask';
import { saved } from '../../shared/saved';
import { stateList } from '../constants';
import { getProposalList, listProposals } from '../operations';
import { ProposalPhase } from '../records';
import { contractView, hasEnded, situationView } from '../situations';
import { cancelProposal } from './operations';
import { hiringStateOf, isWithBank, phaseItems } from './phases';

/** The bank may have a word of its own for a refusal, so the state of the last phase counts too. */
const refused = situationView('Não aprovada');

async function loadProposal(numeroProposta: string) {
  const [{ faseList }, proposals] = await Promise.all([getProposalList({ numeroProposta }), optional(listProposals())]);
  const phases = faseList.map(ProposalPhase);
  const proposal = proposals?.find(({ proposalNumber }) => proposalNumber === Number(numeroProposta));
  const situation = proposal && situationView(proposal.statusText);
  const hiring = hiringStateOf(phases);
  const items = phaseItems(phases);
  // While other phases are open, the last one may also be waiting for the customer.
  const isSent = hiring === stateList.COMPLETED || (isWithBank(hiring) && items.every(({ state }) => state.tone === 'done'));
  /** Set once the customer has nothing more to fill in. */
  function outcome() {
    if (situation && hasEnded(situation)) return situation;
    if (hiring === stateList.REJECTED) return refused;
    return isSent ? contractView(proposal?.statusText) : undefined;
  }
  return { items, isReady: hiring === stateList.IN_PROGRESS, outcome: outcome() };
}

export const useProposal = (proposalNumber: string) => useAnswer(loadProposal, proposalNumber);

export async function askToCancel(proposalNumber: string, navigation: Navigation) {
  const isSure = await ask({
    title: 'Atenção',
    text: 'Tem certeza que deseja cancelar a proposta?',
    icon: 'interface-alert-diamond',
    yes: 'Sim',
    no: 'Não',
  });
  if (!isSure || !(await saved(() => cancelProposal({ numeroProposta: proposalNumber })))) return;
  navigation.goBack();
}
