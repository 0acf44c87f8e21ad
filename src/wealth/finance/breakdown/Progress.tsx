/*
 * Draws a bar with two labelled amounts below it, the reached one first and the goal second. The
 * same cents feed both the bar, through percentOf, and the texts, through reais.
 */
import { View } from 'react-native';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { createStyles, useStyles } from '@/design-system/theme';
import { useReais } from '@/journeys/amounts/amounts';
import { percentOf, ShareBar } from './ShareBar';

type Figure = [label: string, cents: number];

/** How far something has come, and how far it is to go. */
export function Progress({ reached, goal }: { reached: Figure; goal: Figure }) {
  const styles = useStyles(ProgressStyles);
  const reais = useReais();
  // Reaching 2,500 of 10,000 gives 25%. A goal of zero gives 0%, which ShareBar still draws as a
  // small piece, and anything beyond the goal is passed on as more than 100.
  return (
    <View style={styles.column}>
      <ShareBar percent={percentOf(reached[1], goal[1])} />
      <View style={styles.line}>
        {[reached, goal].map(([label, cents], place) => (
          <View key={label} accessible style={place > 0 && styles.right}>
            <Caption size="small" color={styles.soft}>
              {label}
            </Caption>
            <Label size="small">{reais(cents)}</Label>
          </View>
        ))}
      </View>
    </View>
  );
}

const ProgressStyles = createStyles((tokens) => ({
  column: { gap: tokens.SizeSpaceSmall },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: tokens.SizeSpaceSmall },
  right: { alignItems: 'flex-end' },
  soft: tokens.ColorTextSoft,
}));
