import { Animated, type ViewStyle } from 'react-native';
import { KovRNPlatform } from '@/core/shell';

const AT_REST = 96;
const STRETCHED = 896;

/** On iPhones a list can be pulled down at its top. This background grows with it, so that no gap appears in the header. */
export function StretchingHeader({ scrollY, style }: { scrollY: Animated.Value; style: ViewStyle }) {
  if (KovRNPlatform.getPlatform() !== 'ios') return null;
  const height = scrollY.interpolate({
    inputRange: [AT_REST - STRETCHED, 0],
    outputRange: [STRETCHED, AT_REST],
    extrapolate: 'clamp',
  });
  return <Animated.View style={[{ position: 'absolute', top: 0, left: 0, right: 0, height }, style]} />;
}
