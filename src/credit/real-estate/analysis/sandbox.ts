import { ANY, answer, cents, checkArrears, refuse } from '@/sandbox';
import { faseList, stateList } from '../constants';
import { analysePhase, findProposal, termsFor } from '../register/sandbox';
import { allowOtherBanks, includeCreditAnalysis } from './operations';

/** The maximum amount that the sandbox lends, in cents. */
const MOST = 100_000_000;

export const answers = [
  answer(allowOtherBanks, ({ customer, body }) => void findProposal(customer, body.numeroProposta)),
  answer(
    includeCreditAnalysis,
    ({ bank, customer, body }) => {
      const { proposalNumber, day, hiredValue, propertyValue, term } = body;
      if (!(day >= 1 && day <= 28)) throw refuse(422, 'Dia inválido');
      checkArrears(customer, bank.clock.now());
      const proposal = findProposal(customer, proposalNumber);
      const { terms, propertyType, ...simulation } = proposal.simulation;
      const amount = hiredValue ? cents(hiredValue) : terms.amount;
      proposal.day = day;
      proposal.simulation = {
        ...simulation,
        propertyType,
        propertyValue: propertyValue ? cents(propertyValue) : simulation.propertyValue,
        terms: termsFor(amount, term ?? terms.count, propertyType),
      };
      analysePhase(bank, customer, proposal, faseList.CREDIT_ANALYSIS, () =>
        amount > MOST ? stateList.REJECTED : stateList.COMPLETED,
      );
    },
    { fields: { simulation: ANY, proposalNumber: ANY, day: ANY, addExpenses: ANY, otherBanks: ANY } },
  ),
];
