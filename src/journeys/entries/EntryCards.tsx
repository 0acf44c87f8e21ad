import { useEffect, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { writeMoney } from '@/core/text';
import { CardImage } from '@/design-system/components/card/CardImage';
import { SnapList } from '@/design-system/components/carousel/SnapList';
import { useSafeFrame } from '@/design-system/components/screen/insets';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { createStyles, useStyles } from '@/design-system/theme';
import type { CardEntry } from './Entry';
import { openEntry } from './openEntry';
import { useAhead } from './useAhead';

export type CardSize = 'small' | 'medium' | 'large' | { width: number; height?: number };

interface Props {
  entries: CardEntry[];
  navigation: Navigation;
  size?: CardSize;
}

const EDGE = 16;
const GAP = 12;
/** As many as fit on the screen. */
const AT_ONCE = 4;

const widths = {
  large: (screen: number) => 0.4756 * (screen - 32),
  medium: (screen: number) => 0.4024 * (screen - 32),
  small: (screen: number) => 0.3333 * (screen - 48),
};

/** Phones would split a long word or a price instead of making its card wider. */
const roomFor = ({ label, price }: CardEntry) =>
  price === undefined ? 32 + 10 * Math.max(...label.split(' ').map((word) => word.length)) : 24 + 9 * writeMoney(price).length;

/** A row of cards with a picture or icon. It scrolls sideways. */
export function EntryCards({ entries, navigation, size = 'medium' }: Props) {
  const frame = useSafeFrame();
  const [drawn, setDrawn] = useState(AT_ONCE);
  useAhead(entries);
  useEffect(() => {
    // The rest follows in a separate task: a storefront has several rows, and drawing all cards at once would block touches.
    const timer = setTimeout(() => setDrawn(Number.POSITIVE_INFINITY));
    return () => clearTimeout(timer);
  }, []);
  const { fontScale } = useWindowDimensions();
  const planned = typeof size === 'object' ? size : { width: widths[size](frame.width), height: undefined };
  // All cards are equally wide, because the row stops at multiples of one width.
  const needed = Math.max(planned.width, ...entries.map(roomFor));
  // With enlarged text, words need wider cards, but each card still has to fit on the screen.
  const width = Math.round(Math.min(needed * Math.max(1, fontScale), frame.width - 2 * EDGE));
  return (
    <SnapList
      data={entries.slice(0, drawn)}
      itemWidth={width + GAP}
      margin={EDGE}
      style={{ marginHorizontal: -EDGE }}
      renderItem={({ item }) => (
        <View style={{ flex: 1, width, minHeight: planned.height, marginRight: GAP }}>
          <EntryCard entry={item} onPress={item.target || item.event ? () => openEntry(item, navigation) : undefined} />
        </View>
      )}
    />
  );
}

function EntryCard({ entry, onPress }: { entry: CardEntry; onPress?(): void }) {
  const { label, description, iconName, image, badge, price, spoken } = entry;
  return (
    <CardImage
      onPress={onPress}
      debounceTime={500}
      accessibilityLabel={spoken?.label}
      accessibilityHint={spoken?.hint}
      title={label}
      paragraph={description}
      {...(price === undefined ? offer : product)}
      iconName={iconName}
      imageSource={image ? { uri: image } : undefined}
      tagProps={badge ? { label: String(badge), type: 'highlight', light: !entry.hasStrongBadge } : undefined}
      style={fill}
    >
      <Price {...entry} />
    </CardImage>
  );
}

const offer = { imageHeight: 64 };
/** Customers want to see what they buy. */
const product = { size: 'small', imageHeight: 122, titleLines: 2 } as const;

function Price({ price, fullPrice = 0, cashback }: CardEntry) {
  const styles = useStyles(PriceStyles);
  return (
    <>
      {price !== undefined && fullPrice > price && (
        <Caption size="small" soft accessibilityLabel={`De ${writeMoney(fullPrice)}`} style={styles.before}>
          {writeMoney(fullPrice)}
        </Caption>
      )}
      {price !== undefined && <Label style={styles.price}>{writeMoney(price)}</Label>}
      {cashback ? (
        <Caption size="small" color={styles.good}>
          {`${String(cashback).replace('.', ',')}% de cashback`}
        </Caption>
      ) : null}
    </>
  );
}

const fill = { flexGrow: 1 };

const PriceStyles = createStyles((tokens) => ({
  before: { textDecorationLine: 'line-through' },
  price: { fontWeight: '700' },
  good: tokens.ColorIconSuccess,
}));
