import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { A11y, Box } from '../../box';
import { createStyles, useStyles } from '../../theme';
import { inSentenceCase } from '../../writing/sentenceCase';
import { Title } from './Title';

export interface SectionHeadingPropsType extends A11y {
  children: ReactNode;
  /** Stands at the right: a link, a total. */
  suffix?: ReactNode;
  style?: Box['style'];
}

const SectionHeadingStyles = createStyles((tokens) => ({
  // With the distance between a screen's children it stands nearer to its own card than to the one above.
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: tokens.SizeSpaceSemiregular,
    marginTop: tokens.SizeSpaceSemiregular,
  },
  title: { flex: 1 },
}));

/** The heading of a section, in both kits. It stands above its card. */
export function SectionHeading({ children, suffix, style, ...spoken }: SectionHeadingPropsType) {
  const styles = useStyles(SectionHeadingStyles);
  const drawn = inSentenceCase(children);
  return (
    <View style={[styles.row, style]}>
      <Title
        size="xSmall"
        accessibilityLabel={drawn === children ? undefined : String(children)}
        {...spoken}
        style={styles.title}
      >
        {drawn}
      </Title>
      {suffix}
    </View>
  );
}
