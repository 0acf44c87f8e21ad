import { enabled, PILOT_APP_CONSTANTS } from '@/core/features';
import type { CardEntry } from '@/journeys/entries';
import { placeOfBanner } from '../offers/banners';
import { type Header, headerOf, placeOfShortcut } from '../offers/home';
import {
  type BannerImage,
  findBanners,
  findBrands,
  findCollection,
  findGiftCards,
  findOffers,
  findOperators,
  HomeCategoriaItemID,
  type ShopHome,
  type Shortcut,
} from '../offers/operations';
import { type Section, shopSection } from '../storefront';
import { brandCard, giftCard, offerCard, operatorCard, pressed, productCard } from './cards';

const COLLECTION_END_TO_END = 137;
const DEFAULT_SIZE_CAROUSEL = 6;

const { main, endToEnd, store, giftCards, gamerArea, featuredGames, phoneCreditRecharge } = HomeCategoriaItemID;

/** Serves while the bank doesn't say what stands on the page. */
const DEFAULT_SECTIONS: number[] = [main, endToEnd, store, giftCards, gamerArea, featuredGames, phoneCreditRecharge];

const bannerCard = (image: BannerImage, index: number): CardEntry => ({
  id: image.textoEnderecoImagem,
  label: image.textoDescricaoImagem ?? image.textoTituloImagem ?? '',
  image: image.textoEnderecoImagem,
  event: pressed('main', image.textoTituloImagem ?? '', index),
  target: placeOfBanner(image),
});

const shortcutCard = (shortcut: Shortcut): CardEntry => ({
  id: shortcut.textoTituloAgil,
  label: shortcut.textoTituloAgil,
  iconName: shortcut.textoIconeAgil,
  target: placeOfShortcut(shortcut),
});

const count = DEFAULT_SIZE_CAROUSEL;

const makers: Record<number, ((header: Header) => Section) | undefined> = {
  [main]: () => shopSection({ id: 'main', look: 'banners', loads: 'at once', load: findBanners, toCard: bannerCard }),
  [endToEnd]: (header) =>
    shopSection({
      ...{ id: 'endToEnd', title: 'Direto do Bazarin', ...header },
      available: () => enabled({ pilot: PILOT_APP_CONSTANTS.E2E_ACESSO_HOME }),
      load: () => findCollection({ numeroColecao: COLLECTION_END_TO_END }),
      toCard: productCard,
    }),
  [store]: (header) =>
    shopSection({ id: 'store', title: 'Compre e receba de volta', ...header, count, load: findOffers, toCard: offerCard }),
  [giftCards]: (header) =>
    shopSection({
      id: 'giftCards',
      title: 'Cartões-presente',
      ...header,
      count,
      load: () => findBrands(),
      toCard: brandCard('giftCards'),
    }),
  [gamerArea]: (header) =>
    shopSection({
      ...{ id: 'gamerArea', title: 'Área gamer', ...header, count, toCard: brandCard('gamerArea') },
      load: () => findBrands({ textoIdentificadorCategoria: 'games' }),
    }),
  [featuredGames]: (header) =>
    shopSection({
      ...{ id: 'featuredGames', title: 'Jogos em destaque', ...header, count, toCard: giftCard },
      load: () => findGiftCards({ textoIdentificadorCategoria: 'games' }),
    }),
  [phoneCreditRecharge]: (header) =>
    shopSection({
      ...{ id: 'phoneCreditRecharge', title: 'Recarga de celular', ...header, count, toCard: operatorCard },
      ...{ size: 'small', load: findOperators },
    }),
};

/** The page as the bank arranges it now. */
export function sectionsOf(home: ShopHome): Section[] {
  const { listaCategoria, listaAcessoAgil = [] } = home;
  const ids = listaCategoria?.map(({ codigoIdentificadorCategoria }) => codigoIdentificadorCategoria) ?? DEFAULT_SECTIONS;
  const shortcuts = shopSection({
    ...{ id: 'quickAccess', look: 'tiles', loads: 'at once', load: () => listaAcessoAgil, toCard: shortcutCard },
  });
  const [first, ...others] = ids.flatMap((id) => makers[id]?.(headerOf(home, id, {})) ?? []);
  return first ? [first, shortcuts, ...others] : [shortcuts];
}
