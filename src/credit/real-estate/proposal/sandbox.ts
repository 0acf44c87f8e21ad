/*
 * Serves cancelling a proposal and reading its credit limit state from the proposals that the
 * register keeps for each customer.
 */
import { answer, refuse } from '@/sandbox';
import { withdrawSignature } from '../../signing/sandbox';
import { faseList } from '../constants';
import { findProposal } from '../register/sandbox';
import { cancelProposal, findCreditLimitState } from './operations';

export const answers = [
  answer(cancelProposal, ({ bank, customer, body }) => {
    const proposal = findProposal(customer, body.numeroProposta);
    // A contracted proposal is refused before anything changes; one already cancelled passes and
    // ends up the same.
    if (proposal.ending === 'contracted') throw refuse(422, 'Esta proposta já foi contratada');
    withdrawSignature({ bank, customer }, proposal.number);
    proposal.ending = 'cancelled';
  }),
  answer(findCreditLimitState, ({ customer, body }) => ({
    codigoEstadoLimiteCredito: findProposal(customer, body.numeroProposta).phases[faseList.CREDIT_ANALYSIS],
  })),
];
