import { Money } from '@/core/text';
import { ANY, answer, refuse } from '@/sandbox';
import { faseList, stateList } from '../constants';
import { analysePhase, findProposal } from '../register/sandbox';
import { allowOtherBanks, includeCreditAnalysis } from './operations';

/** What the sample bank lends at most, in cents. */
const MOST = 100_000_000;

export const answers = [
  answer(allowOtherBanks, ({ customer, body }) => void findProposal(customer, body.numeroProposta)),
  answer(
    includeCreditAnalysis,
    ({ bank, customer, body }) => {
      const { proposalNumber, day, hiredValue, propertyValue, term } = body;
      if (!(day >= 1 && day <= 28)) throw refuse(422, 'Dia inválido');
      const proposal = findProposal(customer, proposalNumber);
      const { simulation } = proposal;
      proposal.simulation = {
        ...simulation,
        propertyValue: propertyValue ? Money.cents(propertyValue) : simulation.propertyValue,
        terms: {
          ...simulation.terms,
          amount: hiredValue ? Money.cents(hiredValue) : simulation.terms.amount,
          count: term ?? simulation.terms.count,
        },
      };
      const { amount } = proposal.simulation.terms;
      analysePhase(bank, proposal, faseList.CREDIT_ANALYSIS, () => (amount > MOST ? stateList.REJECTED : stateList.COMPLETED));
    },
    { fields: { simulation: ANY, proposalNumber: ANY, day: ANY, addExpenses: ANY, otherBanks: ANY } },
  ),
];
