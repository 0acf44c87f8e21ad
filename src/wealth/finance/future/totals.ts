/*
 * Asks for the scheduled amounts of a period and turns the answer into a count and signed cents.
 * Both hooks send the same kind of request but choose the participants differently: one reads the
 * overall amount, the other combines the parts for this bank and for others.
 */
import { DateUtil } from '@/core/date';
import { KovError } from '@/core/errors';
import { useAnswer } from '@/core/query';
import type { Cents } from '@/core/text';
import { type Bank, participants, participantsOfEntries } from '../banks/institutions';
import { signedCents } from '../entries/entry';
import type { Period } from '../period/period';
import { expectedTotal } from '../statement/operations';
import { type ConsolidatedFutureEvents, fetchConsolidatedFutureEventsMultiBank } from './operations';

export interface ScheduledTotal {
  count: number;
  /** Negative if more money goes out than comes in. */
  cents: Cents;
}

/**
 * The amount has no sign of its own, so without a known nature it can't be told whether money
 * comes in or goes out. The error makes the whole query fail instead of showing a wrong sign.
 */
export function readSingleTotal(answer: ConsolidatedFutureEvents): ScheduledTotal {
  const nature = answer.codigoNaturezaContabilTransacao;
  if (nature !== 'C' && nature !== 'D') throw new KovError('Aconteceu um erro ao consultar somatório de agendamentos.');
  return { count: answer.quantidadeTransacao, cents: signedCents(answer.valorTransacao, nature) };
}

/**
 * The count is the sum of both parts, and a missing part counts as 0: 3 here and nothing elsewhere
 * gives 3.
 */
export function readSplitTotal(answer: ConsolidatedFutureEvents) {
  const { quantidadeTransacaoKovara: here = 0, quantidadeTransacaoOpenFinance: elsewhere = 0 } = answer;
  return { count: here + elsewhere, cents: expectedTotal(answer), here, elsewhere };
}

const asked = ({ firstDay, lastDay }: Period, listaInstituicaoParticipante: ReturnType<typeof participants>) => ({
  startDate: firstDay,
  endDate: lastDay,
  listaInstituicaoParticipante,
});

// An answer that can't be read is a failure.
const loadSingleTotal = async (query: ReturnType<typeof asked>) =>
  readSingleTotal(await fetchConsolidatedFutureEventsMultiBank(query));

export const useSingleTotal = (period: Period, banks: Bank[]) => useAnswer(loadSingleTotal, asked(period, participants(banks)));

export const useSplitTotal = (period: Period, banks: Bank[]) =>
  useAnswer(fetchConsolidatedFutureEventsMultiBank, asked(period, participantsOfEntries(banks)), { select: readSplitTotal });

/**
 * A period that ends on 31 March gives "Total agendado até 31/03".
 */
export const totalLabel = ({ lastDay }: Period) => `Total agendado até ${DateUtil.format(lastDay, 'DD/MM')}`;
