import type { ReactElement } from 'react';
import { View } from 'react-native';
import { useSafeFrame } from '@/design-system/components/screen/insets';
import { KovCarrossel, KovCarrosselTemplates } from '@/ui-kit/list/KovCarrossel';

const EDGE = 16;
const GAP = 12;
/** Of the next card the edge shows, and none of its text. */
const PEEK = 12;

interface Props<T> {
  data: T[];
  renderCard(item: T): ReactElement;
  /** Goes on by itself until the customer takes over. */
  autoplay?: boolean;
  /** Another card has come into view. */
  onSnap?(index: number): void;
}

/** Cards side by side that reach over the edge of the screen. A single one fills the line. */
export function CardRow<T>({ data, renderCard, autoplay, onSnap }: Props<T>) {
  const { width } = useSafeFrame();
  const cardWidth = width - 2 * EDGE - (data.length > 1 ? PEEK : 0);
  return (
    <KovCarrossel
      data={data}
      componentWidth={width - EDGE}
      itemWidth={cardWidth + GAP}
      activeSlideAlignment="start"
      autoplay={autoplay}
      onSnapToItem={onSnap}
      carouselTemplate={KovCarrosselTemplates.CAROUSEL_TEMPLATE_DEFAULT_NO_PAGINATION}
      style={{ marginRight: -EDGE, maxWidth: width }}
      renderItem={({ item }) => <View style={{ flex: 1, width: cardWidth }}>{renderCard(item)}</View>}
    />
  );
}
