/*
 * Turns a published banner into a card with a spoken position, a destination and a click event
 * that names the image file.
 */
import type { CardEntry } from '@/journeys/entries';
import { setWidgetContext } from '@/journeys/widget';
import { placeOfHighlight } from '../offers/banners';
import type { BannerImage } from '../offers/operations';
import { sendEventStoreBannerClick } from './events';

/**
 * The extension must be in lower case and end the part, so fileOf has to split off the query
 * first.
 */
const isPicture = (part: string) => /\.(png|jpg|jpeg)$/.test(part);

/** Finds "banner.jpg" in "https://…/promo/banner.jpg?v=2". */
export const fileOf = (address: string): string => address.split(/[/?]/).find(isPicture) ?? '';

/**
 * Takes the total first and returns a function that fits `map`, which supplies the image and its
 * index.
 */
export const highlightCard =
  (count: number) =>
  (image: BannerImage, index: number): CardEntry => ({
    id: image.textoEnderecoImagem,
    label: image.textoDescricaoImagem,
    image: image.textoEnderecoImagem,
    badge: image.textoTagImagem || undefined,
    spoken: {
      label: `Destaque ${index + 1} de ${count}. ${image.textoDescricaoImagem}`,
      hint: 'Navega para o detalhamento do produto destacado',
    },
    event() {
      setWidgetContext('StoreWidget');
      sendEventStoreBannerClick(index, fileOf(image.textoEnderecoImagem));
    },
    target: placeOfHighlight(image),
  });
