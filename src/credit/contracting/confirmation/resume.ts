import type { Navigation } from '@/core/navigation';
import { Money } from '@/core/text';
import { isOfFamily } from '../../lines/registry';
import { cloud, cloudWith } from '../back-end/cloud';
import type { Summary } from '../back-end/port';
import { type Draft, lineOf, trackingOfDraft } from '../draft';
import { newDraft } from '../flow';
import { type HeldProposal, useUnsigned } from './unsigned';

/** The bank already has all the data, and finds them by the proposal's number. */
export function resumedDraft({ numeroPropostaContratoCredito, creditLine, limits, deadline, ...held }: HeldProposal): Draft {
  const numeroProtocoloAtendimento = held.numeroProtocoloAtendimento ?? held.codigoProtocoloAtendimento;
  if (!numeroPropostaContratoCredito || !numeroProtocoloAtendimento || !creditLine)
    throw new TypeError('A summary needs its journey, or the number, protocol and line of a proposal');
  const backEnd = cloudWith(async () => ({ numeroPropostaContratoCredito, numeroProtocoloAtendimento }));
  return newDraft({
    line: creditLine,
    limits,
    backEnd,
    isResumed: true,
    amount: Money.cents(held.valorSolicitado ?? 0),
    deadline,
  });
}

/** Skips proposals with data from additional steps, because the bank's summary alone wouldn't show everything that is signed. */
export async function keepUnsigned(draft: Draft, { valorSolicitado, ...figures }: Summary) {
  if (draft.backEnd !== cloud || draft.additions || draft.skipped?.length) return;
  const key = await draft.backEnd.proposalKey?.(draft);
  if (key) {
    const { quantidadeParcela = 0, valorParcela = 0, percentualJuroMensal = 0 } = figures;
    const deadline = { quantidadeParcela, valorParcela, percentualJuroMensal };
    useUnsigned.setState({ proposal: { ...key, creditLine: lineOf(draft), limits: draft.limits, valorSolicitado, deadline } });
  }
}

export const forgetUnsigned = () => useUnsigned.setState({ proposal: undefined });

/** A resumed proposal has no earlier steps to return to. Instead, a new simulation starts with its amount, in reais. */
export function simulateAgain(draft: Draft, valorSolicitado: number, navigation: Navigation) {
  const tracking = trackingOfDraft(draft);
  if (isOfFamily(draft.line, 'renewal')) return navigation.replace('CentralCreditAccountHolderRenovationContracts', tracking);
  const { line: creditLine, limits } = draft;
  navigation.replace('CentralCreditAccountHolderNewLoan', { creditLine, limits, valorSolicitado, ...tracking });
}
