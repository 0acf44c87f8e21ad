/*
 * Builds the list of sections for the marketplace home: banners, categories, products, coupons and
 * stores. A shopSection pairs a load with a toCard, which turns each record into a CardEntry whose
 * event reports the press and whose target opens the next screen. Some sections load at once, and
 * others name in loads.with the section they go with. Products and stores pass through isProduct
 * and isStore before any card is made.
 */
import { inPilot } from '@/core/features';
import { fetchAnswer } from '@/core/query';
import type { CardEntry } from '@/journeys/entries';
import { placeOf, productCard } from '../../offers/cards';
import { type Section, shopSection } from '../../storefront';
import { onFilter } from '../shared/actions';
import { show } from '../shared/build';
import { E2EAnalytics } from '../shared/events';
import { MarketplaceService } from '../shared/MarketplaceService';
import { type Category, findCategories } from '../shared/operations';
import { isProduct, isStore, type Product, type Store } from '../shared/records';
import { CouponBanner } from './CouponBanner';
import { findMarketBanners, type MarketBanner } from './operations';

/**
 * Marks clicks, filters and searches as coming from the home. The home screen gives the same key
 * to its search field.
 */
export const EVENT_CATEGORY_KEY = 'HomeScreen';

/**
 * This id and the next are constants because other sections refer to them in loads.with, and both
 * spellings have to agree.
 */
const BANNER_LIST = 'BANNER_LIST';
const CAROUSEL_COLLECTION_POS_1 = 'CAROUSEL_COLLECTION_POS_1';

/**
 * Returns a function because cards are made when a list arrives, while the click may be reported
 * only when the customer presses.
 */
const pressed = (label: string) => () => E2EAnalytics.logPage(EVENT_CATEGORY_KEY, 'CLICK', label);

/**
 * The address of the picture doubles as the id, so two banners with the same picture would share
 * one. Without categories the press filters by an empty list.
 */
const bannerCard = ({ textoEnderecoImagem, textoDescricaoImagem, listaCodigoCategoria = [] }: MarketBanner): CardEntry => ({
  id: textoEnderecoImagem,
  label: textoDescricaoImagem,
  image: textoEnderecoImagem,
  event: pressed(textoDescricaoImagem),
  target: (navigation) => onFilter({ selectedCategories: listaCodigoCategoria }, navigation, EVENT_CATEGORY_KEY),
});

const storeCard = (store: Store): CardEntry => ({
  id: store.textoIdentificadorVendedor,
  label: store.textoNomeVendedor,
  image: store.textoEnderecoImagemVendedor,
  cashback: store.porcentagemCashbackVendedor,
  event: pressed(store.textoNomeVendedor),
  target: (navigation) => show(navigation, 'E2EListScreen', { store }),
});

/** Opens the product in the current bundle. */
const ownProductCard = (product: Product): CardEntry => ({
  ...productCard(product),
  event: pressed(product.textoNomeProduto),
  // Follows the spread of productCard, so this target wins over one that it may bring.
  target: (navigation) => show(navigation, ...placeOf(product)),
});

/**
 * Reads icons, which is declared further down. That works because tiles are made after the module
 * has been evaluated. A category without an entry, such as 8, gets the store icon.
 */
const categoryTile = ({ codigoCategoria, textoNomeCategoria }: Category): CardEntry => ({
  id: codigoCategoria,
  label: textoNomeCategoria,
  iconName: icons[codigoCategoria] ?? 'fin-kov-store',
  event: pressed(textoNomeCategoria),
  target: (navigation) => onFilter({ selectedCategories: [codigoCategoria] }, navigation, EVENT_CATEGORY_KEY),
});

/** Icons for some of the categories. */
const icons: Record<string, string> = {
  2: 'ui-polo-shirt',
  3: 'ui-register',
  4: 'ui-home',
  5: 'ui-smart-watch',
  6: 'ui-baby',
  7: 'ui-pet',
  9: 'ui-mobile',
  10: 'ui-beauty-mirror',
  12: 'beaker-science',
};

const collection = (id: string, title: string, sort: string) =>
  shopSection({
    id,
    title,
    size: 'large',
    // Asks for positions 1 to 10 without a search text. An answer without listaProduto counts as
    // an empty list.
    load: async () => ((await MarketplaceService.searchProducts(1, 10, '', sort)).listaProduto ?? []).filter(isProduct),
    toCard: ownProductCard,
  });

export const createSections = (): Section[] => [
  shopSection({ id: BANNER_LIST, look: 'banners', loads: 'at once', load: findMarketBanners, toCard: bannerCard }),
  shopSection({
    id: 'CATEGORIES',
    look: 'tiles',
    loads: 'at once',
    // Loads the query that the home screen watches too, so a refusal of the categories concerns
    // the tiles as well as the whole page.
    load: () => fetchAnswer(findCategories),
    toCard: categoryTile,
  }),
  collection(CAROUSEL_COLLECTION_POS_1, 'Mais vendidos', 'OrderByTopSaleDESC'),
  {
    id: 'COUPON_BANNER',
    isRow: true,
    loads: { with: CAROUSEL_COLLECTION_POS_1 },
    // A function, so the pilot is looked up when the storefront asks and not when the list is
    // built. It's negated because being in this pilot hides the card.
    available: () => !inPilot('ne2eOcultaCupomHome'),
    view: CouponBanner,
  },
  shopSection({
    id: 'STORE_BANNER',
    title: 'Lojas do Bazarin',
    loads: { with: BANNER_LIST },
    actions: [
      { id: 'stores', label: 'Ver todas', target: (navigation) => show(navigation, 'E2EListScreen', { onlyStores: true }) },
    ],
    load: async () => ((await MarketplaceService.getStores()).listaVendedor ?? []).filter(isStore),
    toCard: storeCard,
  }),
  collection('CAROUSEL_COLLECTION_POS_2', 'Lançamentos', 'OrderByReleaseDateDESC'),
];
