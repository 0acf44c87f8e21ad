/*
 * Draws a large header over scrolling content and slides it up behind the bar as the content
 * moves. A single animated value holds the scroll position: the scroll handler writes it, and both
 * the header's shift and the opacity of the bar's title are derived from it. The child element
 * isn't drawn itself; its props go to the animated counterpart of its type. A child of another
 * type gets a plain bar above it and an error report.
 */
import { type ReactElement, type ReactNode, useEffect, useState } from 'react';
import { Animated, FlatList, type NativeSyntheticEvent, Platform, ScrollView, SectionList, StatusBar, View } from 'react-native';
import { a11y } from '../../box';
import { throwError } from '../../log';
import { createStyles, useStyles } from '../../theme';
import { Icon, type IconPropsType } from '../icon/Icon';
import { List } from '../line/List';
import { useInsets } from '../screen/insets';
import { Paragraph } from '../text/Paragraph';
import { Title } from '../text/Title';
import { NAVBAR_HEIGHT, NavbarHeader, type NavbarHeaderPropsTypes } from './NavbarHeader';

export interface NavbarHeaderAnimatedPropsTypes extends NavbarHeaderPropsTypes {
  /** What the large header shows under its title. */
  contentParameters?: { title?: string; description?: string; content?: ReactNode };
  /** Icon in front of the large title. */
  leftIcon?: IconPropsType;
  /** A scroll view, flat list or section list. Scrolling it collapses the header. */
  children: ReactElement<any>;
}

/**
 * Bar and header are both absolute, so the content scrolls beneath them. They share a background
 * colour and look like one surface.
 */
export const NavbarHeaderAnimatedStyles = createStyles((tokens) => ({
  screen: { flex: 1, backgroundColor: tokens.ColorBackgroundDefault },
  bar: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: tokens.ColorBackgroundHighlightDefault },
  header: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    padding: tokens.SizeSpaceRegular,
    paddingTop: tokens.SizeSpaceSmall,
    backgroundColor: tokens.ColorBackgroundHighlightDefault,
  },
  icon: { marginTop: tokens.SizeSpaceXsmall, marginRight: tokens.SizeSpaceSmall },
  texts: { flex: 1, gap: tokens.SizeSpaceXsmall },
  color: tokens.ColorTextOnHighlight,
}));
export type NavbarHeaderAnimatedStylesType = ReturnType<typeof NavbarHeaderAnimatedStyles>;

/** Scrollable components and their animated versions, which move the header on the native side without running JavaScript. */
const scrolling = new Map<unknown, any>([
  [ScrollView, Animated.ScrollView],
  [FlatList, Animated.FlatList],
  [SectionList, Animated.SectionList],
  [List, List],
]);

/**
 * Builds the scroll handler that writes the position into `scrolled` and still calls the child's
 * own `onScroll`.
 */
function follow(scrolled: Animated.Value, Scrolling: unknown, onScroll?: (event: ScrollEvent) => void) {
  if (Scrolling !== List) {
    // The native driver can animate transforms and opacity but not layout, so the header has to
    // move by `translateY` and not by `top`. Browsers have no native driver.
    const useNativeDriver = Platform.OS !== 'web';
    return Animated.event([{ nativeEvent: { contentOffset: { y: scrolled } } }], { listener: onScroll, useNativeDriver });
  }
  // `List` stands for itself in the map, so it gets an ordinary function that sets the value in
  // JavaScript at each event.
  return (event: ScrollEvent) => {
    scrolled.setValue(event.nativeEvent.contentOffset.y);
    onScroll?.(event);
  };
}

type ScrollEvent = NativeSyntheticEvent<any>;

/** A header with a large title that collapses into the bar while the content scrolls. It wraps the whole screen. */
export function NavbarHeaderAnimated(props: NavbarHeaderAnimatedPropsTypes) {
  // `scrollAxisY` and `style` are taken out of `bar`. The inner header would otherwise draw its
  // scroll line and receive the style meant for the whole screen.
  const { contentParameters = {}, leftIcon, scrollAxisY, title = contentParameters.title, children, style, ...bar } = props;
  const styles = useStyles(NavbarHeaderAnimatedStyles);
  const insets = useInsets();
  const [own] = useState(() => new Animated.Value(0));
  // Zero until the first layout. The content's top padding and the folding distance follow once it
  // is measured.
  const [height, setHeight] = useState(0);
  const scrolled = scrollAxisY ?? own;
  const Scrolling = scrolling.get(children?.type);

  // Reported from an effect, so redrawing with the same unsupported child doesn't repeat the
  // error.
  useEffect(() => {
    if (Scrolling) return;
    const description = 'NavbarHeaderAnimated only accept ScrollView, FlatList or SectionList as children';
    throwError({ origin: 'NavbarHeaderAnimated', description });
  }, [Scrolling]);
  // This return must stay below all hooks, because their order may not change when the child's
  // type does.
  if (!Scrolling) {
    return (
      <View {...a11y(props)} style={[styles.screen, { paddingTop: insets.top }, style]}>
        <NavbarHeader {...bar} title={title} />
        {children}
      </View>
    );
  }

  // With a height of 120 and 30 points scrolled, `fold(0, -120)` gives -30 and `fold(0, 1)` gives
  // 0.25. The input range must ascend, hence at least 1 before the layout is known. Clamping holds
  // the ends when the content is pulled down or scrolled further.
  const fold = (from: number, to: number) =>
    scrolled.interpolate({ inputRange: [0, Math.max(height, 1)], outputRange: [from, to], extrapolate: 'clamp' });
  const top = insets.top + NAVBAR_HEIGHT;
  // Both props are replaced below, so they are read here and merged. The child's own `paddingTop`
  // loses to the one that clears the header.
  const { onScroll, contentContainerStyle } = children.props;
  return (
    <View {...a11y(props)} testID="NAVBAR_ANIMATED_CONTAINER_TEST" style={[styles.screen, style]}>
      <StatusBar barStyle="light-content" />
      <Scrolling
        {...children.props}
        scrollEventThrottle={16}
        onScroll={follow(scrolled, Scrolling, onScroll)}
        contentContainerStyle={[contentContainerStyle, { paddingTop: top + height }]}
      />
      <Animated.View
        onLayout={(event) => setHeight(event.nativeEvent.layout.height)}
        style={[styles.header, { top, transform: [{ translateY: fold(0, -height) }] }]}
      >
        {leftIcon && (
          <View testID="NAVBAR_ANIMATED_HEADER_ICON_BOX_TEST" style={styles.icon}>
            <Icon color={styles.color} {...leftIcon} />
          </View>
        )}
        <View style={styles.texts}>
          {title && (
            <Title size="large" color={styles.color} testID="NAVBAR_ANIMATED_TITLE_TEST">
              {title}
            </Title>
          )}
          {contentParameters.description && <Paragraph color={styles.color}>{contentParameters.description}</Paragraph>}
          {contentParameters.content}
        </View>
      </Animated.View>
      <View testID="NAVBAR_ANIMATED_SAFE_AREA" style={[styles.bar, { paddingTop: insets.top }]}>
        <NavbarHeader {...bar} title={title} folded={fold(0, 1)} />
      </View>
    </View>
  );
}
