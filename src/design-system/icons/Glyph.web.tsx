import { createElement } from 'react';
import type { GlyphProps } from './Glyph';

/** The browser draws SVG by itself, which spares it a library. */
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
