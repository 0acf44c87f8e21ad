import { Money } from '@/core/text';
import type { ReceivedInfo } from './operations';

/** In cents. */
export const refundedOf = ({ listaDevolucoes = [] }: ReceivedInfo) =>
  Money.sum(listaDevolucoes.map(({ valorDevolucao }) => Money.cents(valorDevolucao)));

/** In cents. */
export const refundableOf = ({ valorDisponivelDevolucao }: ReceivedInfo) => Money.cents(valorDisponivelDevolucao);
