import { Money } from '@/core/text';
import type { AssistanceDraft } from '../flow';
import { filterParcelsByYear, generateParcels } from '../rules';

/** The choices that the bank offers for the amount, as far as the pay can bear them. */
export function parcelsFor({ terms, value, margin }: AssistanceDraft): number[] {
  if (!terms) return [];
  const counts = generateParcels(value, terms.quantidadeMaximaParcela, Money.cents(terms.valorMinimoParcela));
  const offered = terms.indicadorParcelaAnual === 'S' ? filterParcelsByYear(counts) : counts;
  return offered.filter((count) => value / count <= margin);
}
