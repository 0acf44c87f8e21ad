/*
 * Turns the bank's banners into cards and finds out where they lead. A card asks placeOfBanner,
 * which handles recharges itself and leaves the rest to placeOfHighlight, where the editors' link
 * is tried before the banner's type. A banner with neither a link nor a known type gets no target.
 */
import { type NavigationRecord, NavigationTypes } from '@/core/navigation';
import { kindOf } from '@/core/records';
import type { CardEntry } from '@/journeys/entries';
import { targetOfLink } from '@/journeys/entries/targetOfLink';
import { journeys, ofCustomer } from '../shared/journeys';
import type { BannerImage } from './operations';

type Destination = BannerImage['jsonImagemDestino'];

/** The destination that the editors have entered for a banner. Everything except web pages needs a login. */
function linkOfBanner({ jsonParametroNavegacaoImagemDestino: link, navigationParams }: Destination) {
  // navigationParams count only if no link was entered. A link that leads nowhere doesn't fall
  // back to them.
  const place = link ? targetOfLink(link) : (navigationParams as NavigationRecord | undefined);
  return place && kindOf(place) !== NavigationTypes.BROWSER ? ofCustomer(place) : place;
}

/**
 * On a card, a recharge banner opens the recharge journey even if it has a link, whereas
 * placeOfHighlight would follow the link.
 */
const placeOfBanner = (image: BannerImage): NavigationRecord | undefined =>
  image.jsonImagemDestino.textoTipoImagemDestino === 'recargas' ? journeys.recharge('menu') : placeOfHighlight(image);

export const bannerCard = (image: BannerImage): CardEntry => ({
  id: image.textoEnderecoImagem,
  label: image.textoDescricaoImagem,
  image: image.textoEnderecoImagem,
  badge: image.textoTagImagem,
  target: placeOfBanner(image),
});

/** Where a banner leads. The editors' link comes first, then the banner's type. */
export function placeOfHighlight({ jsonImagemDestino: destination }: BannerImage): NavigationRecord | undefined {
  const { textoTipoImagemDestino: kind, coupon } = destination;
  const link = linkOfBanner(destination);
  if (link) return link;
  if (kind === 'gift_cards') return journeys.giftCards('menu');
  if (kind === 'recargas') return journeys.recharge('menu');
  if (kind === 'cashback') return journeys.cashback('widget');
  if (kind !== 'vantagens') return undefined;
  return coupon ? journeys.benefits('cupon', { codigoBeneficio: coupon }) : journeys.benefits('widget');
}
