import { run } from '@/journeys/task/run';
import { rowOf } from '../product';
import type { Quote } from '../quote';
import type { Beneficiary } from './beneficiaries';

/**
 * Updates the list immediately. Equal shares are then calculated by the insurer. If that fails, the customer has to enter the
 * shares.
 */
export async function keepBeneficiaries(
  quote: Quote,
  beneficiaries: Beneficiary[],
  hasEqualShares = quote.draft.hasEqualShares ?? true,
) {
  quote.change({ beneficiaries, hasEqualShares });
  if (!hasEqualShares || beneficiaries.length < 2) return;
  const { equalShares } = rowOf(quote.product.beneficiaries, 'beneficiaries');
  const shares = await run(() => equalShares(beneficiaries.length), { title: 'Erro ao calcular os percentuais' });
  if (!shares) return quote.change({ hasEqualShares: false });
  quote.change({ beneficiaries: beneficiaries.map((each, place) => ({ ...each, value: place ? shares.others : shares.first })) });
}
