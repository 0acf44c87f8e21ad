import { optional } from '@/core/query';
import { type Cents, Money } from '@/core/text';
import { type CashbackPeriod, LancamentosFuturosCashback, SaldoAtualCashback } from './operations';

/** This month and the two before. */
export function periodUntil(now: Date): CashbackPeriod {
  const from = new Date(now.getFullYear(), now.getMonth() - 2, 1);
  return {
    mesInicio: from.getMonth() + 1,
    anoInicio: from.getFullYear(),
    mesFim: now.getMonth() + 1,
    anoFim: now.getFullYear(),
  };
}

/** In cents. */
interface CashbackFigures {
  received: Cents;
  /** Undefined if it couldn't be loaded, or if the bank only says how many purchases it is for. */
  pending?: Cents;
  pendingCount: number;
}

/**
 * In the bank's answers, a missing total or count means that the customer has no cashback. With `needsPending`, what is received
 * isn't returned alone.
 */
export async function loadFigures(now: Date, needsPending = false): Promise<CashbackFigures> {
  const future = LancamentosFuturosCashback();
  const [{ valorTotalCashback = 0 }, expected] = await Promise.all([
    SaldoAtualCashback({ ...periodUntil(now), numeroPagina: 1 }),
    needsPending ? future : optional(future),
  ]);
  const pendingCount = expected?.quantidadeOcorrenciaListaLancamento ?? 0;
  return {
    received: Money.cents(valorTotalCashback),
    pending: Money.cents(expected?.saldo) ?? (expected && pendingCount === 0 ? 0 : undefined),
    pendingCount,
  };
}
