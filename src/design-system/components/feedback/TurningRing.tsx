/*
 * Turns a drawing once every 900 milliseconds by giving `Moving` a course from 0 to 360 degrees.
 */
import { Glyph } from '../../icons/Glyph';
import type { GlyphNode } from '../../icons/glyph-node';
import { Moving } from './Moving';
import { course } from './round';

/**
 * The path is a quarter arc from the top to the right, over a faint full circle.
 */
const ring: GlyphNode = [
  ['circle', { cx: '12', cy: '12', r: '10', opacity: '0.2' }],
  ['path', { d: 'M12 2a10 10 0 0 1 10 10' }],
];

/** A spinner. */
export function TurningRing({ size, color }: { size: number; color: string }) {
  // 360 degrees looks like 0, so a new round starts without a jump.
  return (
    <Moving duration={900} transform={{ rotate: course([0, 1], [0, 360]) }}>
      <Glyph glyph={ring} size={size} color={color} strokeWidth={2.5} />
    </Moving>
  );
}
