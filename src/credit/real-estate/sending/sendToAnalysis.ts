import { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { run } from '@/journeys/task/run';
import { listProposals } from '../operations';
import { getSimulationList } from '../simulation/operations';
import { getTermsAndConditions } from './operations';

/** Opens what the customer has to accept before the proposal is sent: its costs, and the terms of the credit line. */
export const sendToAnalysis = (proposalNumber: string, navigation: Navigation) =>
  run(async () => {
    const proposal = (await listProposals()).find((each) => each.proposalNumber === Number(proposalNumber));
    if (!proposal) throw new KovError('A proposta não foi encontrada.', { nothingDone: true });
    const [termsAndConditions, simulations] = await Promise.all([
      getTermsAndConditions({ codigoLinhaCredito: proposal.creditLineCode }),
      getSimulationList(),
    ]);
    const simulation = simulations.find(({ number }) => number === proposal.simulation);
    navigation.navigate('OminiSendToAnalise', { data: { proposalNumber, termsAndConditions, simulation } });
  });
