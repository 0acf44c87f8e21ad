import { createElement } from 'react';
import type { GlyphProps } from './Glyph';

/** Browsers can draw SVG themselves, so they don't need the phone's SVG library. */
export function Glyph({ glyph, size, height, color, strokeWidth = 2 }: GlyphProps) {
  return createElement(
    'svg',
    {
      width: size,
      height: height ?? size,
      viewBox: height ? `0 0 ${size} ${height}` : '0 0 24 24',
      fill: 'none',
      stroke: 'currentColor',
      strokeWidth,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
      'aria-hidden': true,
      style: { color, display: 'block', flexShrink: 0 },
    },
    ...glyph.map(([name, attributes]) => createElement(name, attributes)),
  );
}
