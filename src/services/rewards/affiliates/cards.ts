// How shops and categories are shown, and what they open.
import { screenRecord } from '@/core/navigation';
import type { CardEntry, Entry } from '@/journeys/entries';
import { journeys } from '../../shared/journeys';
import { pictureStore } from '../../shared/pictures';
import { affiliatesEvent } from './events';
import type { Campaign, Category, ShopOffer } from './operations';

// biome-ignore format: a few to a line
const icons: Record<number, string> = {
  1: 'fin-benefits', 2: 'ui-polo-shirt', 3: 'cf-education', 4: 'seguros-home', 5: 'ui-fave', 6: 'ui-baby', 7: 'ui-pet',
  8: 'ui-smart-watch', 9: 'ui-tablet', 10: 'ui-beauty-mirror', 11: 'fin-kov-store', 12: 'cf-health', 13: 'seguros-aircraft', 14: 'cf-food',
  15: 'ui-joystick', 16: 'ui-rating', 17: 'fin-advantages', 18: 'cf-transportation', 19: 'ui-maintenance', 20: 'fin-services', 21: 'ui-desktop',
};

/**
 * Ids outside 1 to 21 have no icon of their own: 7 gives 'ui-pet', 22 gives 'solid-user'.
 */
export const categoryIconName = (id: number): string => icons[id] ?? 'solid-user';

/** "5% de cashback", or an empty text if there is none. */
export const parseTitle = (cashback?: number): string => (cashback ? `${String(cashback).replace('.', ',')}% de cashback` : '');

export const extractIdFromUrl = (address: string): string => address.slice(address.lastIndexOf('/') + 1);

/**
 * The event comes first, so that the result can be handed to map or used as a toCard. The same
 * category is tracked under a different action in the storefront than in the full list.
 */
export const categoryEntry =
  (event: 'VIEW_HIGHLIGHTED_CATEGORY_EVENT' | 'VIEW_CATEGORY_EVENT') =>
  ({ id, name }: Category): Entry => ({
    id: String(id),
    label: name,
    iconName: categoryIconName(id),
    event: affiliatesEvent(event, { id, name }),
    target: journeys.cashback('react-lojas-por-categoria', { codigoCategoria: id, nomeCategoria: name }),
  });

const openShop = (id: string) => journeys.cashback('oferta', { codigoOferta: id });

/** The address of a partner's picture. The path starts with a slash. */
export const pictureAt = (path: string) => `https://${pictureStore()}/estatico/local/afiliados/imagens${path}`;

/** A shop's card, with the cashback above the name. */
export const shopCard = ({ id, nome, imagem, percentualCashback }: ShopOffer): CardEntry => ({
  id: String(id),
  label: parseTitle(percentualCashback),
  description: nome,
  image: imagem && pictureAt(imagem),
  target: openShop(String(id)),
});

/**
 * The event and target come after the spread so that they replace what shopCard set. The id at the
 * end of the link decides which offer opens, and the offer's own id is used if the link ends with
 * a slash. The position is counted from 1, so the first card reports 1.
 */
export const highlightCard = (offer: ShopOffer, index: number): CardEntry => {
  const { id, link } = offer;
  return {
    ...shopCard(offer),
    event: affiliatesEvent('VIEW_STORE_FROM_CAROUSEL_EVENT', { index: index + 1, link }),
    target: openShop(extractIdFromUrl(link) || String(id)),
  };
};

/**
 * Keeps the target of shopCard, so the shop opens by the offer's id and not by its link. The
 * campaign's title goes into the event, to tell apart clicks on the same shop in different
 * campaigns.
 */
export const campaignCard =
  (campaign: Campaign) =>
  (offer: ShopOffer, index: number): CardEntry => ({
    ...shopCard(offer),
    event: affiliatesEvent('VIEW_STORE_FROM_CAMPAIGN_EVENT', { id: offer.id, index: index + 1, campanha: campaign.titulo }),
  });

/**
 * Shared by the storefront's last row and the lists of categories, so a click is tracked alike in
 * each. Its id can't clash with those of the categories, which are numbers written as text.
 */
export const allStores: Entry = {
  id: 'all stores',
  label: 'Todas as lojas',
  iconName: 'fin-kov-store',
  event: affiliatesEvent('VIEW_ALL_STORES_BUTTON_EVENT'),
  target: screenRecord('AffiliatesAllStoresScreen', { title: 'Todas as lojas' }),
};
