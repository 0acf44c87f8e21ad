import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { animate } from '@/design-system/motion';
import { BUTTON_OFFSET } from './script';

interface Props {
  isShown: boolean;
  /** How long it takes to come, and to go. */
  durations: [number, number];
  /** It comes from below. Else it fades in. */
  rises?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Once it has gone it isn't there at all, so that no finger, key or screen reader finds it. */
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
