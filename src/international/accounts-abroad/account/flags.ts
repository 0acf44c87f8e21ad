/*
 * Builds the flags as lists of simple shapes on a 24 by 24 square, from small helpers for
 * backgrounds, discs and stripes. Shapes are painted in list order, so a background has to come
 * before what lies on it.
 */
import type { GlyphNode } from '@/design-system/icons/glyph-node';

/**
 * Switches the outline off, so that neighbouring stripes meet without a line between them.
 */
const fill = (colour: string) => ({ fill: colour, stroke: 'none' });
const field = (colour: string): GlyphNode[number] => ['rect', { width: 24, height: 24, ...fill(colour) }];
/**
 * The disc is centred unless `cx` says otherwise. Portugal's moves to 9.6, where its green part
 * ends.
 */
const disc = (colour: string, r: number, cx = 12): GlyphNode[number] => ['circle', { cx, cy: 12, r, ...fill(colour) }];

const down = (...colours: string[]): GlyphNode =>
  colours.map((colour, index) => {
    // Stripes share the height equally: three colours give 8 each, starting at 0, 8 and 16.
    const height = 24 / colours.length;
    return ['rect', { y: index * height, width: 24, height, ...fill(colour) }];
  });
const across = (...colours: string[]): GlyphNode =>
  colours.map((colour, index) => {
    // The same division from left to right, for upright stripes.
    const width = 24 / colours.length;
    return ['rect', { x: index * width, width, height: 24, ...fill(colour) }];
  });

const RED = '#C8102E';
const WHITE = '#FFFFFF';
const BLUE = '#1F3A8A';
/**
 * Twelve dots on a circle of radius 7, one every 30 degrees, clockwise from the top: index 0 is at
 * (12, 5) and index 3 at (19, 12).
 */
const stars = Array.from({ length: 12 }, (_, index): GlyphNode[number] => {
  const angle = (index * Math.PI) / 6;
  return ['circle', { cx: 12 + 7 * Math.sin(angle), cy: 12 - 7 * Math.cos(angle), r: 1, ...fill('#FFCC00') }];
});

/** Flags by country code, drawn on a square of 24 by 24. */
export const flags: Record<string, GlyphNode> = {
  BR: [field('#009739'), ['path', { d: 'M12 4l10 8-10 8L2 12Z', ...fill('#FEDD00') }], disc('#012169', 4)],
  ES: [field('#AA151B'), ['rect', { y: 6, width: 24, height: 12, ...fill('#F1BF00') }]],
  EU: [field('#003399'), ...stars],
  FR: across('#0055A4', WHITE, '#EF4135'),
  GB: [
    field('#012169'),
    ['path', { d: 'M0 0l24 24M24 0 0 24', stroke: WHITE, strokeWidth: 5 }],
    ['path', { d: 'M0 0l24 24M24 0 0 24', stroke: RED, strokeWidth: 2 }],
    ['path', { d: 'M12 0v24M0 12h24', stroke: WHITE, strokeWidth: 7 }],
    ['path', { d: 'M12 0v24M0 12h24', stroke: RED, strokeWidth: 4 }],
  ],
  IT: across('#009246', WHITE, '#CE2B37'),
  JP: [field(WHITE), disc('#BC002D', 6)],
  PT: [field('#DA291C'), ['rect', { width: 9.6, height: 24, ...fill('#046A38') }], disc('#FFE900', 3.6, 9.6)],
  PY: [...down('#D52B1E', WHITE, '#0038A8'), disc('#FEDD00', 2)],
  US: [
    ...down(RED, WHITE, RED, WHITE, RED, WHITE, RED),
    ['rect', { width: 12, height: 13.7, ...fill(BLUE) }],
    ...[3, 6.8, 10.6].flatMap((cy) => [3, 6, 9].map((cx): GlyphNode[number] => ['circle', { cx, cy, r: 0.8, ...fill(WHITE) }])),
  ],
  unknown: [
    field('#DCE5E4'),
    [
      'path',
      {
        d: 'M12 5a7 7 0 1 0 0 14 7 7 0 0 0 0-14M5 12h14M12 5c4 4 4 10 0 14M12 5c-4 4-4 10 0 14',
        stroke: '#5A6E74',
        strokeWidth: 1.2,
      },
    ],
  ],
};
