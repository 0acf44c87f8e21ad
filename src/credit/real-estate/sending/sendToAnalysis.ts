import { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { run } from '@/journeys/task/run';
import { getSimulationValues } from '../hiring/operations';
import { listProposals } from '../operations';
import { getTermsAndConditions } from './operations';

/** Opens what the customer has to accept before the proposal is sent: its costs, and the terms of the credit line. */
export const sendToAnalysis = (proposalNumber: string, navigation: Navigation) =>
  run(async () => {
    const proposal = (await listProposals()).find((each) => each.proposalNumber === Number(proposalNumber));
    if (!proposal) throw new KovError('A proposta não foi encontrada.', { nothingDone: true });
    const [termsAndConditions, values] = await Promise.all([
      getTermsAndConditions({ codigoLinhaCredito: proposal.creditLineCode }),
      // The proposal's own figures, because they may have changed since the simulation.
      getSimulationValues({ numeroSimulacao: String(proposal.simulation), numeroProposta: proposalNumber }),
    ]);
    navigation.navigate('OminiSendToAnalise', { data: { proposalNumber, termsAndConditions, values } });
  });
