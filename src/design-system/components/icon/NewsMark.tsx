import { View } from 'react-native';
import type { Box } from '../../box';
import { Glyph } from '../../icons/Glyph';
import { useGlyph } from '../../icons/useGlyph';
import { createStyles, useStyles } from '../../theme';

/** Success, in progress, information or failure. */
export type NewsKind = 'done' | 'waiting' | 'notice' | 'failed';

const SIZE = 80;
const STRONG_SIZE = 72;

const colours = (ground: string, icon: string) => ({ ground: { backgroundColor: ground }, icon });

const NewsMarkStyles = createStyles((tokens) => {
  const attention = colours(tokens.ColorBackgroundEmphasisDefault, tokens.ColorTextDefault);
  return {
    mark: { alignItems: 'center', justifyContent: 'center', width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
    strongMark: { width: STRONG_SIZE, height: STRONG_SIZE },
    soft: {
      done: colours(tokens.ColorBackgroundSuccessSoft, tokens.ColorIconSuccess),
      waiting: colours(tokens.ColorBackgroundEmphasisSoft, tokens.ColorIconWarning),
      notice: colours(tokens.ColorBackgroundHighlightSoft, tokens.ColorIconHighlight),
      failed: colours(tokens.ColorBackgroundCriticalSoft, tokens.ColorIconCritical),
    },
    strong: {
      done: colours(tokens.ColorIconSuccess, tokens.ColorIconOnHighlight),
      waiting: attention,
      notice: attention,
      failed: colours(tokens.ColorIconCritical, tokens.ColorIconOnHighlight),
    },
  };
});

/** The mark is a circle itself, so a check isn't drawn in another one. */
const withoutCircle = (name: string) => (/^(ui-success|check-circle\S*)$/.test(name) ? 'check' : name);

interface Props {
  name: string;
  news?: NewsKind;
  /** In full colours, for the result of a journey. */
  isStrong?: boolean;
  style?: Box['style'];
}

/** The round icon above the title of an alert, sheet, result or empty list. Its colour shows what kind of news it is. */
export function NewsMark({ name, news = 'notice', isStrong, style }: Props) {
  const styles = useStyles(NewsMarkStyles);
  const glyph = useGlyph(withoutCircle(name));
  if (glyph === null) return null;
  const { ground, icon } = styles[isStrong ? 'strong' : 'soft'][news];
  return (
    <View aria-hidden style={[styles.mark, isStrong && styles.strongMark, ground, style]}>
      {glyph && <Glyph glyph={glyph} size={36} color={icon} />}
    </View>
  );
}
