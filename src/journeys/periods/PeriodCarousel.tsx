import { startTransition, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { useSafeFrame } from '@/design-system/components/screen/insets';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovCarrossel, KovCarrosselTemplates } from '@/ui-kit/list/KovCarrossel';
import { PERIOD_ITEM_HEIGHT, PeriodCarouselItem, type PeriodCarouselItemProps } from '@/ui-kit/list/PeriodCarouselItem';
import { InTurn } from '../lists/InTurn';

interface Props {
  /** From left to right. */
  items: Pick<PeriodCarouselItemProps, 'label' | 'accessibilityLabel' | 'isOtherPeriod'>[];
  selectedItemIndex: number;
  onSelect(index: number): void;
  /** An item's share of the screen's width. */
  itemShare?: number;
}

/** So many on each side of the chosen one fill the screen. */
const NEAR = 4;
const REST_COMES_AFTER = 400;

/** Periods side by side, the chosen one in view: months, or the invoices of a card. It reaches from edge to edge. */
export function PeriodCarousel({ items, selectedItemIndex, onSelect, itemShare = 1 / 4 }: Props) {
  const styles = useStyles(PeriodCarouselStyles);
  const { width } = useSafeFrame();
  const carousel = useRef<{ snapToItem(index: number): void }>(null);
  const inView = useRef(selectedItemIndex);
  useEffect(() => {
    if (inView.current !== selectedItemIndex) carousel.current?.snapToItem(selectedItemIndex);
    inView.current = selectedItemIndex;
  }, [selectedItemIndex]);
  // Five years of cells would hold back the screen's first picture: the near ones follow it, the others come later.
  const [drawsAll, setDrawsAll] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => startTransition(() => setDrawsAll(true)), REST_COMES_AFTER);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.band}>
      <InTurn>
        <KovCarrossel
          reference={(list) => {
            carousel.current = list;
          }}
          data={items}
          componentWidth={width}
          itemWidth={width * itemShare}
          firstItem={selectedItemIndex}
          enableSnap={false}
          carouselTemplate={KovCarrosselTemplates.CAROUSEL_TEMPLATE_DEFAULT_NO_PAGINATION}
          renderItem={({ item, index }) =>
            (drawsAll || Math.abs(index - selectedItemIndex) <= NEAR) && (
              <PeriodCarouselItem {...item} isSelectedItem={index === selectedItemIndex} onPress={() => onSelect(index)} />
            )
          }
        />
      </InTurn>
    </View>
  );
}

const PeriodCarouselStyles = createStyles((tokens) => ({
  band: { minHeight: PERIOD_ITEM_HEIGHT, backgroundColor: tokens.ColorBackgroundNeutralDefault },
}));
