/*
 * Shows the shop as one widget with two independent sections, banners and shortcut tiles. Each
 * section loads its own cards, and Part runs that query and draws the result, using the section's
 * look for its shape.
 */
import { screenRecord } from '@/core/navigation';
import { defineWidget, useWidgetData, WidgetPlace, type WidgetViewProps } from '@/journeys/widget';
import { findBanners, findShopHome } from '../offers/operations';
import { shortcutsOf } from '../offers/shortcuts';
import { type Section, Shape, shopSection } from '../storefront';
import { sendEventStoreShortcutClick } from './events';
import { highlightCard } from './highlights';

const highlights = shopSection({
  id: 'store highlights',
  look: 'banners',
  async load() {
    const images = await findBanners();
    // The total is passed in first, because each card's spoken label says "Destaque 2 de 5".
    return images.map(highlightCard(images.length));
  },
  // These cards already have their click event from highlightCard, unlike the shortcuts below.
  toCard: (card) => card,
});

const shortcuts = shopSection({
  id: 'store shortcuts',
  look: 'tiles',
  async load() {
    // A failed request counts as an empty shop home, so shortcutsOf still runs and decides what to
    // show.
    return shortcutsOf(await findShopHome().catch(() => ({})));
  },
  toCard: (card, index) => ({ ...card, event: () => sendEventStoreShortcutClick(card.id, index) }),
});

/** A part of the widget. If one fails, the other is still shown. */
function Part({ section, navigation }: Pick<WidgetViewProps<null>, 'navigation'> & { section: Section }) {
  const query = useWidgetData(section);
  return <WidgetPlace widget={section} query={query} navigation={navigation} shape={<Shape look={section.look} />} />;
}

export const storeWidget = defineWidget({
  id: 'shopping',
  title: 'Shopping',
  actions: [{ id: 'StoreHome', label: 'Ver tudo', target: screenRecord('StoreHome') }],
  isRow: true,
  view: ({ navigation }) => (
    <>
      <Part section={highlights} navigation={navigation} />
      <Part section={shortcuts} navigation={navigation} />
    </>
  ),
});
