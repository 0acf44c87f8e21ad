import { getAnnuity, requestAdditionalCards } from './operations';

export async function findAdditionalCards(account: { numeroContaCartao: number }) {
  const [annuity, additionalCards] = await Promise.all([getAnnuity(account), requestAdditionalCards(account)]);
  return { annuity, additionalCards };
}
