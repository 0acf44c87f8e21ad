import { type Cents, Money } from '@/core/text';
import type { ReceivedInfo } from './operations';

interface Bounds {
  /** Balance of the account that pays the refund. */
  balance?: Cents;
  /** The amount that can still be refunded. */
  refundable: Cents;
}

export type DevolutionProblem = 'above balance' | 'above limit';

/** The reason why this amount can't be refunded. If the balance isn't known yet, the bank checks it. */
export function devolutionProblem(amount: Cents, { balance, refundable }: Bounds): DevolutionProblem | undefined {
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
