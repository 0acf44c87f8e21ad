import { View } from 'react-native';
import { KovColors } from '../theme/KovColors';

const DIM = 2000;
const CORNER = 20;

const corners = [
  { top: 0, left: 0, borderTopWidth: 4, borderLeftWidth: 4, borderTopLeftRadius: CORNER },
  { top: 0, right: 0, borderTopWidth: 4, borderRightWidth: 4, borderTopRightRadius: CORNER },
  { bottom: 0, left: 0, borderBottomWidth: 4, borderLeftWidth: 4, borderBottomLeftRadius: CORNER },
  { bottom: 0, right: 0, borderBottomWidth: 4, borderRightWidth: 4, borderBottomRightRadius: CORNER },
] as const;

const dim = {
  position: 'absolute',
  top: -DIM,
  right: -DIM,
  bottom: -DIM,
  left: -DIM,
  borderWidth: DIM,
  borderRadius: DIM + CORNER,
  borderColor: 'rgba(0, 0, 0, 0.45)',
} as const;

/** Shows where to place the code, by darkening everything else. */
export const ScannerFrame = ({ width, height }: { width: number; height: number }) => (
  <View pointerEvents="none" aria-hidden style={{ width, height, flexShrink: 1 }}>
    <View style={dim} />
    {corners.map((corner, index) => (
      <View key={index} style={{ position: 'absolute', width: 36, height: 36, borderColor: KovColors.White, ...corner }} />
    ))}
  </View>
);
