/*
 * Shows a spinner above scrolling content and calls `onRefresh` once the content has been pulled
 * down far enough. It listens to touches on the DOM parent of its own view, so it must sit
 * directly inside the element that scrolls. The pulled distance sets the height of the view until
 * the finger lifts; while `refreshing` is true, the height is fixed and pulling is off.
 */
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, type RefreshControlProps, View } from 'react-native';
import { useTokens } from '../../theme';
import { Common } from '../../translations/shared';

/**
 * Full height of the spinner's area, and the distance at which letting go refreshes. The finger
 * moves twice as far, 112 pixels.
 */
const ENOUGH = 56;

/** Pull to refresh. Phones have it built in, browsers don't. */
export function RefreshControl({ refreshing, onRefresh, enabled = true, tintColor }: RefreshControlProps) {
  const tokens = useTokens();
  const view = useRef<View>(null);
  const refresh = useRef(onRefresh);
  const [pulled, setPulled] = useState(0);
  const canPull = enabled && !refreshing;

  // Keeps the newest callback within reach of the listeners, so that a new `onRefresh` doesn't
  // register them again and lose a pull in progress.
  useEffect(() => {
    refresh.current = onRefresh;
  });
  useEffect(() => {
    const scroller = (view.current as unknown as HTMLElement | null)?.parentElement;
    if (!scroller || !canPull) return;
    scroller.style.overscrollBehaviorY = 'contain'; // otherwise the browser would reload the whole page
    const listening = new AbortController();
    const listen = (name: 'touchstart' | 'touchmove' | 'touchend' | 'touchcancel', heard: (event: TouchEvent) => void) =>
      scroller.addEventListener(name, heard, { passive: true, signal: listening.signal });
    // Plain variables, because the listeners live through many renders and would see an outdated
    // `pulled`.
    let start: number | undefined;
    let distance = 0;
    const pull = (to: number) => {
      if (to !== distance) setPulled(to);
      distance = to;
    };

    listen('touchstart', ({ touches }) => {
      // A touch that starts further down the list is ignored until the next one, even if it
      // reaches the top on its way.
      start = scroller.scrollTop <= 0 ? touches[0].clientY : undefined;
    });
    listen('touchmove', ({ touches }) => {
      // Moving 40 pixels gives 20, moving 200 gives 56 because of the limit, and moving up gives
      // 0.
      if (start !== undefined) pull(Math.min(ENOUGH, Math.max(0, (touches[0].clientY - start) / 2)));
    });
    listen('touchend', () => {
      // Equality is enough, since the distance is capped at exactly this value. Pulling back up
      // before letting go cancels.
      if (distance === ENOUGH) refresh.current?.();
      pull(0);
    });
    listen('touchcancel', () => pull(0));
    return () => listening.abort();
  }, [canPull]);

  const height = refreshing ? ENOUGH : pulled;
  return (
    <View ref={view} style={{ height, justifyContent: 'center', overflow: 'hidden' }}>
      {height > 0 && (
        <ActivityIndicator
          accessibilityLabel={Common.default.loading}
          color={tintColor ?? tokens.ColorIconHighlight}
          style={{ opacity: height / ENOUGH }}
        />
      )}
    </View>
  );
}
