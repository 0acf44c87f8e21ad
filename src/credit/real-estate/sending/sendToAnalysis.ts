import { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { run } from '@/journeys/task/run';
import { listProposals } from '../operations';
import { getTermsAndConditions } from './operations';

/** Opens the terms that the customer has to accept before the proposal is sent. They depend on the credit line. */
export const sendToAnalysis = (proposalNumber: string, navigation: Navigation) =>
  run(async () => {
    const proposal = (await listProposals()).find((each) => each.proposalNumber === Number(proposalNumber));
    if (!proposal) throw new KovError('A proposta não foi encontrada.', { nothingDone: true });
    const termsAndConditions = await getTermsAndConditions({ codigoLinhaCredito: proposal.creditLineCode });
    navigation.navigate('OminiSendToAnalise', { data: { proposalNumber, termsAndConditions } });
  });
