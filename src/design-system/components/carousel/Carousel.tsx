import { cloneElement, type ReactElement, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { a11y, type Box } from '../../box';
import { CONSTS, createStyles, defaultTokens, useStyles } from '../../theme';
import { useSafeFrame } from '../screen/insets';
import { Pagination } from './Pagination';
import { SnapList } from './SnapList';

/** What the carousel adds to each slide. */
export interface SlideProps extends Pick<Box, 'testID' | 'accessible' | 'style'> {
  width?: number;
}

export interface CarouselPropsType<T = any> extends Omit<Box, 'children'> {
  data: T[];
  /** The element receives `SlideProps`. A component of your own has to pass them on. */
  renderItem(slide: { item: T; index: number }): ReactElement<any>;
  /** By default a slide is almost as wide as the screen, and dots show the position. */
  itemWidth?: number;
  autoplay?: boolean;
}

/** Space between slides, which the iPhone's screen reader needs. */
const STRIP = CONSTS.IS_IOS ? 10 : 0;

export const CAROUSEL_SLIDE_ITEM_WIDTH = CONSTS.WINDOW_WIDTH - defaultTokens.SizeSpaceXlarge;

export const CarouselStyles = createStyles((tokens) => ({
  slide: { flexDirection: 'row', alignItems: 'stretch', flexGrow: 1 },
  // In front of the slide, so that its content still begins where the rest of the screen does.
  strip: { position: 'absolute', left: -STRIP, width: STRIP, height: tokens.WidthBlocked },
  margin: tokens.SizeSpaceRegular,
  space: tokens.SizeSpaceSmall,
  rest: tokens.SizeSpaceXlarge,
}));
export type CarouselStylesType = ReturnType<typeof CarouselStyles>;

/** A list that scrolls sideways, one slide at a time. */
export function Carousel<T>({ data, renderItem, itemWidth, autoplay, ...props }: CarouselPropsType<T>) {
  const styles = useStyles(CarouselStyles);
  const frame = useSafeFrame();
  const [scrollX] = useState(() => new Animated.Value(0));
  const slideWidth = itemWidth ?? frame.width - styles.rest;
  const step = slideWidth + styles.space;

  function drawSlide(slide: { item: T; index: number }) {
    const { index } = slide;
    const element = renderItem(slide);
    const width = slideWidth - STRIP;
    return (
      <View testID={`CAROUSEL_ITEM_${index}`} style={styles.slide}>
        {STRIP > 0 && (
          <View
            accessible
            accessibilityLabel={`Item ${index + 1} de ${data.length}`}
            testID={`CONTAINER_ACCESSIBILITY_${index}`}
            style={styles.strip}
          />
        )}
        {element &&
          cloneElement(element, {
            testID: `CAROUSEL_ITEM_CHILD_${index}`,
            accessible: true,
            width,
            style: [StyleSheet.flatten(element.props.style), { width }],
          })}
      </View>
    );
  }

  return (
    <View {...a11y(props)} style={props.style}>
      <SnapList
        data={data}
        renderItem={drawSlide}
        itemWidth={step}
        margin={styles.margin}
        autoplay={autoplay}
        scrollX={itemWidth === undefined ? scrollX : undefined}
      />
      {itemWidth === undefined && data.length > 1 && (
        <Pagination numberOfPages={data.length} scrollX={scrollX} pageWidth={step} />
      )}
    </View>
  );
}
