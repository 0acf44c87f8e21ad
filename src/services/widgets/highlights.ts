import type { NavigationRecord } from '@/core/navigation';
import type { CardEntry } from '@/journeys/entries';
import { setWidgetContext } from '@/journeys/widget';
import { linkOfBanner } from '../offers/banners';
import type { BannerImage } from '../offers/operations';
import { journeys } from '../shared/journeys';
import { sendEventStoreBannerClick } from './events';

const isPicture = (part: string) => /\.(png|jpg|jpeg)$/.test(part);

/** "banner.jpg" of "https://…/promo/banner.jpg?v=2". */
export const fileOf = (address: string): string => address.split(/[/?]/).find(isPicture) ?? '';

/** Where a highlight leads: what the editors wrote comes before its kind. */
export function placeOfHighlight({ jsonImagemDestino: destination = {} }: BannerImage): NavigationRecord | undefined {
  const { textoTipoImagemDestino: kind, coupon } = destination;
  const link = linkOfBanner(destination);
  if (link) return link;
  if (kind === 'gift_cards') return journeys.giftCards('menu');
  if (kind === 'recargas') return journeys.recharge('menu');
  if (kind !== 'vantagens') return undefined;
  return coupon ? journeys.benefits('cupon', { codigoBeneficio: coupon }) : journeys.benefits('widget');
}

export const highlightCard =
  (count: number) =>
  (image: BannerImage, index: number): CardEntry => ({
    id: image.textoEnderecoImagem,
    label: image.textoDescricaoImagem ?? '',
    image: image.textoEnderecoImagem,
    badge: image.textoTagImagem || undefined,
    spoken: {
      label: `Destaque ${index + 1} de ${count}. ${image.textoDescricaoImagem ?? ''}`,
      hint: 'Navega para o detalhamento do produto destacado',
    },
    event() {
      setWidgetContext('StoreWidget');
      sendEventStoreBannerClick(index, fileOf(image.textoEnderecoImagem));
    },
    target: placeOfHighlight(image),
  });
