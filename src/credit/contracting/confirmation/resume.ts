import type { Navigation } from '@/core/navigation';
import { isOfFamily } from '../../lines/registry';
import { cloud, cloudWith } from '../back-end/cloud';
import { proposalKeyOf } from '../back-end/port';
import { type Draft, lineOf, trackingOfDraft } from '../draft';
import { newDraft } from '../flow';
import { type HeldProposal, useUnsigned } from './unsigned';

/** The bank already has all the data, and finds them by the proposal's number. It doesn't always repeat the customer's choices. */
export function resumedDraft({ creditLine, amount = 0, ...held }: HeldProposal): Draft {
  const key = proposalKeyOf(held);
  if (!key.numeroPropostaContratoCredito || !key.numeroProtocoloAtendimento || !creditLine)
    throw new TypeError('A summary needs its journey, or the number, protocol and line of a proposal');
  const backEnd = cloudWith(async () => key);
  const { limits, deadline, insurance } = held;
  return newDraft({ line: creditLine, limits, amount, deadline, insurance, backEnd, isResumed: true });
}

/** Skips proposals with data from additional steps, because the bank's summary alone wouldn't show everything that is signed. */
export async function keepUnsigned(draft: Draft) {
  if (draft.backEnd !== cloud || draft.additions || draft.skipped?.length) return;
  const key = await draft.backEnd.proposalKey?.(draft);
  const { limits, amount, deadline, insurance } = draft;
  if (key) useUnsigned.setState({ proposal: { ...key, creditLine: lineOf(draft), limits, amount, deadline, insurance } });
}

export const forgetUnsigned = () => useUnsigned.setState({ proposal: undefined });

/** A resumed proposal has no earlier steps to return to. Instead, a new simulation starts with its amount, in reais. */
export function simulateAgain(draft: Draft, valorSolicitado: number, navigation: Navigation) {
  const tracking = trackingOfDraft(draft);
  if (isOfFamily(draft.line, 'renewal')) return navigation.replace('CentralCreditAccountHolderRenovationContracts', tracking);
  const { line: creditLine, limits } = draft;
  navigation.replace('CentralCreditAccountHolderNewLoan', { creditLine, limits, valorSolicitado, ...tracking });
}
