import { rewards } from '../shared/systems';

export interface CashbackPeriod {
  /** January is 1. */
  mesInicio: number;
  anoInicio: number;
  mesFim: number;
  anoFim: number;
}

/** The cashback received in a period, in reais. */
export const SaldoAtualCashback = rewards.post<CashbackPeriod & { numeroPagina: number }, { valorTotalCashback?: number }>(
  'v1/cashback/extrato',
  { empty: 'Seu cashback está indisponível no momento.' },
);

/** The cashback still expected. */
export const LancamentosFuturosCashback = rewards.post<void, { saldo?: number; quantidadeOcorrenciaListaLancamento?: number }>(
  'v1/cashback/lancamentos-futuros',
  { empty: 'Seu cashback está indisponível no momento.' },
);
