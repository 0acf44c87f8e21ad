import { optional } from '@/core/query';
import { getAnnuity, requestAdditionalCards } from './operations';

/** The cards are shown even if their price can't be loaded. An order waits for it. */
export async function findAdditionalCards(account: { numeroContaCartao: number }) {
  const [annuity, additionalCards] = await Promise.all([optional(getAnnuity(account)), requestAdditionalCards(account)]);
  return { annuity, additionalCards };
}
