import { order } from '@/journeys/order/order';
import { listProposals } from '../operations';
import { useBegun } from '../proposal/begun';
import { refreshRealEstate } from '../queries';
import { type ProposalNumberResult, type Registration, registerProperty } from './operations';

const proposalsOf = async (simulation: string) =>
  (await listProposals()).flatMap((each) => (String(each.simulation) === simulation ? String(each.proposalNumber) : []));

/** The first data of a property begin its proposal. Sent again after a lost answer, they would begin a second one. */
export async function beginProposal(registration: Registration): Promise<boolean> {
  const { numeroSimulacao: simulation } = registration;
  const ending = await order<ProposalNumberResult, string[]>({
    showsEnding: 'refusal',
    prepare: () => proposalsOf(simulation),
    send: () => registerProperty(registration),
    lookUp: async (known) => {
      const proposalNumber = (await proposalsOf(simulation)).find((each) => !known.includes(each));
      return proposalNumber ? { proposalNumber } : undefined;
    },
  });
  if (ending.kind !== 'done') return false;
  useBegun.setState({ [simulation]: ending.answer.proposalNumber });
  void refreshRealEstate();
  return true;
}
