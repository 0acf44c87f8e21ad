import { getAnnuity, requestAdditionalCards } from './operations';

export const additionalCardsOf = (numeroContaCartao = 0) => ({
  queryKey: ['cards', 'additional', numeroContaCartao],
  async queryFn() {
    const account = { numeroContaCartao };
    const [annuity, additionalCards] = await Promise.all([getAnnuity(account), requestAdditionalCards(account)]);
    return { annuity, additionalCards };
  },
  enabled: numeroContaCartao > 0,
  staleTime: 10_000,
});
