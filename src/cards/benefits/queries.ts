import type { Card } from '../store';

/** The input of `cardBenefitsRequest`. */
export const modalityOf = ({ codigoModalidadeCartao, codigoSubModalidade }: Card) => ({
  codigoModalidadeCartaoCredito: codigoModalidadeCartao,
  codigoSubModalidadeCartao: codigoSubModalidade,
});
