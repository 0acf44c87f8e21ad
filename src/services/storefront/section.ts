import { askBundles } from '@/core/bundles';
import type { CardEntry, CardSize } from '@/journeys/entries';
import { isOffered } from '@/journeys/entries';
import type { Widget } from '@/journeys/widget';
import { Banners, Cards, Tiles } from './looks';

/** A widget of a storefront. It may also stand on the home. */
export interface Section extends Widget {
  /** Absent: when the customer gets to it. */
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
  /** A pure function: what the server lists, as a card. Its `event` is reported before its `target` opens. */
  toCard(item: T, index: number): CardEntry;
  /** Of a longer list only the first ones are shown. */
  count?: number;
  size?: CardSize;
}

const views = { cards: Cards, banners: Banners, tiles: Tiles };

/** A row of cards from one of the bank's lists. A card that leads to a screen which isn't on the phone is left out. */
export function shopSection<T>({ load, toCard, count, size, look = 'cards', ...section }: ShopSection<T>): Section {
  return {
    ...section,
    look,
    isRow: true,
    async load(): Promise<Shelf> {
      const cards = (await load()).slice(0, count).map(toCard);
      if (cards.length === 0 || cards.some(isOffered)) return { size, cards };
      // The bundles tell their screens only when they are asked.
      await askBundles();
      return { size, cards: cards.filter(isOffered) };
    },
    isEmpty: ({ cards }: Shelf) => cards.length === 0,
    view: views[look],
  };
}
