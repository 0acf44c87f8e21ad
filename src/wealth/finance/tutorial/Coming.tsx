import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { animate } from '@/design-system/motion';
import { BUTTON_OFFSET } from './script';

interface Props {
  isShown: boolean;
  /** The time for appearing and for disappearing. */
  durations: [number, number];
  /** Slides in from below instead of fading in. */
  rises?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Removed completely after it has disappeared, so that it can't be reached by touch, keyboard or screen reader. */
export function Coming({ isShown, durations: [comes, goes], rises, style, children }: Props) {
  const [presence] = useState(() => new Animated.Value(0));
  const [isGone, setGone] = useState(!isShown);
  useEffect(() => {
    let isLatest = true;
    if (isShown) setGone(false);
    animate(presence, isShown ? 1 : 0, () => isLatest && setGone(!isShown), isShown ? comes : goes);
    return () => {
      isLatest = false;
    };
  }, [isShown, presence, comes, goes]);

  if (isGone) return null;
  const translateY = presence.interpolate({ inputRange: [0, 1], outputRange: [rises ? BUTTON_OFFSET : 0, 0] });
  return (
    <Animated.View style={[style, { opacity: presence, transform: [{ translateY }], pointerEvents: isShown ? 'auto' : 'none' }]}>
      {children}
    </Animated.View>
  );
}
