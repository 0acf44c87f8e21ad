import { Money } from '@/core/text';
import type { ReceivedInfo } from './operations';

/** In cents. */
export const refundedOf = ({ listaDevolucoes = [] }: ReceivedInfo) =>
  Money.sum(listaDevolucoes.map(({ valorDevolucao }) => Money.cents(valorDevolucao)));

/** In cents. */
export const refundableOf = (info: ReceivedInfo) =>
  info.valorDisponivelDevolucao === undefined
    ? Money.minus(Money.cents(info.valorPagamento), refundedOf(info))
    : Money.cents(info.valorDisponivelDevolucao);
