/*
 * Puts a header above a scrolling list and turns the list's scroll position into an animated value
 * between 0 (open) and 1 (folded). Both parts come from render functions, and their elements are
 * cloned to add what the animation needs: the list gets a ref and a scroll handler, the header a
 * shortened name and scaled icons. The same value moves the coloured band, fades in the line and
 * shrinks the icons.
 */
import { cloneElement, type ReactElement, useCallback, useRef, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, View } from 'react-native';
import { a11y, type Box } from '@/design-system/box';
import { createStyles, useStyles } from '@/design-system/theme';
import { type Held, useElementRef } from '../held';
import { useNewerLook, usePalette } from '../theme/usePalette';
import { greetedName } from './customer-name';
import { HEADER_HEIGHT, type KovNavigationHeaderProps } from './KovNavigationHeader';

type Switches = Record<
  'home' | 'scrollHome' | 'static' | 'centerTitle' | 'success' | 'is35Style' | 'is35StyleReduceIcon',
  boolean
>;

export interface KovCollapsibleHeaderListProps extends Box, Partial<Switches>, Held<any> {
  renderCollapsibleHeader(): ReactElement;
  /** Draws the scrolling content below the header. */
  renderScrollComponent(...args: any[]): ReactElement;
  /** For the area behind the list. */
  backgroundStyle?: any;
  /** For the area behind the header. */
  themedViewStyle?: any;
}

/** Distance after which the header is collapsed. */
const FOLDED = HEADER_HEIGHT;
const SMALL_ICON = 0.8;

/**
 * The band is two header heights tall, so after moving up by one it still covers the first
 * `HEADER_HEIGHT` points of the screen.
 */
const KovCollapsibleHeaderListStyles = createStyles((tokens) => ({
  screen: { flex: 1 },
  header: { zIndex: 1 },
  list: { flex: 1 },
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: 2 * HEADER_HEIGHT },
  line: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 1, backgroundColor: tokens.ColorBorderDefault },
}));

/** Animates the header with the list's scroll position. Once the header is collapsed, further scrolling is ignored. */
function useFold() {
  // Created once and kept, because a new value on each drawing would throw away the current
  // position.
  const [fold] = useState(() => new Animated.Value(0));
  const last = useRef(0);
  const scrollTo = useCallback(
    (offset: number) => {
      // Limited to 0 to 1: pulling the list below its start gives 0, half of `FOLDED` gives 0.5,
      // and three times `FOLDED` gives 1.
      const next = Math.max(0, Math.min(1, offset / FOLDED));
      if (next !== last.current) fold.setValue(next);
      last.current = next;
    },
    [fold],
  );
  return { fold, scrollTo };
}

/** A header above a list. When the list scrolls, the coloured area behind the header disappears, or its icons shrink. */
export function KovCollapsibleHeaderList(props: KovCollapsibleHeaderListProps) {
  const { renderCollapsibleHeader, renderScrollComponent, home, success, is35StyleReduceIcon, style } = props;
  const styles = useStyles(KovCollapsibleHeaderListStyles);
  const palette = usePalette();
  const newerLook = useNewerLook(props.is35Style || undefined);
  const { fold, scrollTo } = useFold();
  // This must be the scrolling element itself. If it is wrapped in another view, that view
  // receives the ref and `onScroll` instead.
  const list = renderScrollComponent() as ReactElement<any>;
  const keepList = useElementRef<any>(props);
  const keepOwn = useElementRef<any>({ ref: list.props.ref });
  // Cloning with a `ref` replaces the list's own, so the element is passed on to both owners.
  const ref = useCallback(
    (element: any) => {
      keepList(element);
      keepOwn(element);
    },
    [keepList, keepOwn],
  );

  const header = renderCollapsibleHeader() as ReactElement<KovNavigationHeaderProps>;
  const { title, greeting, home: greets } = header.props;
  const changes: KovNavigationHeaderProps = {};
  // The list's `home`, not the header's, decides whether the whole name is shown. With it "MARIA
  // DA SILVA" becomes "Maria da Silva", otherwise "Maria".
  if (title && (greets || greeting)) changes.title = greetedName(title, home);
  if (newerLook) changes.collapsible = true;
  if (newerLook && is35StyleReduceIcon) {
    // Halfway through folding, the icons are drawn at 0.9 of their size.
    changes.iconScaleAnimation = fold.interpolate({ inputRange: [0, 1], outputRange: [1, SMALL_ICON] });
  }

  const bandColour = success ? palette.navigationHeaderSuccessBackgroundColor : palette.navigationHeaderDefaultBackgroundColor;
  const translateY = fold.interpolate({ inputRange: [0, 1], outputRange: [0, -HEADER_HEIGHT] });
  const hasBand = (success || !newerLook) && !props.static;
  return (
    <View {...a11y(props)} style={[styles.screen, props.backgroundStyle, style]}>
      {hasBand && <Animated.View style={[styles.band, { backgroundColor: bandColour, transform: [{ translateY }] }]} />}
      <View style={[styles.header, props.themedViewStyle]}>
        {cloneElement(header, changes)}
        {newerLook && <Animated.View style={[styles.line, { opacity: fold }]} />}
      </View>
      <View style={styles.list}>
        {cloneElement(list, {
          ref,
          scrollEventThrottle: 10,
          // Replaces the list's own handler, which is therefore called here as well.
          onScroll(event: NativeSyntheticEvent<NativeScrollEvent>) {
            scrollTo(event.nativeEvent.contentOffset.y);
            list.props.onScroll?.(event);
          },
        })}
      </View>
    </View>
  );
}
