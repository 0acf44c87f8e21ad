/*
 * Draws an icon or chart from plain data: each pair of element name and attributes becomes a
 * component of `react-native-svg` inside one `Svg`. Color and stroke are set once on the outside
 * and inherited by the shapes. The web variant takes the same props, so a change to them concerns
 * both.
 */
import type { ComponentType } from 'react';
import { Circle, Ellipse, Line, Path, Polygon, Polyline, Rect, Svg } from 'react-native-svg';
import type { GlyphNode } from './glyph-node';

export interface GlyphProps {
  glyph: GlyphNode;
  /**
   * Together with `height` this has to be a number, because it then becomes part of the `viewBox`.
   */
  size: number | '100%';
  /** For charts: the drawing area is `size` wide and `height` high. */
  height?: number;
  /**
   * Set both as `stroke` and as `color`, so a shape that uses `currentColor` gets it too.
   */
  color: string;
  /**
   * Measured in units of the `viewBox`, so it grows with the icon: the default 2 on the 24 by 24
   * area is 4 wide at size 48. With `height` one unit is one pixel, and 2 stays 2.
   */
  strokeWidth?: number;
}

/**
 * The element names that a glyph may use on the phone. A drawing with another element needs an
 * entry here first.
 */
const elements: Record<string, ComponentType<any>> = {
  path: Path,
  circle: Circle,
  rect: Rect,
  line: Line,
  polyline: Polyline,
  polygon: Polygon,
  ellipse: Ellipse,
};

/**
 * For example, size 300 and height 120 give the area "0 0 300 120", so a chart can use its
 * coordinates directly. Without `height` the result is a square that scales the 24 by 24 drawing.
 */
export function Glyph({ glyph, size, height, color, strokeWidth = 2 }: GlyphProps) {
  return (
    <Svg
      width={size}
      height={height ?? size}
      viewBox={height ? `0 0 ${size} ${height}` : '0 0 24 24'}
      fill="none"
      color={color}
      stroke={color}
      strokeWidth={strokeWidth}
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      {glyph.map(([name, attributes], index) => {
        // A name missing from the table gives undefined here, and React throws when it renders
        // that.
        const Element = elements[name];
        // Attributes of the shape itself win over what it inherits, such as a `fill` in place of
        // the outer "none". The index is good enough as key, because the shapes hold no state.
        return <Element key={index} {...attributes} />;
      })}
    </Svg>
  );
}
