import { DateUtil } from '@/core/date';
import { KovError } from '@/core/errors';
import type { Cents } from '@/core/text';
import { type Bank, participants, participantsOfEntries } from '../banks/institutions';
import { signedCents } from '../entries/entry';
import type { Period } from '../period/period';
import { useFigures } from '../shared/cache';
import { expectedTotal } from '../statement/operations';
import { type ConsolidatedFutureEvents, fetchConsolidatedFutureEventsMultiBank } from './operations';

export interface ScheduledTotal {
  count: number;
  /** Negative if more money goes out than comes in. */
  cents: Cents;
}

export function readSingleTotal(answer: ConsolidatedFutureEvents): ScheduledTotal {
  const nature = answer.codigoNaturezaContabilTransacao;
  if (nature !== 'C' && nature !== 'D') throw new KovError('Aconteceu um erro ao consultar somatório de agendamentos.');
  return { count: answer.quantidadeTransacao ?? 0, cents: signedCents(answer.valorTransacao, nature) };
}

export function readSplitTotal(answer: ConsolidatedFutureEvents) {
  const { quantidadeTransacaoKovara: here = 0, quantidadeTransacaoOpenFinance: elsewhere = 0 } = answer;
  return { count: here + elsewhere, cents: expectedTotal(answer), here, elsewhere };
}

const ask = ({ firstDay, lastDay }: Period, listaInstituicaoParticipante: ReturnType<typeof participants>) =>
  fetchConsolidatedFutureEventsMultiBank({ startDate: firstDay, endDate: lastDay, listaInstituicaoParticipante });

export const useSingleTotal = (period: Period, banks: Bank[]) =>
  useFigures('scheduled', [period, banks], async () => readSingleTotal(await ask(period, participants(banks))));

export const useSplitTotal = (period: Period, banks: Bank[]) =>
  useFigures('scheduled by bank', [period, banks], async () => readSplitTotal(await ask(period, participantsOfEntries(banks))));

export const totalLabel = ({ lastDay }: Period) => `Total agendado até ${DateUtil.format(lastDay, 'DD/MM')}`;
