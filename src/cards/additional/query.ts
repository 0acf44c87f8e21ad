import { getAnnuity, requestAdditionalCards } from './operations';

/** The cards are shown even if their price can't be loaded. An order waits for it. */
export async function findAdditionalCards(account: { numeroContaCartao: number }) {
  const [annuity, additionalCards] = await Promise.all([
    getAnnuity(account).catch(() => undefined),
    requestAdditionalCards(account),
  ]);
  return { annuity, additionalCards };
}
