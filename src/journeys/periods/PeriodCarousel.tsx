import { useEffect, useRef } from 'react';
import { useSafeFrame } from '@/design-system/components/screen/insets';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovCarrossel, KovCarrosselTemplates } from '@/ui-kit/list/KovCarrossel';
import { PeriodCarouselItem, type PeriodCarouselItemProps } from '@/ui-kit/list/PeriodCarouselItem';

interface Props {
  /** From left to right. */
  items: Pick<PeriodCarouselItemProps, 'label' | 'accessibilityLabel' | 'isOtherPeriod'>[];
  selectedItemIndex: number;
  onSelect(index: number): void;
  /** An item's share of the screen's width. */
  itemShare?: number;
}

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
  return (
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
      style={styles.band}
      renderItem={({ item, index }) => (
        <PeriodCarouselItem {...item} isSelectedItem={index === selectedItemIndex} onPress={() => onSelect(index)} />
      )}
    />
  );
}

const PeriodCarouselStyles = createStyles((tokens) => ({ band: { backgroundColor: tokens.ColorBackgroundNeutralDefault } }));
