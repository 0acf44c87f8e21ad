import { type Cents, Money } from '@/core/text';
import { reported } from '../shared/reported';
import { type CashbackPeriod, LancamentosFuturosCashback, SaldoAtualCashback } from './operations';

/** The period from this many months ago until now. */
export function periodUntil(now: Date, months: number): CashbackPeriod {
  const from = new Date(now.getFullYear(), now.getMonth() - months, 1);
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
  /** Undefined if the bank only says how many purchases it is for. */
  pending?: Cents;
  pendingCount: number;
}

/** In the bank's answers, a missing total or count means that the customer has no cashback. */
export async function loadFigures(now: Date, months: number): Promise<CashbackFigures> {
  const { valorTotalCashback = 0 } = await reported(SaldoAtualCashback)({ ...periodUntil(now, months), numeroPagina: 1 });
  const { saldo, quantidadeOcorrenciaListaLancamento: pendingCount = 0 } = await reported(LancamentosFuturosCashback)({});
  return {
    received: Money.cents(valorTotalCashback),
    pending: Money.cents(saldo) ?? (pendingCount === 0 ? 0 : undefined),
    pendingCount,
  };
}
