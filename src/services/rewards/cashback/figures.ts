import { KovError } from '@/core/errors';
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

/** In cents. What the bank hasn't sent is undefined, because it mustn't be shown as zero. */
interface CashbackFigures {
  received?: Cents;
  pending?: Cents;
  /** How many purchases `pending` is for. */
  pendingCount?: number;
}

/** The bank doesn't always send an amount for what is pending. Then it only says how many purchases there are. */
export async function loadFigures(now: Date, months: number): Promise<CashbackFigures> {
  const { valorTotalCashback } = await reported(SaldoAtualCashback)({ ...periodUntil(now, months), numeroPagina: 1 });
  const { saldo, quantidadeOcorrenciaListaLancamento: pendingCount } = await reported(LancamentosFuturosCashback)({});
  if ([valorTotalCashback, saldo, pendingCount].every((figure) => figure === undefined)) {
    throw new KovError('Seu cashback está indisponível no momento.');
  }
  return {
    received: Money.cents(valorTotalCashback),
    pending: Money.cents(saldo) ?? (pendingCount === 0 ? 0 : undefined),
    pendingCount,
  };
}
