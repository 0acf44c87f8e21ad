import { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { run } from '@/journeys/task/run';
import { getSimulationValues } from '../hiring/operations';
import { listProposals } from '../operations';
import { getTermsAndConditions } from './operations';

/** For a proposal whose credit line the bank doesn't tell, so that its terms can't be found. */
const usualTerms = ['Li e aceito as declarações e autorizações desta proposta.', 'Conferi os valores e o prazo desta proposta.'];

const termsOf = async (codigoLinhaCredito: number) =>
  codigoLinhaCredito ? getTermsAndConditions({ codigoLinhaCredito }) : usualTerms;

/** Opens what the customer has to accept before the proposal is sent: its costs, and the terms of the credit line. */
export const sendToAnalysis = (proposalNumber: string, navigation: Navigation) =>
  run(async () => {
    const proposal = (await listProposals()).find((each) => each.proposalNumber === Number(proposalNumber));
    if (!proposal) throw new KovError('A proposta não foi encontrada.', { nothingDone: true });
    const [termsAndConditions, values] = await Promise.all([
      termsOf(proposal.creditLineCode),
      // The proposal's own figures, because they may have changed since the simulation.
      getSimulationValues({ numeroSimulacao: String(proposal.simulation), numeroProposta: proposalNumber }),
    ]);
    navigation.navigate('OminiSendToAnalise', { data: { proposalNumber, termsAndConditions, values } });
  });
