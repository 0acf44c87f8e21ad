import { Animated, type ViewStyle } from 'react-native';
import { KovRNPlatform } from '@/core/shell';

const AT_REST = 96;
const STRETCHED = 896;

/** iPhones let a list be pulled below its top. This lies behind it and grows along, so that no gap opens in the header. */
export function StretchingHeader({ scrollY, style }: { scrollY: Animated.Value; style: ViewStyle }) {
  if (KovRNPlatform.getPlatform() !== 'ios') return null;
  const height = scrollY.interpolate({
    inputRange: [AT_REST - STRETCHED, 0],
    outputRange: [STRETCHED, AT_REST],
    extrapolate: 'clamp',
  });
  return <Animated.View style={[{ position: 'absolute', top: 0, left: 0, right: 0, height }, style]} />;
}
