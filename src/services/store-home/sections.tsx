/*
 * Builds the sections of the store page: shortcuts first, then the cashback figures, then a fixed
 * list of rows. The bank's content doesn't choose or order the rows; named only lays its titles,
 * descriptions and links over them. The gamer area is one section made of two, which loads brands
 * and banners together and draws both. Presses on cards and links get their events from the
 * functions in traces, with the key of the row they belong to.
 */
import { View } from 'react-native';
import { inPilot } from '@/core/features';
import type { CardEntry } from '@/journeys/entries';
import type { WidgetViewProps } from '@/journeys/widget';
import { bannerCard } from '../offers/banners';
import { brandCard, offerCard, operatorCard } from '../offers/cards';
import { headerOf } from '../offers/home';
import {
  type BannerImage,
  type Brand,
  findBanners,
  findBrands,
  findOffers,
  findOperators,
  HomeCategoriaItemID,
  type ShopHome,
} from '../offers/operations';
import { cashbackPlace, shortcutsOf } from '../offers/shortcuts';
import { cashbackSection } from '../rewards/cashback';
import { journeys } from '../shared/journeys';
import { type Section, type Shelf, shopSection } from '../storefront';
import { bannerPress, cardPress, cashbackPress, seeAllPress, shortcutPress, traceFailure } from './traces';

const COUNT = 6;

/** Adds an analytics event with the name of the row. */
const traced =
  <T,>(key: string, toCard: (item: T) => CardEntry) =>
  (item: T, index: number): CardEntry => {
    const card = toCard(item);
    // The event comes last and replaces the card's own, if it has one.
    return { ...card, event: cardPress(key, card.label, index) };
  };

function productLine(brand: Brand): CardEntry {
  const { textoIdentificadorMarca, nomeMarca } = brand;
  const request = { textoIdentificadorMarca, nomeMarca, piloto: false };
  // Keeps the look of an ordinary brand card and changes only the target, so that a press opens
  // the brand's product line.
  return { ...brandCard(brand), target: journeys.giftCardProducts('productLine', request) };
}

function gamerBanner(image: BannerImage, index: number): CardEntry {
  const { textoEnderecoImagem, textoTituloImagem } = image;
  // Reports the picture's address and title, which the finished card doesn't have to carry, so the
  // event is made here from the image itself.
  return { ...bannerCard(image), event: bannerPress('gamerArea', textoEnderecoImagem, textoTituloImagem, index) };
}

/**
 * Not a row of the page: gamerArea borrows its load and its view.
 */
const gamerBanners = shopSection({ id: 'gamer banners', look: 'banners', load: findBanners, toCard: gamerBanner });
const gamerCards = shopSection({
  id: 'gamerArea',
  title: 'Área gamer',
  count: COUNT,
  load: () => findBrands({ textoIdentificadorCategoria: 'gamer' }),
  toCard: traced('gamerArea', productLine),
});

/**
 * What load hands to view. The banners are missing if their request failed.
 */
interface GamerShelves {
  cards: Shelf;
  banners?: Shelf;
}

/** Cards with banners above. If the banners can't be loaded, only the cards are shown. */
const gamerArea: Section = {
  ...gamerCards,
  async load(): Promise<GamerShelves> {
    // Both requests run at the same time. The catch belongs to the banners alone, so a failure of
    // the cards still makes the whole section fail.
    const [cards, banners] = await Promise.all([gamerCards.load?.(), gamerBanners.load?.().catch(() => undefined)]);
    return { cards, banners };
  },
  // Only the cards count: banners without any cards leave the section empty.
  isEmpty: ({ cards }: GamerShelves) => cards.cards.length === 0,
  // Each part is drawn by the view of its own section, with its own share of the data. Banners
  // that loaded but hold no cards are left out, so that no gap remains above the cards.
  view: ({ data: { cards, banners }, navigation }: WidgetViewProps<GamerShelves>) => (
    <View style={{ gap: 16 }}>
      {banners && banners.cards.length > 0 && <gamerBanners.view data={banners} navigation={navigation} />}
      <gamerCards.view data={cards} navigation={navigation} />
    </View>
  ),
};

const { store, giftCards, featuredGames, phoneCreditRecharge } = HomeCategoriaItemID;

/** The rows of the page, with the bank's numbers. */
const rows: [id: number, section: Section][] = [
  [
    store,
    shopSection({ id: 'store', title: 'Lojas com cashback', count: COUNT, load: findOffers, toCard: traced('store', offerCard) }),
  ],
  [
    giftCards,
    shopSection({
      id: 'giftCards',
      title: 'Cartões-presente',
      count: COUNT,
      // Called without a filter, unlike the gamer and games rows, which ask for one category.
      load: () => findBrands(),
      toCard: traced('giftCards', productLine),
    }),
  ],
  [HomeCategoriaItemID.gamerArea, gamerArea],
  [
    featuredGames,
    shopSection({
      id: 'featuredGames',
      count: COUNT,
      size: { width: 144, height: 162 },
      load: () => findBrands({ textoIdentificadorCategoria: 'games' }),
      toCard: traced('featuredGames', productLine),
    }),
  ],
  [
    phoneCreditRecharge,
    shopSection({
      id: 'phoneCreditRecarge',
      title: 'Recarga de celular',
      count: COUNT,
      size: 'small',
      load: findOperators,
      toCard: traced('phoneCreditRecarge', operatorCard),
    }),
  ],
];

/** Adds the bank's current title to a row. */
function named(home: ShopHome, id: number, section: Section): Section {
  const header = headerOf(home, id);
  // A description alone changes nothing: without a title or a link, the row stays as it was
  // defined.
  if (!header.title && !header.all) return section;
  // In the pilot the shops' link leads to the cashback place, even if the bank sent only a title
  // and no link. Other rows keep the bank's link.
  const all = id === store && inPilot('afiliados') ? cashbackPlace() : header.all;
  // Without a place to go, seeAll stays undefined and the row gets no action.
  const seeAll = all && { id: 'all', label: 'Ver tudo', target: all, event: seeAllPress(section.id, header.title) };
  // The games belong to the gamer area above, so they never have a title of their own.
  const title = id === featuredGames ? undefined : (header.title ?? section.title);
  // The row keeps its loader and cards. Description and actions are replaced even when the bank
  // sent none, so nothing older shows through.
  return { ...section, title, description: header.description, actions: seeAll ? [seeAll] : [] };
}

/**
 * Must be called again for another customer, because named looks up a pilot while it runs and the
 * result is fixed in the links.
 */
export const sectionsOf = (home: ShopHome): Section[] => [
  shopSection({
    id: 'quickAccess',
    loads: 'at once',
    size: { width: 96 },
    load: () => shortcutsOf(home),
    // A shortcut is already a card, so only the event is added.
    toCard: (shortcut, index) => ({ ...shortcut, event: shortcutPress(shortcut.label, index) }),
  }),
  cashbackSection({
    received: { target: cashbackPlace(), event: cashbackPress('cashbackReceived') },
    pending: { target: cashbackPlace(), event: cashbackPress('cashbackPending') },
    needsPending: true,
    // The second argument tells this failure apart from that of the page's content, which is
    // reported without one.
    onFailure: (failure) => traceFailure(failure, 'balance'),
  }),
  ...rows.map(([id, section]) => named(home, id, section)),
];
