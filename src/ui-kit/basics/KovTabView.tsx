/*
 * Shows one of several scenes, which lie side by side in a strip that is moved sideways. A press
 * on a tab and a swipe both end in `request`, which only informs the owner. The strip moves to
 * another scene once the owner passes a new `navigationState.index`. The position of the strip is
 * the sum of that index, counted in widths, and the current drag.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type PanResponderGestureState, Platform, View } from 'react-native';
import { a11y, type Box } from '@/design-system/box';
import { animate } from '@/design-system/motion';
import { draggableSideways, useDrag } from '@/design-system/overlay/drag';
import { getWindowWidth } from '@/design-system/theme';
import { TabRow } from './TabRow';

/**
 * `key` has to be unique among the routes and stay the same between renders, because it identifies
 * the mounted scene.
 */
export interface TabRoute {
  key: string;
  title?: string;
  [more: string]: any;
}

export interface TabViewProps extends Box {
  navigationState: { index: number; routes: TabRoute[] };
  renderScene(scene: { route: TabRoute; index: number }): ReactNode;
  /** Draws the tab bar. If it returns nothing, there is no tab bar. */
  renderHeader?(props: any): ReactNode;
  onRequestChangeTab?(index: number): void;
  onIndexChange?(index: number): void;
  swipeEnabled?: boolean;
  useNativeDriver?: boolean;
}

export interface TabBarProps extends Omit<Box, 'accessibilityLabel'> {
  lazy?: boolean;
  labelStyle?: any;
  tabStyle?: any;
  indicatorStyle?: any;
  getLabelText?(tab: { route: TabRoute }): string;
  renderLabel?(tab: { route: TabRoute; index: number; focused: boolean }): ReactNode;
  accessibilityLabel?: string | ((tab: { route: TabRoute }) => string);
  accessibilityStates?: string[];
  onTabPress?(tab: TabRoute): void;
  /** Passed on by `renderHeader`. */
  navigationState?: TabViewProps['navigationState'];
  request?(index: number): void;
  [fromRenderHeader: string]: any;
}

/**
 * Turns the routes into tabs for `TabRow`. The label comes from `renderLabel`, then
 * `getLabelText`, then the title.
 */
function TabBar(props: TabBarProps) {
  const { navigationState, request, getLabelText, renderLabel, accessibilityLabel, accessibilityHint, onTabPress } = props;
  const { index: chosen = 0, routes = [] } = navigationState ?? {};
  // A function gives each tab its own label, whereas a string names the whole row. The hint is
  // always given to the tabs and not to the row.
  const isSpoken = typeof accessibilityLabel === 'function';
  return (
    <TabRow
      {...props}
      accessibilityLabel={isSpoken ? undefined : accessibilityLabel}
      accessibilityHint={undefined}
      chosen={chosen}
      tabs={routes.map((route, index) => ({
        label: renderLabel?.({ route, index, focused: index === chosen }) ?? getLabelText?.({ route }) ?? route.title ?? '',
        accessibilityLabel: isSpoken ? accessibilityLabel({ route }) : undefined,
        accessibilityHint,
        // `onTabPress` gets the route before the owner is asked to change the index. Both are also
        // called for the tab that is already selected.
        onPress() {
          onTabPress?.(route);
          request?.(index);
        },
      }))}
    />
  );
}

/** Returns the tab to show after a swipe. It only changes if the swipe was long or fast enough. */
function swipedTo(index: number, count: number, width: number, { dx, vx }: PanResponderGestureState) {
  // With a width of 360, a drag of more than 120 is far enough. A shorter one counts if it's
  // faster than 0.4 and still moves in the direction of the drag: `dx` -40 with `vx` -0.5 does,
  // but `vx` 0.5 is a flick back and doesn't.
  const isFarEnough = Math.abs(dx) > width / 3 || (Math.abs(vx) > 0.4 && vx * dx > 0);
  // A drag to the left has a negative `dx` and leads to the next tab. At index 0, a drag to the
  // right gives -1, which is limited to 0, so nothing changes.
  return isFarEnough ? Math.max(0, Math.min(count - 1, index - Math.sign(dx))) : index;
}

/**
 * One scene per tab. Only the owner's `navigationState` decides which one is visible. Scenes are mounted when they are first
 * needed, and then stay mounted.
 */
function TabView(props: TabViewProps) {
  const { navigationState, renderScene, renderHeader, onRequestChangeTab, onIndexChange, swipeEnabled = true, style } = props;
  const { index, routes } = navigationState;
  const [width, setWidth] = useState(getWindowWidth);
  // Indexes of the scenes that have been needed so far. Indexes are only added.
  const [drawn, setDrawn] = useState<ReadonlySet<number>>(() => new Set([index]));
  // Counted in tabs and not in pixels, so that a new width moves the strip to the right place
  // without an animation.
  const [place] = useState(() => new Animated.Value(-index));

  // Sets the state only if an index is missing. Without this check, the call during rendering
  // would repeat endlessly. An index outside the routes, such as -1, does no harm because no route
  // asks for it.
  const draw = (...places: number[]) => {
    if (!places.every((each) => drawn.has(each))) setDrawn(new Set([...drawn, ...places]));
  };
  // Setting the state during rendering makes React render again before it shows anything, so the
  // selected scene is never missing.
  if (!drawn.has(index)) draw(index);
  useEffect(() => animate(place, -index), [place, index]);

  function request(next: number) {
    onRequestChangeTab?.(next);
    onIndexChange?.(next);
  }
  // The drag always returns to 0, even if the tab changes. The new index then moves `place`, so
  // the strip slides back if the owner ignores the request.
  const { offset, panHandlers } = useDrag('x', (moved, gesture) => {
    animate(moved, 0);
    const next = swipedTo(index, routes.length, width, gesture);
    if (next !== index) request(next);
  });

  const header = { navigationState, request };
  return (
    <View {...a11y(props)} style={[fill, style]}>
      {renderHeader ? renderHeader(header) : <TabBar {...header} />}
      <View
        style={[fill, clipped]}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        // The neighbouring scenes have to exist before a swipe makes them visible.
        onStartShouldSetResponderCapture={() => {
          // This runs when a touch begins, before it's known whether it becomes a swipe. Returning
          // `false` leaves the touch to the content.
          if (swipeEnabled) draw(index - 1, index + 1);
          return false;
        }}
      >
        <Animated.View
          {...(swipeEnabled && panHandlers)}
          style={[
            fill,
            { flexDirection: 'row', width: width * routes.length },
            { transform: [{ translateX: Animated.add(Animated.multiply(place, width), offset) }] },
            swipeEnabled && draggableSideways,
          ]}
        >
          {routes.map((route, each) => (
            <View
              key={route.key}
              style={{ width }}
              aria-hidden={each !== index}
              importantForAccessibility={each === index ? 'auto' : 'no-hide-descendants'}
              {...({ inert: each !== index } as object)}
            >
              {drawn.has(each) && renderScene({ route, index: each })}
            </View>
          ))}
        </Animated.View>
      </View>
    </View>
  );
}

const fill = { flexGrow: 1, flexShrink: 1 } as const;
// With `hidden`, browsers could still scroll to a focused field in another scene, and the scenes would remain shifted.
const clipped = { overflow: Platform.OS === 'web' ? ('clip' as 'hidden') : 'hidden' } as const;

/**
 * `TabViewAnimated` is the same component under another name. `TabBar` can be used in a custom
 * `renderHeader`, which passes on the props it receives.
 */
export const KovTabView = Object.assign(TabView, { TabViewAnimated: TabView, TabBar });
