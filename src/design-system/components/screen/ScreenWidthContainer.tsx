/*
 * Lets content break out of the padding around it and take the full width of the screen. An outer
 * view keeps the place in the layout, and a centred inner view with the width of the safe frame
 * sticks out of it on both sides. Inside is a horizontal scroll view that stays still unless
 * scrolling is requested.
 */
import { type LayoutChangeEvent, ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { a11y, type Box } from '../../box';
import { createStyles, useStyles } from '../../theme';
import { useSafeFrame } from './insets';

export interface ScreenWidthContainerPropsType extends Box {
  /** With `scrollEnabled`, the content scrolls sideways. */
  scrollViewProps?: ScrollViewProps;
  /** If false, the content reaches the edges of the screen. */
  hasPaddingHorizontal?: boolean;
  /**
   * Reports the inner view, which has the width of the screen.
   */
  onLayout?(event: LayoutChangeEvent): void;
}

/** The container sets these itself. */
const UNAVAILABLE_STYLES = ['margin', 'marginHorizontal', 'marginLeft', 'marginRight', 'marginStart', 'marginEnd'];

/**
 * Centring does the breaking out: at a screen width of 390 and an outer view of 358, the inner one
 * extends 16 past each side. This fits the screen when the padding left and right is equal.
 */
export const ScreenWidthContainerStyles = createStyles((tokens) => ({
  around: { width: tokens.WidthBlocked },
  container: { alignSelf: 'center' },
  content: { flexGrow: 1 },
  padded: { paddingHorizontal: tokens.SizeSpaceRegular },
}));
export type ScreenWidthContainerStylesType = ReturnType<typeof ScreenWidthContainerStyles>;

/** Always as wide as the screen, even inside content with padding. */
export function ScreenWidthContainer(props: ScreenWidthContainerPropsType) {
  const { scrollViewProps, hasPaddingHorizontal = true, onLayout, style, children } = props;
  const styles = useStyles(ScreenWidthContainerStyles);
  const { width } = useSafeFrame();
  // Without scrolling, the content is limited to the screen's width, because in a horizontal
  // scroll view a long text would otherwise stay on one line instead of wrapping.
  const scrolls = scrollViewProps?.scrollEnabled === true;
  // Margins at the sides would shift the view away from the edges. `marginTop` and `marginBottom`
  // pass, but the shorthand `margin` goes as a whole: `{ margin: 8, marginTop: 4 }` becomes `{
  // marginTop: 4 }`.
  const own = Object.entries(StyleSheet.flatten(style) ?? {}).filter(([name]) => !UNAVAILABLE_STYLES.includes(name));
  return (
    <View testID="SCREEN_WIDTH_AUX_VIEW_TEST_ID" style={styles.around}>
      <View
        {...a11y({ testID: 'SCREEN_WIDTH_CONTAINER_TEST_ID', ...props })}
        onLayout={onLayout}
        style={[Object.fromEntries(own), styles.container, { width }]}
      >
        <ScrollView
          keyboardShouldPersistTaps="handled"
          horizontal
          testID="SCREEN_WIDTH_SCROLL_CONTAINER_TEST_ID"
          scrollEnabled={false}
          showsHorizontalScrollIndicator={false}
          tabIndex={scrolls ? 0 : undefined} // so that it can be scrolled by keyboard
          {...scrollViewProps}
          contentContainerStyle={[styles.content, scrollViewProps?.contentContainerStyle]}
        >
          <View style={[styles.content, hasPaddingHorizontal && styles.padded, !scrolls && { maxWidth: width }]}>{children}</View>
        </ScrollView>
      </View>
    </View>
  );
}
