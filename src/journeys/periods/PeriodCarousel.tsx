import { startTransition, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { useSafeFrame } from '@/design-system/components/screen/insets';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovCarrossel, KovCarrosselTemplates } from '@/ui-kit/list/KovCarrossel';
import { PeriodCarouselItem, type PeriodCarouselItemProps } from '@/ui-kit/list/PeriodCarouselItem';
import { InTurn } from '../lists/InTurn';

interface Props {
  /** From left to right. */
  items: Pick<PeriodCarouselItemProps, 'label' | 'accessibilityLabel'>[];
  /** One more than the last item's if `onOthers` has been pressed. */
  selectedItemIndex: number;
  onSelect(index: number): void;
  /** Opens periods that the carousel doesn't contain. Its button always stays at the right. */
  onOthers?(): void;
  /** Width of an item as a share of the screen. */
  itemShare?: number;
}

/** Number of items on each side of the selected one that fill the screen. They are drawn first, and only they are read aloud. */
const NEAR = 4;
const REST_COMES_AFTER = 400;
const OTHERS_WIDTH = 60;

/** A carousel of periods, such as months or card invoices, in the full width of the screen. */
export function PeriodCarousel({ items, selectedItemIndex, onSelect, onOthers, itemShare = 1 / 4 }: Props) {
  const styles = useStyles(PeriodCarouselStyles);
  const { width } = useSafeFrame();
  const carousel = useRef<{ snapToItem(index: number): void }>(null);
  const inView = useRef(selectedItemIndex);
  useEffect(() => {
    if (inView.current !== selectedItemIndex && selectedItemIndex < items.length) carousel.current?.snapToItem(selectedItemIndex);
    inView.current = selectedItemIndex;
  }, [selectedItemIndex, items.length]);
  // Drawing five years of months would delay the screen. So the nearest ones are drawn first and the rest later.
  const [drawsAll, setDrawsAll] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => startTransition(() => setDrawsAll(true)), REST_COMES_AFTER);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.row}>
      <InTurn>
        <KovCarrossel
          reference={(list) => {
            carousel.current = list;
          }}
          data={items}
          componentWidth={onOthers ? width - OTHERS_WIDTH : width}
          itemWidth={width * itemShare}
          firstItem={selectedItemIndex}
          enableSnap={false}
          carouselTemplate={KovCarrosselTemplates.CAROUSEL_TEMPLATE_DEFAULT_NO_PAGINATION}
          renderItem={({ item, index }) => {
            const isNear = Math.abs(index - selectedItemIndex) <= NEAR;
            return (
              (drawsAll || isNear) && (
                <PeriodCarouselItem
                  {...item}
                  {...(!isNear && onlySeen)}
                  isSelectedItem={index === selectedItemIndex}
                  onPress={() => onSelect(index)}
                />
              )
            );
          }}
        />
      </InTurn>
      {onOthers && (
        <PeriodCarouselItem
          isOtherPeriod
          isSelectedItem={selectedItemIndex === items.length}
          onPress={onOthers}
          style={styles.others}
        />
      )}
    </View>
  );
}

/** With a screen reader, five years of months would come before the content. Each choice brings its neighbours into reach. */
const onlySeen = { accessible: false, importantForAccessibility: 'no-hide-descendants' } as const;

const PeriodCarouselStyles = createStyles((tokens) => ({
  row: {
    flexDirection: 'row',
    minHeight: 45,
    borderBottomWidth: tokens.SizeBorderWidthRegular,
    borderColor: tokens.ColorBorderDefault,
  },
  others: { width: OTHERS_WIDTH, marginLeft: 'auto' },
}));
