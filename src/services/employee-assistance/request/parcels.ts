import { Money } from '@/core/text';
import type { AssistanceDraft } from '../flow';
import type { RequestTerms } from '../operations';
import { filterParcelsByYear, generateParcels } from '../rules';

/** The choices that the bank offers for the amount, as far as the pay can bear them. */
export function parcelsFor({ terms, value, margin }: AssistanceDraft): number[] {
  if (!terms) return [];
  const counts = generateParcels(value, terms.quantidadeMaximaParcela, Money.cents(terms.valorMinimoParcela));
  const offered = terms.indicadorParcelaAnual === 'S' ? filterParcelsByYear(counts) : counts;
  return offered.filter((count) => value / count <= margin);
}

/** Less than this can't be split into any offered number of parts. */
export const leastAmount = ({ valorMinimoParcela, indicadorParcelaAnual }: RequestTerms) =>
  Money.cents(valorMinimoParcela) * (indicadorParcelaAnual === 'S' ? 12 : 1);
