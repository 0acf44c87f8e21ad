import type { GlyphNode } from '@/design-system/icons/glyph-node';
import { ChartFrame, type ChartProps, type Plot } from './ChartFrame';
import { colorAt } from './shares';

/** Lines differ in their dashes too, for whoever can't tell the colours apart. */
const DASHES = [undefined, '6 5', '1 5', '10 5 1 5'];

/** How some figures go on over time. It belongs in a `Card`. */
export function LineChart(props: ChartProps) {
  const { series } = props;
  const colorOf = (place: number) => series[place].color ?? colorAt(place);
  const pen = (place: number) => ({ stroke: colorOf(place), strokeWidth: 2.5, strokeDasharray: DASHES[place % DASHES.length] });

  const draw = ({ x, y, selected }: Plot) =>
    series.flatMap(({ values }, place): GlyphNode => {
      const line: GlyphNode[0] = [
        'polyline',
        { ...pen(place), points: values.map((value, at) => `${x(at)},${y(value)}`).join(' ') },
      ];
      if (values[selected] === undefined) return [line];
      return [line, ['circle', { cx: x(selected), cy: y(values[selected]), r: 4, fill: colorOf(place), stroke: 'none' }]];
    });

  return <ChartFrame {...props} draw={draw} sample={(place) => [['line', { ...pen(place), x1: 2, x2: 22, y1: 12, y2: 12 }]]} />;
}
