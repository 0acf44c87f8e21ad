import { View } from 'react-native';
import { createStyles, useStyles } from '../../theme';
import { Moving } from './Moving';
import { course } from './round';

const ROUND = { duration: 2400, still: 0.85 };

/** Length of each line, and when it starts within one round of the animation (0 to 1). */
const LINES = [
  { width: 32, start: 0.05 },
  { width: 22, start: 0.28 },
  { width: 28, start: 0.51 },
];

const FillingFormStyles = createStyles((tokens) => ({
  sheet: { gap: 12, paddingVertical: 16, paddingHorizontal: 10, borderWidth: 3, borderRadius: 14 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: tokens.ColorBackgroundEmphasisDefault },
  place: { overflow: 'hidden', borderRadius: 2 },
  line: { height: 4, borderRadius: 2 },
}));

/** An animation of a form that is filled in line by line, shown while an account is being opened. */
export function FillingForm({ color }: { color: string }) {
  const styles = useStyles(FillingFormStyles);
  return (
    <View style={[styles.sheet, { borderColor: color }]}>
      {LINES.map(({ width, start }) => (
        <Moving key={start} {...ROUND} opacity={course([0.9, 1], [1, 0])} style={styles.row}>
          <Moving {...ROUND} transform={{ scale: course([start, start + 0.08], [0, 1]) }} style={styles.dot} />
          <View style={styles.place}>
            <Moving
              {...ROUND}
              transform={{ translateX: course([start, start + 0.2], [-width, 0]) }}
              style={[styles.line, { width, backgroundColor: color }]}
            />
          </View>
        </Moving>
      ))}
    </View>
  );
}
