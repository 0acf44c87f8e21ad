import { Money } from '@/core/text';
import type { ReceivedInfo } from './operations';

interface Bounds {
  /** In cents: what the paying account holds. */
  balance?: number;
  /** In cents: what is left to give back of the payment. */
  refundable: number;
}

export type DevolutionProblem = 'above balance' | 'above limit';

/** What keeps so many cents from being given back. The balance is told first; one that hasn't come is left to the bank. */
export function devolutionProblem(amount: number, { balance, refundable }: Bounds): DevolutionProblem | undefined {
  if (balance !== undefined && amount > balance) return 'above balance';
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
