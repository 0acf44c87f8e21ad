import type { GlyphNode } from '@/design-system/icons/glyph-node';
import { ChartFrame, type ChartProps, type Plot } from './ChartFrame';
import { colorAt } from './shares';

const WIDEST = 28;

/** A chart with a group of bars for each label. Use it inside a `Card`. */
export function BarChart(props: ChartProps) {
  const { series } = props;
  // Every second series is only outlined, so that it can be recognised without its colour.
  function paint(place: number) {
    const color = series[place].color ?? colorAt(place);
    return { rx: 2, stroke: color, strokeWidth: 1.5, fill: color, fillOpacity: place % 2 ? 0.2 : 1 };
  }

  function draw({ x, y, column }: Plot) {
    const width = Math.min(WIDEST, (column * 0.8) / series.length);
    return series.flatMap(({ values }, place) =>
      values.flatMap((value, at): GlyphNode => {
        if (!Number.isFinite(value)) return []; // not known
        const left = x(at) + width * (place - series.length / 2);
        const box = { x: left + 1, y: y(Math.max(value, 0)), width: Math.max(width - 3, 1), height: Math.abs(y(value) - y(0)) };
        return [['rect', { ...paint(place), ...box }]];
      }),
    );
  }

  return (
    <ChartFrame {...props} draw={draw} sample={(place) => [['rect', { ...paint(place), x: 6, y: 6, width: 12, height: 12 }]]} />
  );
}
