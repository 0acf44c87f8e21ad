import { optional } from '@/core/query';
import { needed } from '@/core/request';
import { order } from '@/journeys/order/order';
import { orNone } from '@/journeys/task/orNone';
import { listProposals } from '../operations';
import { type ProposalNumberResult, type Registration, registerProperty } from './operations';

const proposalsOf = async (simulation: string) =>
  (await listProposals()).flatMap((each) => (String(each.simulation) === simulation ? String(each.proposalNumber) : []));

/**
 * Registering a property creates the proposal, and returns its number. It mustn't be repeated after a lost answer, since that
 * would create a second proposal. The new one is then found by comparing the list with the one from before, if there was one.
 */
export async function beginProposal(registration: Registration): Promise<string | undefined> {
  const { numeroSimulacao: simulation } = registration;
  const done = await order<ProposalNumberResult, string[] | undefined>({
    // Before the first proposal, the bank may refuse to list any.
    prepare: () => optional(orNone(proposalsOf(simulation), () => [])),
    async send() {
      const { proposalNumber } = await registerProperty(registration);
      // Without its number, it counts as unknown what has become of the proposal, and the new one is looked up.
      return { proposalNumber: needed(proposalNumber, 'O banco não informou o número da proposta.') };
    },
    lookUp: async (known) => {
      const proposalNumber = known && (await proposalsOf(simulation)).find((each) => !known.includes(each));
      return proposalNumber ? { proposalNumber } : undefined;
    },
  });
  if (!done) return undefined;
  return done.answer.proposalNumber;
}
