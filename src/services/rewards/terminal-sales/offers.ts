import type { RentOffer } from './operations';

/** The models that the bank would rather rent out, the best first. */
const KEYWORDS = ['pavo', 'vimbo', 'zolt'];

function rankOf({ oferta }: RentOffer): number {
  const text = oferta.ofertasAluguel.textoDescricaoOferta.toLowerCase();
  const rank = KEYWORDS.findIndex((keyword) => text.includes(keyword));
  return rank < 0 ? KEYWORDS.length : rank;
}

/** Offers of the same model stay as the bank has sent them. */
export const orderRentOffers = (offers: RentOffer[]) => [...offers].sort((one, other) => rankOf(one) - rankOf(other));
