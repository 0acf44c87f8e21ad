import { askBundles } from '@/core/bundles';
import type { CardEntry, CardSize } from '@/journeys/entries';
import { isOffered } from '@/journeys/entries';
import type { Widget } from '@/journeys/widget';
import { Banners, Cards, Tiles } from './looks';

/** A section of a storefront. It is a widget, so it can also be used on the home screen. */
export interface Section extends Widget {
  /** Defaults to loading when the customer scrolls to it. */
  loads?: 'at once' | { with: string };
  look?: Look;
}

export type Look = 'cards' | 'banners' | 'tiles';

export interface Shelf {
  cards: CardEntry[];
  size?: CardSize;
}

interface ShopSection<T>
  extends Pick<Section, 'id' | 'title' | 'description' | 'actions' | 'available' | 'loads' | 'look' | 'testID'> {
  load(): T[] | Promise<T[]>;
  /**
   * Converts an entry of the server's list to a card. Must have no side effects. The card's `event` is sent before its `target`
   * opens.
   */
  toCard(item: T, index: number): CardEntry;
  /** The maximum number of cards. */
  count?: number;
  size?: CardSize;
}

const views = { cards: Cards, banners: Banners, tiles: Tiles };

/** The bank's lists may contain the same thing twice, for example a banner's picture with two destinations. */
const withOwnIds = (cards: CardEntry[]): CardEntry[] =>
  cards.map((card, place) => {
    const isRepeated = cards.findIndex(({ id }) => id === card.id) < place;
    return isRepeated ? { ...card, id: `${card.id} ${place}` } : card;
  });

/** One entry that can't be read, for example without a picture, must not take the whole row away. */
function readable<T>(items: T[], toCard: (item: T, index: number) => CardEntry): CardEntry[] {
  let failure: unknown;
  const cards = items.flatMap((item, index) => {
    try {
      return toCard(item, index);
    } catch (error) {
      failure = error;
      return [];
    }
  });
  if (failure && cards.length === 0) throw failure;
  return cards;
}

/** A row of cards from one of the bank's lists. Leaves out cards for screens that don't exist on this phone. */
export function shopSection<T>({ load, toCard, count, size, look = 'cards', ...section }: ShopSection<T>): Section {
  return {
    ...section,
    look,
    isRow: true,
    async load(): Promise<Shelf> {
      const cards = withOwnIds(readable((await load()).slice(0, count), toCard));
      if (cards.length === 0 || cards.some(isOffered)) return { size, cards };
      // The screens of other bundles are only known after asking them.
      await askBundles();
      return { size, cards: cards.filter(isOffered) };
    },
    isEmpty: ({ cards }: Shelf) => cards.length === 0,
    view: views[look],
  };
}
