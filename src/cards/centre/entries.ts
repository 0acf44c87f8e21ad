import { choose } from '@/journeys/asking/choose';
import type { Entry } from '@/journeys/entries';
import { type CardOption, entryOf, isOffered } from '../options';
import type { Card } from '../store';

/** Together with "Mais opções", three tiles fill one row on the narrowest phone. */
const TILES = 3;

/** The options for a card by their place on the screen. Tiles that don't fit move to the sheet. */
export function entriesOf(options: CardOption[], card: Card): Record<'tiles' | 'invoice' | 'card', Entry[]> {
  const offered = options.filter((option) => isOffered(option, card));
  const at = (place: CardOption['place']) =>
    offered.filter((option) => option.place === place).map((option) => entryOf(option, card));
  const quick = at('quick');
  const further = [...quick.slice(TILES), ...at('more')];
  const more: Entry = {
    id: 'more',
    label: 'Mais opções',
    iconName: 'ui-more-horiz',
    async target(navigation) {
      const chosen = await choose({ title: 'Mais opções', options: further.map((entry) => ({ ...entry, value: entry })) });
      chosen?.target(navigation);
    },
  };
  return { tiles: [...quick.slice(0, TILES), ...(further.length ? [more] : [])], invoice: at('invoice'), card: at('card') };
}
