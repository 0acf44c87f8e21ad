import { useEffect, useRef, useState } from 'react';
import { type FlatList, View } from 'react-native';
import { AccessibilityUtil } from '@/core/device';
import { a11y, type Box } from '@/design-system/box';
import { KovFlatList } from '../list/KovFlatList';
import { useDropGone } from '../useDropGone';
import { useFollowed } from '../useFollowed';
import { type SelectableCard, SelectableCardView } from './SelectableCard';

export interface KovSelectableCardsProps extends Box {
  data: SelectableCard[];
  callback(card: SelectableCard): void;
  /** The card that is selected at the start, and again whenever the screen names another one. */
  initialKey?: string;
  /** Needed to select a card with `changeCard`. */
  id?: string;
  template?: 'medium';
  icon?: boolean;
  /** The cards share the width instead of scrolling. */
  fitToWidth?: boolean;
  /** The element that gets the screen reader's focus after a choice. */
  accessibilityCallbackTarget?: any;
}

const CARD_WIDTH = 168;
const GAP = 12;
const SIDE = 16;

/** All mounted rows by id, for `changeCard`. */
const rows = new Map<string, (cardKey: string) => void>();

function SelectableCards(props: KovSelectableCardsProps) {
  const { data, callback, initialKey, id = 'KovSelectableCards', fitToWidth, accessibilityCallbackTarget } = props;
  const list = useRef<FlatList<SelectableCard>>(null);
  const [selectedKey, setSelectedKey] = useFollowed(initialKey);
  const [width, setWidth] = useState(0);
  useDropGone(
    data.some(({ key }) => key === selectedKey),
    () => setSelectedKey(undefined),
  );

  const scrollTo = (index: number) => list.current?.scrollToIndex({ index, viewPosition: 0.5 });

  function select(index: number) {
    const card = data[index];
    if (!card) return;
    setSelectedKey(card.key);
    scrollTo(index);
    callback(card);
    if (AccessibilityUtil.isScreenReaderEnabled()) AccessibilityUtil.focusOnView(accessibilityCallbackTarget);
  }

  const change = (cardKey: string) => select(data.findIndex(({ key }) => key === cardKey));
  const latest = useRef(change);
  latest.current = change;
  useEffect(() => {
    const selectByKey = (cardKey: string) => latest.current(cardKey);
    rows.set(id, selectByKey);
    return () => {
      if (rows.get(id) === selectByKey) rows.delete(id);
    };
  }, [id]);

  /** The initially selected card may be outside of the screen, so scroll to it. */
  function measure(newWidth: number) {
    const selected = data.findIndex(({ key }) => key === selectedKey);
    if (width === 0 && selected > 0) scrollTo(selected);
    setWidth(newWidth);
  }

  const fitted = (width - 2 * SIDE - (data.length - 1) * GAP) / data.length;
  return (
    <View {...a11y(props)} role="radiogroup" onLayout={(event) => measure(event.nativeEvent.layout.width)} style={props.style}>
      <KovFlatList
        ref={list}
        horizontal
        data={data}
        keyExtractor={({ key }) => key}
        extraData={selectedKey}
        initialNumToRender={data.length}
        showsHorizontalScrollIndicator={false}
        pinchGestureEnabled={false}
        scrollEnabled={!fitToWidth}
        onScrollToIndexFailed={({ index }) => setTimeout(() => scrollTo(index), 100)}
        contentContainerStyle={{ gap: GAP, paddingHorizontal: SIDE }}
        renderItem={({ item, index }) => (
          <SelectableCardView
            card={item}
            selected={item.key === selectedKey}
            showsIcon={props.icon}
            width={fitToWidth && width > 0 ? fitted : CARD_WIDTH}
            onPress={() => select(index)}
          />
        )}
      />
    </View>
  );
}

/** A row of cards, one of which is selected. `changeCard` does the same as a tap on the card. */
export const KovSelectableCards = Object.assign(SelectableCards, {
  changeCard: (id: string, cardKey: string): void => rows.get(id)?.(cardKey),
});
