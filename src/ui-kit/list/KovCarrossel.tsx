/*
 * Draws a carousel that can snap to its items, or the camera's mode selector, depending on the
 * template. Both report a new index to `snapped`, which updates the marks and tells the caller. In
 * the other direction, callers move the list through a handle, which goes to the list's ref and
 * not through `selected`.
 */
import { type ReactNode, useRef, useState } from 'react';
import { Animated, useWindowDimensions, View } from 'react-native';
import { a11y, type Box } from '@/design-system/box';
import { Pagination } from '@/design-system/components/carousel/Pagination';
import { SnapList, type SnapListHandle } from '@/design-system/components/carousel/SnapList';
import { type Held, useHandle } from '../held';
import { ModeSelector } from '../scanner/ModeSelector';
import { KovCarrosselPagination, type PaginationStyle } from './KovCarrosselPagination';

export const KovCarrosselTemplates = {
  CAROUSEL_TEMPLATE_DEFAULT_NO_PAGINATION: 'defaultNoPagination',
  CAROUSEL_TEMPLATE_CAMERA: 'barCode',
} as const;

interface Snapping {
  snapToItem(index: number): void;
}

/**
 * The handle offers `snapToItem` directly and again under `_carousel`. Both are the same function,
 * so screens can use either form.
 */
export interface KovCarrosselProps extends Box, Held<Snapping & { _carousel: Snapping }> {
  data: any[];
  renderItem(slide: { item: any; index: number }): ReactNode;
  componentWidth?: number;
  itemWidth?: number;
  /** 0 counts as absent: the carousel then starts with the first real item. */
  firstItem?: number;
  carouselTemplate?: string;
  /** Stops at one item at a time. */
  enableSnap?: boolean;
  /** Starts at the right end. */
  inverted?: boolean;
  activeSlideAlignment?: 'start' | 'center' | 'end';
  /** Scale of all items except the current one. */
  inactiveSlideScale?: number;
  initialNumToRender?: number;
  removeClippedSubviews?: boolean;
  onSnapToItem?(index: number): void;
  reference?(list: Snapping): void;
  autoplay?: boolean;
  is35Style?: boolean;
  /** The first item is a button for adding something. */
  showAddSign?: boolean;
  paginationStyle?: PaginationStyle;
  /** Options for the camera's template. */
  selectorData?: { itemName: string }[];
}

/** A carousel with dots below it. */
export function KovCarrossel(props: KovCarrosselProps) {
  const { width } = useWindowDimensions();
  const { data, componentWidth = width, itemWidth = componentWidth, carouselTemplate, showAddSign, reference } = props;
  const { CAROUSEL_TEMPLATE_DEFAULT_NO_PAGINATION, CAROUSEL_TEMPLATE_CAMERA } = KovCarrosselTemplates;
  const list = useRef<SnapListHandle>(null);
  // `||` lets 0 fall through to the default. With `showAddSign`, a `firstItem` of 0 or undefined
  // gives 1, which skips the entry for adding; without it the result is 0. A `firstItem` of 3
  // gives 3 in both cases.
  const [selected, setSelected] = useState(props.firstItem || (showAddSign ? 1 : 0));
  // Keeps the first value of `selected`, so that the list's starting position doesn't change with
  // every snap.
  const [firstItem] = useState(selected);
  const [scrollX] = useState(() => new Animated.Value(0));
  // A missing template counts as one with marks. `is35Style` then decides which marks are drawn:
  // the newer ones follow the scroll position through `scrollX`, the others change when `selected`
  // does.
  const hasMarks = carouselTemplate !== CAROUSEL_TEMPLATE_DEFAULT_NO_PAGINATION;
  const hasNewerMarks = hasMarks && props.is35Style;

  function snapped(index: number) {
    setSelected(index);
    props.onSnapToItem?.(index);
  }
  // Reads the ref at the time of the call, because the list isn't mounted yet when this object is
  // created. A call without a mounted list does nothing.
  const snapping = { snapToItem: (index: number) => list.current?.snapToItem(index) };
  useHandle(props, { ...snapping, _carousel: snapping });
  // `reference` is called after mounting and receives a handle of its own, without `_carousel`.
  useHandle({ onRef: reference }, snapping);

  // This early return has to stay below all hooks, since React needs the same hooks in the same
  // order if the template changes.
  if (carouselTemplate === CAROUSEL_TEMPLATE_CAMERA) {
    return <ModeSelector modes={props.selectorData ?? []} selected={selected} onSelect={snapped} />;
  }
  return (
    <View {...a11y(props)} style={[{ width: componentWidth, maxWidth: '100%' }, props.style]}>
      <SnapList
        ref={list}
        data={data}
        renderItem={props.renderItem}
        itemWidth={itemWidth}
        firstItem={firstItem}
        snaps={props.enableSnap ?? true}
        alignment={props.activeSlideAlignment ?? 'center'}
        inverted={props.inverted}
        inactiveScale={props.inactiveSlideScale || 1}
        autoplay={props.autoplay}
        scrollX={hasNewerMarks ? scrollX : undefined}
        onSnap={snapped}
      />
      {hasNewerMarks && <Pagination numberOfPages={data.length} scrollX={scrollX} pageWidth={itemWidth} />}
      {hasMarks && !hasNewerMarks && (
        <KovCarrosselPagination
          {...props.paginationStyle}
          itemsCount={data.length}
          selected={selected}
          showAddSign={showAddSign}
        />
      )}
    </View>
  );
}
