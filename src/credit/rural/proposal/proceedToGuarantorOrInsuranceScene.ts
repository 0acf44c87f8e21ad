/*
 * Asks the bank whether the draft's proposal needs a personal guarantor, and picks the next step
 * from the answer.
 */
import { isNo } from '@/core/text';
import type { Journey } from '@/journeys/flow/flow';
import { run } from '@/journeys/task/run';
import { openInsurances } from '../insurance/checks';
import { requestCheckGuarantorNeeded } from '../operations';
import type { ProposalDraft } from './flow';

/** Continues with the guarantors, or skips them if the bank doesn't need any. */
export async function proceedToGuarantorOrInsuranceScene(flow: Pick<Journey<ProposalDraft>, 'draft' | 'goTo'>): Promise<void> {
  const { numeroProposta } = flow.draft;
  const answer = await run(() => requestCheckGuarantorNeeded({ numeroProposta }));
  // The second test keeps a missing answer from leading to the guarantors.
  if (isNo(answer?.indicadorNecessidadeGarantiaPessoal)) await openInsurances(flow);
  else if (answer) flow.goTo('GuarantorsScene');
}
