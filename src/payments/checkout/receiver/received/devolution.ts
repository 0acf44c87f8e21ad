import { type Cents, Money } from '@/core/text';
import type { ReceivedInfo } from './operations';

interface Bounds {
  /** What the account that pays the refund has, without its overdraft. */
  own?: Cents;
  /** The amount that can still be refunded. */
  refundable: Cents;
}

export type DevolutionProblem = 'above balance' | 'above limit';

/** The reason why this amount can't be refunded. If it isn't known yet what the account has, the bank checks it. */
export function devolutionProblem(amount: Cents, { own, refundable }: Bounds): DevolutionProblem | undefined {
  if (own !== undefined && amount > own) return 'above balance';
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
