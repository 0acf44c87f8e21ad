/*
 * Defines a section that offers phone credit first and gift card brands after it.
 */
import { brandCard } from '../offers/cards';
import { findBrands } from '../offers/operations';
import { journeys } from '../shared/journeys';
import { shopSection } from '../storefront';

/** Quick purchases: gift cards and phone credit. */
export const facilitiesWidget = shopSection({
  id: 'facilities',
  title: 'Facilidades',
  actions: [{ id: 'all facilities', label: 'Ver tudo', target: journeys.giftCards('menu') }],
  size: 'large',
  async load() {
    const recharge = { id: 'recharge', label: 'Recarga de celular', iconName: 'ui-mobile', target: journeys.recharge('menu') };
    // At most five brands follow the recharge card, so there are never more than six cards. If the
    // brands can't be loaded, the whole section fails, including the recharge.
    return [recharge, ...(await findBrands()).slice(0, 5).map(brandCard)];
  },
  toCard: (card) => ({ ...card, event: { category: 'HOME', action: 'CLICK', name: `HOME||FACILITIES||${card.id}` } }),
});
