import { Animated } from 'react-native';
import { Glyph } from '../../icons/Glyph';
import type { GlyphNode } from '../../icons/glyph-node';
import { useRounds } from './useRounds';

const ring: GlyphNode = [
  ['circle', { cx: '12', cy: '12', r: '10', opacity: '0.2' }],
  ['path', { d: 'M12 2a10 10 0 0 1 10 10' }],
];

/** A quarter of a ring runs round its track. */
export function TurningRing({ size, color }: { size: number; color: string }) {
  const at = useRounds(900);
  return (
    <Animated.View style={{ transform: [{ rotate: at([0, 1], ['0deg', '360deg']) }] }}>
      <Glyph glyph={ring} size={size} color={color} strokeWidth={2.5} />
    </Animated.View>
  );
}
