import type { ReactElement } from 'react';
import { View } from 'react-native';
import { useSafeFrame } from '@/design-system/components/screen/insets';
import { KovCarrossel, KovCarrosselTemplates } from '@/ui-kit/list/KovCarrossel';

const EDGE = 16;
const GAP = 12;
/** How much of the next card is visible: just its edge, none of its text. */
const PEEK = 12;

interface Props<T> {
  data: T[];
  renderCard(item: T): ReactElement;
  /** Moves on automatically until the customer touches it. */
  autoplay?: boolean;
  /** Called when another card becomes the current one. */
  onSnap?(index: number): void;
}

/** A row of cards that scrolls beyond the screen's edge. A single card uses the full width. */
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
