import { View } from 'react-native';
import type { Box } from '../../box';
import { Glyph } from '../../icons/Glyph';
import { useGlyph } from '../../icons/useGlyph';
import { createStyles, useStyles } from '../../theme';

/** Success, in progress, information or failure. */
export type NewsKind = 'done' | 'waiting' | 'notice' | 'failed';

const SIZE = 80;

const NewsMarkStyles = createStyles((tokens) => ({
  mark: { alignItems: 'center', justifyContent: 'center', width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
  done: { backgroundColor: tokens.ColorBackgroundSuccessSoft },
  waiting: { backgroundColor: tokens.ColorBackgroundEmphasisSoft },
  notice: { backgroundColor: tokens.ColorBackgroundHighlightSoft },
  failed: { backgroundColor: tokens.ColorBackgroundCriticalSoft },
  colors: {
    done: tokens.ColorIconSuccess,
    waiting: tokens.ColorIconWarning,
    notice: tokens.ColorIconHighlight,
    failed: tokens.ColorIconCritical,
  },
}));

/** The mark is a circle itself, so a check isn't drawn in another one. */
const withoutCircle = (name: string) => (/^(ui-success|check-circle\S*)$/.test(name) ? 'check' : name);

/** The round icon above the title of an alert, sheet, result or empty list. Its colour shows what kind of news it is. */
export function NewsMark({ name, news = 'notice', style }: { name: string; news?: NewsKind; style?: Box['style'] }) {
  const styles = useStyles(NewsMarkStyles);
  const glyph = useGlyph(withoutCircle(name));
  if (glyph === null) return null;
  return (
    <View aria-hidden style={[styles.mark, styles[news], style]}>
      {glyph && <Glyph glyph={glyph} size={36} color={styles.colors[news]} />}
    </View>
  );
}
