/*
 * Builds the sections of the shopping page from a fixed table of rows and the content sent by the
 * bank. The table is made once, when the module loads, and holds how each row is loaded and drawn.
 * For each home, sectionsOf picks rows by the bank's ids, lays the bank's headings over them and
 * puts the shortcuts in second place. The cards of all sections pass through traced, which gives
 * them their analytics event.
 */
import { inPilot } from '@/core/features';
import type { CardEntry } from '@/journeys/entries';
import { bannerCard } from '../offers/banners';
import { brandCard, giftCard, offerCard, operatorCard, productCard } from '../offers/cards';
import { headerOf } from '../offers/home';
import {
  findBanners,
  findBrands,
  findCollection,
  findGiftCards,
  findOffers,
  findOperators,
  HomeCategoriaItemID,
  type ShopHome,
} from '../offers/operations';
import { shortcutsOf } from '../offers/shortcuts';
import { type Section, shopSection } from '../storefront';

const COLLECTION_END_TO_END = 137;
const DEFAULT_SIZE_CAROUSEL = 6;
/** The beginning of the ids with which automatic tests find the product rows. */
const ID = 'SHOPPING_KOV_PRODUCT_SECTION_';

/** Adds an analytics event with the pressed card, the shop and the row. */
const traced =
  <T extends object>(row: string, toCard: (item: T) => CardEntry) =>
  (item: T, index: number): CardEntry => {
    const card = toCard(item);
    // Only items with this field can name their shop; the others report an empty text.
    const loja = 'textoCodigoNomeVendedorItemProduto' in item ? item.textoCodigoNomeVendedorItemProduto : '';
    const params = { objeto: 'Carrossel', conteudo: card.label, loja, agrupamento: row };
    // The event stands after the spread, so it replaces one that the card already has.
    return {
      ...card,
      event: { category: `ShoppingCarousel_${row}`, action: `Click_${row}`, name: `${card.label}||${index + 1}`, params },
    };
  };

const { main, endToEnd, store, giftCards, gamerArea, featuredGames, phoneCreditRecharge } = HomeCategoriaItemID;
const count = DEFAULT_SIZE_CAROUSEL;

/**
 * The keys are the bank's category ids. Their order here has no effect on the page, since
 * sectionsOf follows a list of ids.
 */
const rows: Record<number, Section> = {
  [main]: shopSection({ id: 'main', look: 'banners', loads: 'at once', load: findBanners, toCard: traced('main', bannerCard) }),
  [endToEnd]: shopSection({
    id: 'endToEnd',
    testID: `${ID}${endToEnd}`,
    title: 'Direto do Bazarin',
    // A function, so that the pilot is looked up when it is called and not when the module loads.
    available: () => inPilot('E2E_ACESSO_HOME'),
    load: () => findCollection({ numeroColecao: COLLECTION_END_TO_END }),
    toCard: traced('endToEnd', productCard),
  }),
  [store]: shopSection({
    id: 'store',
    title: 'Compre e receba de volta',
    count,
    load: findOffers,
    toCard: traced('store', offerCard),
  }),
  [giftCards]: shopSection({
    id: 'giftCards',
    title: 'Cartões-presente',
    count,
    // Wrapped so that findBrands runs without a filter, whatever load is called with.
    load: () => findBrands(),
    toCard: traced('giftCards', brandCard),
  }),
  [gamerArea]: shopSection({
    id: 'gamerArea',
    title: 'Área gamer',
    count,
    load: () => findBrands({ textoIdentificadorCategoria: 'gamer' }),
    toCard: traced('gamerArea', brandCard),
  }),
  [featuredGames]: shopSection({
    id: 'featuredGames',
    testID: `${ID}${featuredGames}`,
    title: 'Jogos em destaque',
    count,
    load: () => findGiftCards({ textoIdentificadorCategoria: 'games' }),
    toCard: traced('featuredGames', giftCard),
  }),
  [phoneCreditRecharge]: shopSection({
    id: 'phoneCreditRecharge',
    title: 'Recarga de celular',
    count,
    size: 'small',
    load: findOperators,
    toCard: traced('phoneCreditRecharge', operatorCard),
  }),
};

/** Used if the bank doesn't send the page's content, or only sections that we don't know. */
const DEFAULT_SECTIONS: number[] = [main, endToEnd, store, giftCards, gamerArea, featuredGames, phoneCreditRecharge];

/**
 * Without a title from the bank the result is empty, and spreading it leaves the row's own heading
 * as it is. A description or link that came without a title is then dropped, too.
 */
function headingOf(home: ShopHome, id: number) {
  const { title, description, all } = headerOf(home, id);
  return title ? { title, description, actions: all ? [{ id: 'all', label: 'Ver tudo', target: all }] : [] } : {};
}

/** The page in the order defined by the bank. */
export function sectionsOf(home: ShopHome): Section[] {
  // An id without a row would give a section that can't be drawn, so it is left out here:
  // giftCards, 901 and store become giftCards and store.
  const sent = (home.listaCategoria ?? []).map(({ codigoIdentificadorCategoria: id }) => id).filter((id) => rows[id]);
  const ids = sent.length > 0 ? sent : DEFAULT_SECTIONS;
  const shortcuts = shopSection({
    id: 'quickAccess',
    look: 'tiles',
    loads: 'at once',
    // Needs no request of its own, as the shortcuts are worked out from the home that is already
    // there.
    load: () => shortcutsOf(home),
    toCard: traced('quickAccess', (shortcut) => shortcut),
  });
  // The Set drops repeated ids and keeps the first place of each, so store, giftCards, store gives
  // two sections. The heading is spread last and wins over the row's own.
  const sections = [...new Set(ids)].map((id) => ({ ...rows[id], ...headingOf(home, id) }));
  // The ids are never empty here, so there is always a first section for the shortcuts to follow.
  return [...sections.slice(0, 1), shortcuts, ...sections.slice(1)];
}
