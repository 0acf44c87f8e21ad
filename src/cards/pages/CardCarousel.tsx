import { useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import { Pagination } from '@/design-system/components/carousel/Pagination';
import { SnapList, type SnapListHandle } from '@/design-system/components/carousel/SnapList';
import { useSafeFrame } from '@/design-system/components/screen/insets';
import { PressArea } from '@/design-system/press/PressArea';
import type { Card } from '../store';
import { CardFace } from './CardFace';

interface Props {
  cards: Card[];
  selected: Card;
  /** Return false, or a promise of it, to go back to the previously selected card. */
  onSelect(card: Card): unknown;
}

/**
 * The cards side by side. The one in the middle is selected, and tapping a neighbour moves it there. It starts anew if the bank lists
 * the cards differently later: another one would otherwise be in the middle.
 */
export const CardCarousel = (props: Props) => <Carousel key={props.cards.map(({ id }) => id).join()} {...props} />;

function Carousel({ cards, selected, onSelect }: Props) {
  const itemWidth = Math.min(305, useSafeFrame().width - 56);
  const [scrollX] = useState(() => new Animated.Value(0));
  const [firstItem] = useState(cards.indexOf(selected));
  const list = useRef<SnapListHandle>(null);
  return (
    <View style={edgeToEdge}>
      <SnapList
        ref={list}
        data={cards}
        itemWidth={itemWidth}
        firstItem={firstItem}
        scrollX={scrollX}
        alignment="center"
        inactiveScale={0.92}
        onSnap={async (index) => (await onSelect(cards[index])) === false && list.current?.snapToItem(cards.indexOf(selected))}
        renderItem={({ item, index }) => (
          <PressArea
            feedback="none"
            accessibilityState={{ selected: item === selected }}
            onPress={cards.length > 1 ? () => list.current?.snapToItem(index) : undefined}
          >
            <CardFace card={item} />
          </PressArea>
        )}
      />
      {cards.length > 1 && <Pagination numberOfPages={cards.length} scrollX={scrollX} pageWidth={itemWidth} />}
    </View>
  );
}

const edgeToEdge = { marginHorizontal: -16, gap: 4 };
