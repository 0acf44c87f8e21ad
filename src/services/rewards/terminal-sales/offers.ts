import type { RentOffer } from './operations';

/** The models that the bank prefers to rent out, best one first. */
const KEYWORDS = ['pavo', 'vimbo', 'zolt'];

function rankOf({ oferta }: RentOffer): number {
  const text = oferta.ofertasAluguel.textoDescricaoOferta.toLowerCase();
  const rank = KEYWORDS.findIndex((keyword) => text.includes(keyword));
  return rank < 0 ? KEYWORDS.length : rank;
}

/** Offers for the same model keep the bank's order. */
export const orderRentOffers = (offers: RentOffer[]) => [...offers].sort((one, other) => rankOf(one) - rankOf(other));
