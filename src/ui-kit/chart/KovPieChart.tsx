/*
 * Draws a ring of slices with texts in its middle. The values are added up first, with negative
 * ones counted as 0, and the total decides how long each slice is and which sum is written inside.
 * If the total is 0, a single ring in the background colour takes the place of the slices. The
 * ring is hidden from screen readers, so the caller's accessibility label has to describe the
 * shares.
 */
import { View } from 'react-native';
import { writeDecimal } from '@/core/text';
import { a11y, type Box } from '@/design-system/box';
import { Glyph } from '@/design-system/icons/Glyph';
import type { GlyphNode } from '@/design-system/icons/glyph-node';
import { useTokens } from '@/design-system/theme';
import { KovText } from '../basics/KovText';
import { KovChartColors } from './KovChartColors';

export interface KovPieChartProps extends Box {
  /**
   * A slice without hexColor takes the default colour at its position, and the colours start again
   * when there are more slices than colours.
   */
  data: { value: number; hexColor?: string }[];
  /** In the middle of the chart. */
  innerLabel?: string;
  /** Below the inner label. */
  innerValue?: string;
  /** Shows the total below the inner label. */
  showInnerTotal?: boolean;
  /**
   * Only affects the total. An innerValue is shown as it is passed.
   */
  showCurrencySymbol?: boolean;
}

const SIDE = 200;
/**
 * The stroke lies half inside and half outside the radius, so the ring reaches from 8 to 11 units
 * from its centre.
 */
const RING = { cx: 12, cy: 12, r: 9.5, fill: 'none', strokeWidth: 3 };
/**
 * The circumference, about 59.7, in the same units as the radius.
 */
const ROUND = 2 * Math.PI * RING.r;

/** Long amounts are smaller, and enlarged ones only grow as far as the ring allows. */
function fitting({ length }: string) {
  // A text of 9 characters gets 24, so it is drawn at 16 and may grow by 1.5. From 18 characters
  // on, the size stays at 12 and the text doesn't grow at all.
  const room = 216 / length;
  const fontSize = Math.min(16, Math.max(12, Math.floor(room)));
  return { maxFontSizeMultiplier: Math.max(1, room / fontSize), style: { fontSize } };
}

const { DEFAULT_COLORS } = KovChartColors;

/** Each slice is an arc of the same circle, starting at the top. */
function slices(data: KovPieChartProps['data'], total: number): GlyphNode {
  let before = 0;
  return data.map(({ value, hexColor }, index) => {
    const length = (ROUND * Math.max(0, value)) / total;
    // The dash and its gap add up to one circumference, so the pattern shows a single arc: 1350 of
    // 3000 gives a dash of about 26.9. Circles are stroked from the right-hand side, and the
    // offset of a quarter moves the start to the top. Subtracting the lengths drawn before makes
    // each slice begin where the last one ended.
    const slice = {
      ...RING,
      stroke: hexColor ?? DEFAULT_COLORS[index % DEFAULT_COLORS.length],
      strokeLinecap: 'butt',
      strokeDasharray: `${length} ${ROUND - length}`,
      strokeDashoffset: ROUND / 4 - before,
    };
    before += length;
    return ['circle', slice];
  });
}

export function KovPieChart({
  data,
  innerLabel,
  innerValue,
  showInnerTotal,
  showCurrencySymbol,
  style,
  ...props
}: KovPieChartProps) {
  const { ColorBackgroundPressed } = useTokens();
  const total = data.reduce((sum, { value }) => sum + Math.max(0, value || 0), 0);
  const empty: GlyphNode = [['circle', { ...RING, stroke: ColorBackgroundPressed }]];
  const sum = `${showCurrencySymbol ? 'R$ ' : ''}${writeDecimal(total)}`;
  return (
    <View {...a11y(props)} style={[{ alignSelf: 'center', width: SIDE, height: SIDE, justifyContent: 'center' }, style]}>
      <View aria-hidden style={{ position: 'absolute' }}>
        <Glyph glyph={total > 0 ? slices(data, total) : empty} size={SIDE} color={ColorBackgroundPressed} />
      </View>
      <View style={{ alignItems: 'center', paddingHorizontal: 40 }}>
        <KovText small secondaryText style={{ textAlign: 'center' }}>
          {innerLabel}
        </KovText>
        {innerValue ? (
          <KovText bold {...fitting(innerValue)}>
            {innerValue}
          </KovText>
        ) : null}
        {showInnerTotal && (
          <KovText smallTitle {...fitting(sum)}>
            {sum}
          </KovText>
        )}
      </View>
    </View>
  );
}
