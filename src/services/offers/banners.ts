import type { NavigationRecord } from '@/core/navigation';
import type { CardEntry } from '@/journeys/entries';
import { targetOfLink } from '@/journeys/entries/targetOfLink';
import { journeys } from '../shared/journeys';
import type { BannerImage } from './operations';

type Destination = NonNullable<BannerImage['jsonImagemDestino']>;

/** What the editors have written into a banner. */
export function linkOfBanner({ jsonParametroNavegacaoImagemDestino: link, navigationParams }: Destination) {
  return link ? targetOfLink(link) : (navigationParams as NavigationRecord | undefined);
}

export const placeOfBanner = ({ jsonImagemDestino: destination }: BannerImage): NavigationRecord | undefined =>
  destination?.textoTipoImagemDestino === 'recargas' ? journeys.recharge('menu') : destination && linkOfBanner(destination);

export const bannerCard = (image: BannerImage): CardEntry => ({
  id: image.textoEnderecoImagem,
  label: image.textoDescricaoImagem ?? image.textoTituloImagem ?? '',
  image: image.textoEnderecoImagem,
  badge: image.textoTagImagem,
  target: placeOfBanner(image),
});
