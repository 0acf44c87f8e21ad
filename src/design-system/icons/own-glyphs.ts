/*
 * Holds glyphs drawn by hand in the same node format as lucide's, and a helper that fills a glyph.
 */
import type { GlyphNode } from './glyph-node';

export const kov: GlyphNode = [['path', { d: 'M7 4v16m10-16-9.5 9m3-2.5 7 9.5', strokeWidth: 4 }]];

/**
 * A diamond with two angles inside, whose tips meet at the centre, 12, 12.
 */
export const pix: GlyphNode = [
  ['path', { d: 'm12 2.8 9.2 9.2-9.2 9.2L2.8 12Z' }],
  ['path', { d: 'm7.6 7.6 4.4 4.4 4.4-4.4' }],
  ['path', { d: 'm7.6 16.4 4.4-4.4 4.4 4.4' }],
];

/**
 * Copies the attributes, so the shared glyph stays unchanged, and replaces any fill of its own.
 */
export const filled = (glyph: GlyphNode): GlyphNode =>
  glyph.map(([element, attributes]) => [element, { ...attributes, fill: 'currentColor' }]);
