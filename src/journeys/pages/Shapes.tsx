import { useContext } from 'react';
import { View } from 'react-native';
import { Card } from '@/design-system/components/card/Card';
import { Moving } from '@/design-system/components/feedback/Moving';
import { course } from '@/design-system/components/feedback/round';
import { Divider } from '@/design-system/components/line/Divider';
import { OwnMargins } from '@/design-system/components/screen/ScreenContainer';
import { createStyles, drawnBackground, getWindowWidth, useStyles } from '@/design-system/theme';
import { inLanguage } from '@/design-system/translations/language';

export interface ShapesProps {
  /** What the content begins with. */
  shape?: 'rows' | 'amount' | 'chart';
  /** The rest of the screen is already there. */
  isPart?: boolean;
}

/** Widths of a row's texts and of its value, in percent. */
const ROWS = [
  [70, 45, 80],
  [53, 62, 68],
  [77, 40, 88],
  [59, 52, 62],
  [66, 42, 76],
];
const LEGEND = [55, 41, 50, 34];

/** Stands where something is loading, and looks like it. */
export function Shapes({ shape = 'rows', isPart = false }: ShapesProps) {
  const hasMargins = useContext(OwnMargins) && !isPart;
  const styles = useStyles(ShapesStyles);
  const width = getWindowWidth();
  const bar = (percent: number, height = 14) => (
    <View style={[styles.bar, { width: `${percent}%`, height, borderRadius: Math.min(height / 2, 8) }]} />
  );
  return (
    <View
      role="progressbar"
      accessibilityLabel={inLanguage('Carregando', 'Loading')}
      style={[styles.shapes, hasMargins && styles.margins]}
    >
      {(shape === 'amount' || (shape === 'chart' && !isPart)) && (
        <View style={styles.amount}>
          {bar(27)}
          {bar(59, 34)}
          {bar(42, 11)}
        </View>
      )}
      {shape === 'chart' && (
        <Card contentStyle={styles.chart}>
          <View style={styles.ring} />
          <View style={styles.legend}>
            {LEGEND.map((percent) => (
              <View key={percent} style={styles.part}>
                <View style={styles.dot} />
                {bar(percent, 11)}
              </View>
            ))}
          </View>
        </Card>
      )}
      {(shape === 'rows' || !isPart) && (
        <Card contentStyle={styles.rows}>
          {ROWS.slice(0, isPart ? 2 : ROWS.length).map(([label, description, value], place) => (
            <View key={label}>
              {place > 0 && <Divider />}
              <View style={styles.row}>
                <View style={styles.texts}>
                  {bar(label)}
                  {bar(description, 11)}
                </View>
                <View style={styles.value}>{bar(value)}</View>
              </View>
            </View>
          ))}
        </Card>
      )}
      <Moving duration={1200} transform={{ translateX: course([0, 1], [-LIGHT, width]) }} style={styles.light}>
        <View style={styles.ray} />
      </Moving>
    </View>
  );
}

const LIGHT = 240;

const ShapesStyles = createStyles((tokens) => ({
  shapes: { gap: tokens.SizeSpaceSemiregular, overflow: 'hidden' },
  margins: { margin: tokens.SizeSpaceRegular },
  bar: { backgroundColor: tokens.ColorBackgroundLoading },
  amount: { gap: tokens.SizeSpaceSmall, padding: tokens.SizeSpaceXsmall, paddingBottom: tokens.SizeSpaceSemiregular },
  chart: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceLarge },
  ring: { width: 124, height: 124, borderRadius: 62, borderWidth: 20, borderColor: tokens.ColorBackgroundLoading },
  legend: { flex: 1, gap: tokens.SizeSpaceRegular },
  part: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSmall },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: tokens.ColorBackgroundLoading },
  rows: { paddingVertical: tokens.SizeSpaceXsmall },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: tokens.SizeSpaceRegular },
  texts: { flex: 2, gap: tokens.SizeSpaceSmall },
  value: { flex: 1, alignItems: 'flex-end' },
  light: { position: 'absolute', top: -LIGHT, bottom: -LIGHT, left: 0, width: LIGHT },
  ray: {
    flex: 1,
    transform: [{ rotate: '8deg' }],
    ...drawnBackground('linear-gradient(90deg, rgba(255, 255, 255, 0), rgba(255, 255, 255, 0.7), rgba(255, 255, 255, 0))'),
  },
}));
