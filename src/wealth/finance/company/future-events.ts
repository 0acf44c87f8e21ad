import { Money, writeReais } from '@/core/text';
import type { CompanyFutureEvent } from './operations';

interface Amount {
  value?: number;
  nature?: string;
}

export interface FutureEventsParams {
  futureEvents: CompanyFutureEvent[];
  balanceFutureEvents: Amount;
}

export const writeFuture = ({ value, nature }: Amount) =>
  value === undefined ? writeReais() : writeReais(Money.times(Money.cents(value), nature === 'D' ? -1 : 1) || 0);

/** Two entries can be identical, so the key also contains their position. */
export function getEventInfo(
  { codigoHistorico, textoHistorico, valor, sinalLancamentoFuturo }: CompanyFutureEvent,
  place: number,
) {
  const amount = writeFuture({ value: valor, nature: sinalLancamentoFuturo });
  const tone = sinalLancamentoFuturo === 'D' ? ('debit' as const) : ('credit' as const);
  return { key: [codigoHistorico, textoHistorico, amount, place].join('-'), title: textoHistorico, amount, tone };
}
