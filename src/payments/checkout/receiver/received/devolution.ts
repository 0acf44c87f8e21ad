import { Money } from '@/core/text';
import type { ReceivedInfo } from './operations';

interface Bounds {
  /** Balance of the account that pays the refund, in cents. */
  balance?: number;
  /** The amount that can still be refunded, in cents. */
  refundable: number;
}

export type DevolutionProblem = 'above balance' | 'above limit';

/** The reason why this amount (in cents) can't be refunded. If the balance isn't known yet, the bank checks it. */
export function devolutionProblem(amount: number, { balance, refundable }: Bounds): DevolutionProblem | undefined {
  if (balance !== undefined && amount > balance) return 'above balance';
  return amount > refundable ? 'above limit' : undefined;
}

/** In cents. */
export const refundedOf = ({ listaDevolucoes = [] }: ReceivedInfo) =>
  Money.sum(listaDevolucoes.map(({ valorDevolucao }) => Money.cents(valorDevolucao)));

/** In cents. */
export const refundableOf = (info: ReceivedInfo) =>
  info.valorDisponivelDevolucao === undefined
    ? Money.minus(Money.cents(info.valorPagamento), refundedOf(info))
    : Money.cents(info.valorDisponivelDevolucao);
