import { isYes, Money } from '@/core/text';
import type { AssistanceDraft } from '../flow';
import type { RequestTerms } from '../operations';
import { filterParcelsByYear, generateParcels } from '../rules';

/** The possible numbers of instalments, limited by what can be taken from the salary. */
export function parcelsFor({ terms, value, margin }: AssistanceDraft): number[] {
  if (!terms) return [];
  const counts = generateParcels(value, terms.quantidadeMaximaParcela, Money.cents(terms.valorMinimoParcela));
  const offered = isYes(terms.indicadorParcelaAnual) ? filterParcelsByYear(counts) : counts;
  return offered.filter((count) => margin === undefined || value / count <= margin);
}

/** The smallest amount that can be split into instalments. */
export const leastAmount = ({ valorMinimoParcela, indicadorParcelaAnual }: RequestTerms) =>
  Money.times(Money.cents(valorMinimoParcela), isYes(indicadorParcelaAnual) ? 12 : 1);
