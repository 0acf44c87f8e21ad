import { type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';
import { LineBody } from '@/design-system/components/line/LineBody';
import { Label } from '@/design-system/components/text/Label';
import { Glyph } from '@/design-system/icons/Glyph';
import type { GlyphNode } from '@/design-system/icons/glyph-node';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';
import { type Series, spread, ticksFor } from './axis';

export interface ChartProps {
  /** Describes the chart for screen readers. */
  title: string;
  /** Labels of the horizontal axis, such as "jan/25". */
  labels: string[];
  series: Series[];
  /** Gets a value of the series: cents for `writeMoney`, a share for `writePercent`. */
  write(value: unknown): string;
  /**
   * Formats the vertical axis with `shortReais` or `shortPercent`. Without it the axis has no numbers, which hidden amounts need.
   */
  writeTick?(value: number): string;
  /** Index of the label whose values are in the legend. By default it is the one that was pressed, or the last one. */
  selected?: number;
  onSelect?(place: number): void;
}

/** Positions inside the drawing area. */
export interface Plot {
  /** Centre of the label's column. */
  x(place: number): number;
  y(value: number): number;
  column: number;
  selected: number;
}

interface Props extends ChartProps {
  draw(plot: Plot): GlyphNode;
  /** Draws a small sample of the series for the legend, 24 by 24. */
  sample(place: number): GlyphNode;
}

const HEIGHT = 168;
const EDGE = 8;
/** With more columns than this, each would be too narrow to press and the chart too long to listen to. */
const MOST_STOPS = 13;

/** A chart's axes and legend. Columns can be pressed, and screen readers read their values. */
export function ChartFrame({ title, labels, series, write, writeTick, onSelect, draw, sample, ...props }: Props): ReactNode {
  const styles = useStyles(ChartFrameStyles);
  const [width, setWidth] = useState(0);
  const [pressed, setPressed] = useState(Number.POSITIVE_INFINITY);
  const selected = Math.min(props.selected ?? pressed, labels.length - 1);
  const ticks = ticksFor(series.flatMap(({ values }) => values));
  const [low, high] = [ticks[0], ticks[ticks.length - 1]];
  const column = (width - EDGE) / labels.length;
  const x = (place: number) => EDGE / 2 + column * (place + 0.5);
  const y = (value: number) => EDGE + ((HEIGHT - 2 * EDGE) * (high - value)) / (high - low);
  const figure = ({ values }: Series, place: number) => (values[place] === undefined ? '–' : write(values[place]));
  const rule = (tick: number) => ({
    x1: 0,
    x2: width,
    y1: y(tick),
    y2: y(tick),
    stroke: tick === 0 ? styles.zeroColor : styles.ruleColor,
  });
  const band = { x: x(selected) - column / 2, y: 0, width: Math.max(column, 2), height: HEIGHT, rx: 6 };
  const ground: GlyphNode = [
    ['rect', { ...band, fill: styles.bandColor, stroke: 'none' }],
    ...ticks.map((tick): GlyphNode[0] => ['line', { ...rule(tick), strokeWidth: 1 }]),
  ];

  function select(place: number) {
    setPressed(place);
    onSelect?.(place);
  }

  return (
    <View role="group" aria-label={title}>
      <View style={styles.row}>
        <View aria-hidden style={styles.ticks}>
          {writeTick &&
            [...ticks].reverse().map((tick) => (
              <Text key={tick} maxFontSizeMultiplier={1} style={styles.tick}>
                {writeTick(tick)}
              </Text>
            ))}
        </View>
        <View style={styles.fill} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
          <View style={styles.drawing}>
            {width > 0 && labels.length > 0 && (
              <Glyph
                glyph={[...ground, ...draw({ x, y, column, selected })]}
                size={width}
                height={HEIGHT}
                color={styles.zeroColor}
              />
            )}
          </View>
          <View style={styles.stops}>
            {spread(labels.length, MOST_STOPS).map((place) => (
              <PressArea
                key={place}
                feedback="opacity"
                accessibilityLabel={`${labels[place]}: ${series.map((each) => `${each.name} ${figure(each, place)}`).join(', ')}`}
                onPress={() => select(place)}
                style={styles.fill}
              />
            ))}
          </View>
          <View aria-hidden style={styles.labels}>
            {(labels.length <= 6 ? spread(labels.length, 6) : spread(labels.length, 3)).map((place) => (
              <Text key={place} maxFontSizeMultiplier={1} style={[styles.tick, labels.length <= 6 && styles.centred]}>
                {labels[place]}
              </Text>
            ))}
          </View>
        </View>
      </View>
      <Label style={styles.heading}>{labels[selected]}</Label>
      {series.map((each, place) => (
        <View key={each.name} accessible style={styles.legend}>
          <Glyph glyph={sample(place)} size={24} color={styles.zeroColor} />
          <LineBody isFact label={each.name} value={figure(each, selected)} />
        </View>
      ))}
    </View>
  );
}

const ChartFrameStyles = createStyles((tokens) => ({
  row: { flexDirection: 'row', gap: tokens.SizeSpaceXsmall },
  fill: { flex: 1 },
  ticks: { height: HEIGHT, justifyContent: 'space-between', alignItems: 'flex-end' },
  tick: { ...textStyle(12), lineHeight: 2 * EDGE, color: tokens.ColorTextSoft },
  centred: { flex: 1, textAlign: 'center' },
  // Positioned absolutely, so that the drawing doesn't influence the column's width.
  drawing: { position: 'absolute' },
  stops: { flexDirection: 'row', height: HEIGHT },
  labels: { flexDirection: 'row', justifyContent: 'space-between' },
  heading: { marginTop: tokens.SizeSpaceSemiregular },
  legend: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSmall, paddingVertical: tokens.SizeSpaceXsmall },
  ruleColor: tokens.ColorBorderDefault,
  zeroColor: tokens.ColorTextSoft,
  bandColor: tokens.ColorBackgroundDefault,
}));
