import { Money } from '@/core/text';
import type { ReceivedInfo } from './operations';

interface Bounds {
  /** In cents: what the paying account holds. */
  balance?: number;
  /** In cents: what is left to give back of the payment. */
  refundable: number;
}

export type DevolutionProblem = 'unreadable' | 'above balance' | 'above limit';

/** What keeps the typed amount from being given back. The balance is told first. */
export function devolutionProblem(typed: string, { balance, refundable }: Bounds): DevolutionProblem | undefined {
  const amount = Money.cents(typed);
  if (!(amount > 0) || balance === undefined || Number.isNaN(balance)) return 'unreadable';
  if (amount > balance) return 'above balance';
  return amount > refundable ? 'above limit' : undefined;
}

/** In cents. */
export const refundedOf = ({ listaDevolucoes = [] }: ReceivedInfo) =>
  listaDevolucoes.reduce((sum, { valorDevolucao }) => sum + Money.cents(valorDevolucao), 0);

/** In cents. */
export const refundableOf = (info: ReceivedInfo) =>
  info.valorDisponivelDevolucao === undefined
    ? Money.cents(info.valorPagamento) - refundedOf(info)
    : Money.cents(info.valorDisponivelDevolucao);
