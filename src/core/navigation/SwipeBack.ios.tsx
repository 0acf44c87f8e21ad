import type { ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import {
  GestureHandlerRootView,
  type HandlerStateChangeEvent,
  PanGestureHandler,
  type PanGestureHandlerEventPayload,
  State,
} from 'react-native-gesture-handler';
import { useRunningBundles } from '@/core/bundles';
import { wantsLessMotion } from '@/core/device';
import { pressBack } from './backKey';
import { EDGE } from './slide-props';

/**
 * On iPhones, a swipe from the left edge does the same as the back arrow. The stack has a gesture of its own, which moves the screen with
 * the finger. But it doesn't leave a bundle's first screen, and is missing if the customer wants less motion.
 */
export function SwipeBack({ children }: { children: ReactNode }) {
  const { width } = useWindowDimensions();
  // Without a bundle to leave, it would only disturb what scrolls sideways on the home.
  const isNeeded = useRunningBundles().length > 1 || wantsLessMotion();
  function end({ nativeEvent }: HandlerStateChangeEvent<PanGestureHandlerEventPayload>) {
    const { state, translationX, velocityX } = nativeEvent;
    // Half the screen, or less if the swipe is fast, as in the stack.
    if (state === State.END && translationX + 0.3 * velocityX > width / 2) pressBack();
  }
  return (
    <GestureHandlerRootView>
      <PanGestureHandler
        enabled={isNeeded}
        hitSlop={{ left: 0, width: EDGE }}
        // Only one gesture can begin. The stack's does so after 5 points, so it comes first where there is one.
        activeOffsetX={8}
        failOffsetY={[-20, 20]}
        onHandlerStateChange={end}
      >
        {children}
      </PanGestureHandler>
    </GestureHandlerRootView>
  );
}
