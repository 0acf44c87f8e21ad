import type { useFlow } from '@/journeys/flow/flow';
import { run } from '@/journeys/task/run';
import { requestCheckGuarantorNeeded } from '../operations';
import type { ProposalDraft } from './flow';

/** Goes on to the guarantors, unless the bank says that none is needed. */
export async function proceedToGuarantorOrInsuranceScene({
  draft: { numeroProposta },
  goTo,
}: Pick<ReturnType<typeof useFlow<ProposalDraft>>, 'draft' | 'goTo'>): Promise<void> {
  const answer = await run(() => requestCheckGuarantorNeeded({ numeroProposta }));
  if (answer) goTo(answer.indicadorNecessidadeGarantiaPessoal === 'N' ? 'InsuranceInitScene' : 'GuarantorsScene');
}
