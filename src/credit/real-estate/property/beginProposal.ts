import { order } from '@/journeys/order/order';
import { listProposals } from '../operations';
import { type ProposalNumberResult, type Registration, registerProperty } from './operations';

const proposalsOf = async (simulation: string) =>
  (await listProposals()).flatMap((each) => (String(each.simulation) === simulation ? String(each.proposalNumber) : []));

/**
 * Registering a property creates the proposal, and returns its number. It mustn't be repeated after a lost answer, since that
 * would create a second proposal.
 */
export async function beginProposal(registration: Registration): Promise<string | undefined> {
  const { numeroSimulacao: simulation } = registration;
  const done = await order<ProposalNumberResult, string[]>({
    showsEnding: 'refusal',
    prepare: () => proposalsOf(simulation),
    send: () => registerProperty(registration),
    lookUp: async (known) => {
      const proposalNumber = (await proposalsOf(simulation)).find((each) => !known.includes(each));
      return proposalNumber ? { proposalNumber } : undefined;
    },
  });
  if (!done) return undefined;
  return String(done.answer.proposalNumber);
}
