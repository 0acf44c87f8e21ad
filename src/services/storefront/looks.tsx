/*
 * Draws a shelf in three ways, as cards, tiles or banners, and provides the placeholder for a
 * shelf that is still loading. Each view takes the shelf from its widget and hands the entries to
 * a shared component, together with the navigation needed to open them. Banner pictures and their
 * placeholder use the same proportion.
 */
import { View } from 'react-native';
import { createStyles, useStyles } from '@/design-system/theme';
import { BannerPicture } from '@/journeys/banners/BannerPicture';
import { type CardEntry, type Entry, EntryCards, EntryTiles, openEntry, useEntries } from '@/journeys/entries';
import { CardRow } from '@/journeys/lists/CardRow';
import type { WidgetViewProps } from '@/journeys/widget';
import type { Look, Shelf } from './section';

const BANNER = 1.77;

export const Cards = ({ data: { cards, size }, navigation }: WidgetViewProps<Shelf>) => (
  <EntryCards entries={useEntries(cards)} size={size} navigation={navigation} />
);

/**
 * Cards without a target are left out here, and the type guard lets the compiler treat the rest as
 * Entry.
 */
export const Tiles = ({ data, navigation }: WidgetViewProps<Shelf>) => (
  <EntryTiles entries={data.cards.filter((card): card is Entry => card.target !== undefined)} navigation={navigation} />
);

/**
 * A banner can be pressed if it has a target or just an event; with neither, onPress stays
 * undefined. A badge of 0 is still passed on as '0', because only undefined removes the tag.
 */
export const Banners = ({ data, navigation }: WidgetViewProps<Shelf>) => (
  <CardRow
    autoplay
    data={useEntries(data.cards)}
    renderCard={(card: CardEntry) => (
      <BannerPicture
        label={card.spoken?.label ?? card.label}
        hint={card.spoken?.hint}
        uri={card.image ?? ''}
        tag={card.badge === undefined ? undefined : String(card.badge)}
        cacheKey={card.image}
        proportion={BANNER}
        onPress={card.target || card.event ? () => openEntry(card, navigation) : undefined}
      />
    )}
  />
);

/** Placeholders for cards that are still loading. */
export function Shape({ look = 'cards' }: { look?: Look }) {
  const styles = useStyles(ShapeStyles);
  // One banner, three cards or four tiles; the words serve only as React keys.
  const places = look === 'banners' ? ['one'] : look === 'cards' ? ['one', 'two', 'three'] : ['one', 'two', 'three', 'four'];
  return (
    <View role="progressbar" accessibilityLabel="Carregando" style={styles.row}>
      {places.map((place) => (
        <View key={place} style={[styles.shape, styles[look]]} />
      ))}
    </View>
  );
}

const ShapeStyles = createStyles((tokens) => ({
  row: { flexDirection: 'row', gap: tokens.SizeSpaceSmall, overflow: 'hidden' },
  shape: { flexShrink: 0, borderRadius: tokens.SizeBorderRadiusLarge, backgroundColor: tokens.ColorBackgroundLoading },
  banners: { width: tokens.WidthBlocked, aspectRatio: BANNER },
  cards: { width: 170, height: 148 },
  tiles: { width: 56, height: 56 },
}));
