/*
 * Turns the bank's unsigned amounts and their separate nature into signed text, for single entries
 * and for the total.
 */
import { Money, writeMoney } from '@/core/text';
import type { CompanyFutureEvent } from './operations';

interface Amount {
  value?: number;
  nature?: string;
}

export interface FutureEventsParams {
  futureEvents: CompanyFutureEvent[];
  balanceFutureEvents: Amount;
}

/**
 * With "D", 12.5 becomes 1250 cents and then -1250. Other natures stay positive, and a zero or
 * missing value skips the negation.
 */
export function writeFuture({ value, nature }: Amount) {
  const amount = value === undefined ? undefined : Money.cents(value);
  return writeMoney(amount && nature === 'D' ? Money.minus(0, amount) : amount);
}

/** Two entries can be identical, so the key also contains their position. */
export function getEventInfo(
  { codigoHistorico, textoHistorico, valor, sinalLancamentoFuturo }: CompanyFutureEvent,
  place: number,
) {
  const amount = writeFuture({ value: valor, nature: sinalLancamentoFuturo });
  const tone = sinalLancamentoFuturo === 'D' ? ('debit' as const) : ('credit' as const);
  return { key: [codigoHistorico, textoHistorico, amount, place].join('-'), title: textoHistorico, amount, tone };
}
