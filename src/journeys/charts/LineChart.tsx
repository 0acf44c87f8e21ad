import type { GlyphNode } from '@/design-system/icons/glyph-node';
import { ChartFrame, type ChartProps, type Plot } from './ChartFrame';
import { colorAt } from './shares';

/** Each line has its own dash pattern, so that it can be recognised without its colour. */
const DASHES = [undefined, '6 5', '1 5', '10 5 1 5'];

interface Props extends ChartProps {
  /** Marks the first and the last value with a dot and a vertical line. */
  marksEdges?: boolean;
}

/** A line chart. Use it inside a `Card`. */
export function LineChart({ marksEdges, ...props }: Props) {
  const { series } = props;
  const colorOf = (place: number) => series[place].color ?? colorAt(place);
  const pen = (place: number) => ({ stroke: colorOf(place), strokeWidth: 2.5, strokeDasharray: DASHES[place % DASHES.length] });

  const draw = ({ x, y, selected }: Plot) =>
    series.flatMap(({ values }, place): GlyphNode => {
      const line: GlyphNode[0] = [
        'polyline',
        { ...pen(place), points: values.map((value, at) => `${x(at)},${y(value)}`).join(' ') },
      ];
      const edges = marksEdges ? [0, values.length - 1] : [];
      const upright = (at: number): GlyphNode[0] => [
        'line',
        { x1: x(at), x2: x(at), y1: '0%', y2: '95%', stroke: 'grey', strokeWidth: 1 },
      ];
      const dot = (at: number): GlyphNode[0] => [
        'circle',
        { cx: x(at), cy: y(values[at]), r: 4, fill: colorOf(place), stroke: 'none' },
      ];
      return [...edges.map(upright), line, ...[...edges, selected].filter((at) => values[at] !== undefined).map(dot)];
    });

  return <ChartFrame {...props} draw={draw} sample={(place) => [['line', { ...pen(place), x1: 2, x2: 22, y1: 12, y2: 12 }]]} />;
}
