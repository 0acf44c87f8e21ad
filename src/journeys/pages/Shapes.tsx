/*
 * Draws a placeholder while content is loading, with a band of light that sweeps across it. The
 * shape, and whether it stands for a part or a whole screen, decide which blocks are drawn: an
 * amount, a chart with its legend, or rows. The bars of the rows and the legend share one fixed
 * table of widths, so they look the same at every render.
 */
import { useContext } from 'react';
import { View } from 'react-native';
import { Card } from '@/design-system/components/card/Card';
import { Moving } from '@/design-system/components/feedback/Moving';
import { course } from '@/design-system/components/feedback/round';
import { OwnMargins } from '@/design-system/components/screen/ScreenContainer';
import { createStyles, drawnBackground, getWindowWidth, useStyles } from '@/design-system/theme';
import { inLanguage } from '@/design-system/translations/language';
import { CardRows } from './CardRows';

/**
 * A part draws only its own shape: two rows, the three bars of an amount, or the chart card. A
 * whole screen ends with all five rows whatever the shape, and a chart there also begins with the
 * amount.
 */
export interface ShapesProps {
  /** What the content begins with. */
  shape?: 'rows' | 'amount' | 'chart';
  /** The rest of the screen is already there. */
  isPart?: boolean;
}

/** Widths of the two texts and the value in each row, in percent. */
const ROWS = [
  [70, 45, 26],
  [53, 62, 22],
  [77, 40, 28],
  [59, 52, 20],
  [66, 42, 25],
];
/**
 * Width of the light, and how far it reaches above and below the shapes. In a window 390 wide it
 * travels from -480 to 630, so it is out of sight at both ends.
 */
const LIGHT = 240;

/** Stands where something is loading, and looks like it. */
export function Shapes({ shape = 'rows', isPart = false }: ShapesProps) {
  // The context has to be read before `isPart` is tested: in the opposite order the hook would be
  // skipped for parts, and React needs the same hooks at every render.
  const hasMargins = useContext(OwnMargins) && !isPart;
  const styles = useStyles(ShapesStyles);
  // The percentage refers to the surrounding view, so the same number gives a shorter bar in the
  // legend than in a full row.
  const bar = (width: `${number}%`, height = 14) => <View style={[styles.bar, { width, height }]} />;
  return (
    <View
      role="progressbar"
      accessibilityLabel={inLanguage('Carregando', 'Loading')}
      style={[styles.shapes, hasMargins && styles.margins]}
    >
      {(shape === 'amount' || (shape === 'chart' && !isPart)) && (
        <View style={styles.amount}>
          {bar('27%')}
          {bar('59%', 34)}
          {bar('42%', 11)}
        </View>
      )}
      {shape === 'chart' && (
        <Card contentStyle={styles.row}>
          <View style={styles.ring} />
          <View style={styles.legend}>
            {ROWS.slice(1).map(([width]) => (
              <View key={width} style={[styles.row, styles.part]}>
                <View style={[styles.bar, styles.dot]} />
                {bar(`${width}%`, 11)}
              </View>
            ))}
          </View>
        </Card>
      )}
      {(shape === 'rows' || !isPart) && (
        <CardRows>
          {ROWS.slice(0, isPart ? 2 : ROWS.length).map(([label, description, value]) => (
            <View key={label} style={[styles.row, styles.high]}>
              <View style={styles.texts}>
                {bar(`${label}%`)}
                {bar(`${description}%`, 11)}
              </View>
              {bar(`${value}%`)}
            </View>
          ))}
        </CardRows>
      )}
      <Moving
        duration={1200}
        transform={{ translateX: course([0, 1], [-2 * LIGHT, getWindowWidth() + LIGHT]) }}
        style={styles.light}
      >
        <View style={styles.ray} />
      </Moving>
    </View>
  );
}

/**
 * `shapes` has to clip its content, otherwise the light would show outside it. The light is taller
 * than the shapes so that the ends of the tilted ray stay hidden. `part` follows `row` where both
 * are used, since its smaller gap must win.
 */
const ShapesStyles = createStyles((tokens) => ({
  shapes: { gap: tokens.SizeSpaceSemiregular, overflow: 'hidden' },
  margins: { margin: tokens.SizeSpaceRegular },
  bar: { borderRadius: tokens.SizeSpaceSmall, backgroundColor: tokens.ColorBackgroundLoading },
  amount: { gap: tokens.SizeSpaceSmall, paddingVertical: tokens.SizeSpaceSmall },
  row: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceLarge },
  high: { paddingVertical: tokens.SizeSpaceRegular },
  texts: { flex: 1, gap: tokens.SizeSpaceSmall },
  ring: { width: 124, height: 124, borderRadius: 62, borderWidth: 20, borderColor: tokens.ColorBackgroundLoading },
  legend: { flex: 1, gap: tokens.SizeSpaceRegular },
  part: { gap: tokens.SizeSpaceSmall },
  dot: { width: 12, height: 12 },
  light: { position: 'absolute', top: -LIGHT, bottom: -LIGHT, left: 0, width: LIGHT },
  ray: {
    flex: 1,
    transform: [{ rotate: '8deg' }],
    ...drawnBackground('linear-gradient(90deg, rgba(255, 255, 255, 0), rgba(255, 255, 255, 0.7), rgba(255, 255, 255, 0))'),
  },
}));
